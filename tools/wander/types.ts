import type { UnknownAction } from 'redux';
import type { FlowName } from '../../app/model/navigation/flows';
import type { SceneName } from '../../app/model/navigation/scenes';

/** Something in the top scene or dialog that takes a press or a text. */
export interface Target {
  kind: 'button' | 'tab' | 'field';
  name: string;
  /** The same for controls that are drawn alike, such as the cards of a list. */
  shape: string;
}

/** `target` is a position among the targets of the last snapshot; `at` and `by` are parts of what there is. */
export type Move =
  | { kind: 'press'; target: number; againAfter?: number }
  | { kind: 'type'; target: number; text: string; submits: boolean }
  | { kind: 'scroll' | 'swipe'; at: number; by: number }
  /** `push` waits for one that the member presses on the phone, outside of the app. */
  | { kind: 'back' | 'push' | 'wait' }
  /** Opens a scene that may lie far away. */
  | { kind: 'jump'; scene: SceneName; actions: UnknownAction[] };

/** Times are the browser's own, in ms. */
export type PageEvent =
  | { kind: 'tapped again' | 'tap over' }
  | { kind: 'sent'; method: string; address: string; body: string }
  | { kind: 'replied'; method: string; address: string; status: number; at: number }
  /** A toast's message, or the name of a scene that came on top. */
  | { kind: 'shown'; text: string; at: number };

/** What the page shows after a move, and what has happened since the snapshot before. */
export interface Snapshot {
  flow: FlowName;
  scene: SceneName;
  /** The scene's own. */
  key: string;
  /** How many scenes the stack holds. */
  depth: number;
  isDialog: boolean;
  /** With the names for screen readers and what the fields hold. */
  text: string;
  hasPicture: boolean;
  hasLoader: boolean;
  hasOpenRequests: boolean;
  /** A change is under way. */
  isSending: boolean;
  targets: Target[];
  events: PageEvent[];
}

declare global {
  /** The script of `page/` answers to this. */
  var wander: (move: Move) => Promise<Snapshot>;
}

import type { UnknownAction } from 'redux';
import type { FlowName } from '../../app/model/navigation/flows';
import type { SceneName } from '../../app/model/navigation/scenes';

/** A control of the top scene or dialog. */
export interface Target {
  kind: 'button' | 'tab' | 'field';
  name: string;
  /** The same for controls that look alike, such as the cards of a list. */
  shape: string;
}

/** `target` is an index of the last snapshot's targets. `at` and `by` are fractions of the screen or the list. */
export type Move =
  | { kind: 'press'; target: number; againAfter?: number }
  | { kind: 'type'; target: number; text: string; submits: boolean }
  | { kind: 'scroll' | 'swipe'; at: number; by: number }
  /** `push` waits for a notification that the member presses outside of the app. */
  | { kind: 'back' | 'push' | 'wait' }
  /** Opens a scene directly, without the scenes that lead to it. */
  | { kind: 'jump'; scene: SceneName; actions: UnknownAction[] };

/** `at` is a time of `performance.now()`. */
export type PageEvent =
  /** 'tapped again' is the second tap of a double tap. 'tap over' follows once that tap has sent its requests. */
  | { kind: 'tapped again' | 'tap over' }
  | { kind: 'sent'; method: string; address: string; body: string }
  | { kind: 'replied'; method: string; address: string; status: number; at: number }
  /** A toast's message, or the name of the scene that is now on top. */
  | { kind: 'shown'; text: string; at: number };

/** The state of the page after a move, and the events since the previous snapshot. */
export interface Snapshot {
  flow: FlowName;
  scene: SceneName;
  /** The key of the scene. */
  key: string;
  /** The number of scenes in the stack. */
  depth: number;
  isDialog: boolean;
  /** Includes labels for screen readers, and the content of fields. */
  text: string;
  hasPicture: boolean;
  hasLoader: boolean;
  hasOpenRequests: boolean;
  /** Whether a change is in flight. */
  isSending: boolean;
  targets: Target[];
  events: PageEvent[];
}

declare global {
  /** Makes a move. Defined by the script in `page/`. */
  var wander: (move: Move) => Promise<Snapshot>;
}

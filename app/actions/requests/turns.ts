import type { Task } from 'redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { inWriting } from './inWriting';

/** A change that is under way, or waits for the one before it. */
export interface Turn {
  readonly before?: Task;
  task?: Task;
  /** What the server gets; where an equal one is another change, each has its own. */
  readonly content: string | symbol;
  /** The same change, asked for again meanwhile: whoever did so gets this one's answer. */
  readonly repeats: ApiAction[];
  /** The contents of earlier ones that may have arrived, though no answer has. */
  readonly unheard: Set<string | symbol>;
  /** From now on the same change is a new one. */
  end(): void;
}

/**
 * The order of a member's changes. Those that change the same go one after another, so that the server and the store end with
 * the last. One that only repeats the change before it isn't sent while that is under way.
 */
export function startTurns() {
  const latest = new Map<string, Turn>();
  const unheard = new Map<string, Turn['unheard']>();

  function take(action: ApiAction, settings: ApiActionSettings) {
    const { verb, endpoint, changes = endpoint, mayRepeat } = settings;
    const filled = (path: string) => path.replace(/:(\w+):/g, (_, name: string) => String(action.data[name]));
    const key = filled(changes);
    const before = latest.get(key);
    const content = mayRepeat ? Symbol() : inWriting(verb, filled(endpoint), action.data, action.filters);
    if (before?.content === content) {
      before.repeats.push(action);
      return 'repeated';
    }
    const end = () => void (latest.get(key) === turn && latest.delete(key));
    const ofSame = unheard.get(key) ?? new Set();
    const turn: Turn = { before: before?.task, content, repeats: [], unheard: ofSame, end };
    latest.set(key, turn);
    unheard.set(key, ofSame);
    return turn;
  }

  /** What was begun for a member who has left stands in nobody's way. */
  function forget() {
    latest.clear();
    unheard.clear();
  }
  return { take, forget };
}

export type Turns = ReturnType<typeof startTurns>;

import type { Task } from 'redux-saga';
import type { ApiAction, ApiActionSettings, HeldRecords } from '../actionTypes';
import { inWriting } from './inWriting';

/** A try that may have arrived. */
export interface Doubt {
  readonly change: ApiAction;
  /** What there was when it went out, if the server told. */
  readonly before?: HeldRecords;
  /** The next try needn't know whether it has: it hadn't at first, or nobody will ever tell. */
  mayGoOut?: boolean;
}

/** A change that is under way, or waits for the one before it. */
export interface Turn {
  readonly before?: Task;
  task?: Task;
  /** What the server gets; absent where an equal one is another change. */
  readonly content?: string | symbol;
  /** The same change, asked for again meanwhile: whoever did so gets this one's answer. */
  readonly repeats: ApiAction[];
  /** Of the same thing: the tries that may have arrived, by their content. */
  readonly doubts: Map<string | symbol, Doubt>;
  /** From now on the same change is a new one. */
  end(): void;
}

/**
 * The order of a member's changes. Those of one thing go one after another, so that the server and the store end with
 * the last. One that only repeats the change before it isn't sent while that is under way.
 */
export function startTurns() {
  const latest = new Map<string, Turn>();
  const doubts = new Map<string, Turn['doubts']>();

  function take(action: ApiAction, settings: ApiActionSettings) {
    const { verb, endpoint, thing = endpoint, mayRepeat } = settings;
    const filled = (path: string) => path.replace(/:(\w+):/g, (_, name: string) => String(action.data[name]));
    const key = filled(thing);
    const before = latest.get(key);
    const content = mayRepeat ? undefined : inWriting(verb, filled(endpoint), action.data, action.filters);
    if (before && content && before.content === content) {
      before.repeats.push(action);
      return 'repeated';
    }
    const end = () => void (latest.get(key) === turn && latest.delete(key));
    const ofThing = doubts.get(key) ?? new Map();
    const turn: Turn = { before: before?.task, content, repeats: [], doubts: ofThing, end };
    latest.set(key, turn);
    doubts.set(key, ofThing);
    return turn;
  }

  /** What was begun for a member who has left stands in nobody's way. */
  function forget() {
    latest.clear();
    doubts.clear();
  }
  return { take, forget };
}

export type Turns = ReturnType<typeof startTurns>;

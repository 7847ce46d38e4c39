import type { Task } from 'redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { comparisonKey } from './comparisonKey';

/** A change that is under way, or waits for the one before it. */
export interface QueuedChange {
  readonly previous?: Task;
  task?: Task;
  /** What the server gets; where an equal one is another change, each has its own. */
  readonly contentKey: string | symbol;
  /** The same change, asked for again meanwhile: whoever did so gets this one's answer. */
  readonly duplicates: ApiAction[];
  /** The contents of earlier ones that may have arrived, though no answer has. */
  readonly inDoubt: Set<string | symbol>;
  /** From now on the same change is a new one. */
  end(): void;
}

/**
 * The order of a member's changes. Those that change the same go one after another, so that the server and the store end with
 * the last. One that only repeats the change before it isn't sent while that is under way.
 */
export function createChangeQueue() {
  const latest = new Map<string, QueuedChange>();
  const inDoubt = new Map<string, QueuedChange['inDoubt']>();

  function enqueue(action: ApiAction, settings: ApiActionSettings) {
    const { verb, endpoint, affectedPath = endpoint, mayRepeatBecause } = settings;
    const fillPath = (path: string) =>
      path.replace(/:(\w+):/g, (_, name: string) => String(action.data[name]));
    const key = fillPath(affectedPath);
    const previous = latest.get(key);
    const contentKey = mayRepeatBecause
      ? Symbol()
      : comparisonKey(verb, fillPath(endpoint), action.data, action.filters);
    if (previous?.contentKey === contentKey) {
      previous.duplicates.push(action);
      return 'duplicate';
    }
    const end = () => void (latest.get(key) === queued && latest.delete(key));
    const inDoubtHere = inDoubt.get(key) ?? new Set();
    const queued: QueuedChange = {
      previous: previous?.task,
      contentKey,
      duplicates: [],
      inDoubt: inDoubtHere,
      end,
    };
    latest.set(key, queued);
    inDoubt.set(key, inDoubtHere);
    return queued;
  }

  /** What was begun for a member who has left stands in nobody's way. */
  function clear() {
    latest.clear();
    inDoubt.clear();
  }
  return { enqueue, clear };
}

export type ChangeQueue = ReturnType<typeof createChangeQueue>;

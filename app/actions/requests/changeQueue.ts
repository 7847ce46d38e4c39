import type { Task } from 'redux-saga';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { comparisonKey } from './comparisonKey';

/** A change that is in flight, or waits for the change before it. */
export interface QueuedChange {
  /** The task of the change before it. */
  readonly previous?: Task;
  task?: Task;
  /** Equal for changes that send the same to the server. With `mayRepeatBecause`, each change has a unique key. */
  readonly contentKey: string | symbol;
  /** Identical changes that were dispatched meanwhile. They aren't sent: their callers get the DONE of this one. */
  readonly duplicates: ApiAction[];
  /**
   * Content keys of earlier changes with the same path that the server may have carried out, although no success was
   * reported. All changes with that path share this set.
   */
  readonly inDoubt: Set<string | symbol>;
  /** Removes the change from the queue. From then on, an identical change is sent as a new one. */
  end(): void;
}

/**
 * Puts a member's changes in order. Those with the same `affectedPath` are sent one after another, so that the last one decides
 * what the server and the store have in the end. While a change is in progress, an identical one directly after it isn't sent.
 * Both callers then get the same DONE, whether the change succeeds or fails.
 */
export function createChangeQueue() {
  const latestByPath = new Map<string, QueuedChange>();
  const inDoubtByPath = new Map<string, QueuedChange['inDoubt']>();

  function enqueue(action: ApiAction, settings: ApiActionSettings) {
    const { verb, endpoint, affectedPath = endpoint, mayRepeatBecause } = settings;
    const fillPath = (template: string) =>
      template.replace(/:(\w+):/g, (_, name: string) => String(action.data[name]));
    const path = fillPath(affectedPath);
    const previous = latestByPath.get(path);
    const contentKey = mayRepeatBecause
      ? Symbol()
      : comparisonKey(verb, fillPath(endpoint), action.data, action.filters);
    if (previous?.contentKey === contentKey) {
      previous.duplicates.push(action);
      return 'duplicate';
    }
    const end = () => void (latestByPath.get(path) === queued && latestByPath.delete(path));
    const inDoubt = inDoubtByPath.get(path) ?? new Set();
    const queued: QueuedChange = {
      previous: previous?.task,
      contentKey,
      duplicates: [],
      inDoubt,
      end,
    };
    latestByPath.set(path, queued);
    inDoubtByPath.set(path, inDoubt);
    return queued;
  }

  /** For a logout: the next member's changes don't wait for those of the former member. */
  function clear() {
    latestByPath.clear();
    inDoubtByPath.clear();
  }
  return { enqueue, clear };
}

export type ChangeQueue = ReturnType<typeof createChangeQueue>;

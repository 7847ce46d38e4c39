import type { Experiments, ExperimentUser } from './types';

export type FlagSource = {
  setUser(user: ExperimentUser): void;
  /** Undefined if the service has no data to decide with. */
  isFeatureEnabled(flag: string): boolean | undefined;
};

/**
 * Phones and browsers share this function, and differ in `load`. `load` starts the flag service, and resolves when the
 * service is ready. Afterwards, `load` calls `onChange` whenever flags may have changed.
 */
export function createExperiments(load: (onChange: () => void) => Promise<FlagSource>): Experiments {
  const listeners = new Set<() => void>();
  /**
   * The decision for each flag, until the user or the service's data change. The service counts each decision that it is asked
   * for, and may charge for it.
   */
  const decisions = new Map<string, boolean>();
  const notify = () => {
    decisions.clear();
    for (const listener of listeners) listener();
  };
  let source: FlagSource | null = null;
  let user: ExperimentUser | undefined;
  let isReady = false;
  let loading: Promise<void> | undefined;

  const start = () => {
    loading ??= load(notify)
      .then((loaded) => {
        source = loaded;
        if (user) source?.setUser(user);
      })
      .catch(() => undefined)
      .then(() => {
        isReady = true;
        notify();
      });
    return loading;
  };

  return {
    setUser(next) {
      const isSame = JSON.stringify(next) === JSON.stringify(user);
      user = next;
      start();
      if (isSame || !source) return;
      source.setUser(next);
      notify();
    },
    isFeatureEnabled(flag, fallback = false) {
      const decision = decisions.get(flag) ?? source?.isFeatureEnabled(flag);
      if (decision !== undefined) decisions.set(flag, decision);
      return decision ?? fallback;
    },
    isReady: () => isReady,
    onReady: start,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

import type { Experiments, ExperimentUser } from './types';

export type FlagSource = {
  setUser(user: ExperimentUser): void;
  /** Undefined while the service has nothing to decide by. */
  isFeatureEnabled(flag: string): boolean | undefined;
};

/**
 * Both platforms' part of the contract. `load` starts the service and resolves once it can decide;
 * `onChange` is for later news.
 */
export function createExperiments(load: (onChange: () => void) => Promise<FlagSource>): Experiments {
  const listeners = new Set<() => void>();
  const notify = () => {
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
    isFeatureEnabled: (flag, fallback = false) => source?.isFeatureEnabled(flag) ?? fallback,
    isReady: () => isReady,
    onReady: start,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

import { useSyncExternalStore } from 'react';
import { crashReporter } from './crashReporter';

const FIRST_RETRY_DELAY = 1000;
const MAX_RETRY_DELAY = 15_000;

type State<Content> = { content?: Content; hasFailed?: boolean };

export type LazyScript<Content> = {
  /** Requests the script, unless it is loaded or loading. */
  load(): void;
  getState(): State<Content>;
  subscribe(listener: () => void): () => void;
};

/**
 * A script that a browser loads after the start. A failed load is repeated until it succeeds, with growing delays and as
 * soon as the browser is online again.
 */
export function lazyScript<Content>(fetchScript: () => Promise<Content>): LazyScript<Content> {
  const listeners = new Set<() => void>();
  let state: State<Content> = {};
  let isLoading = false;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  async function load() {
    if (state.content || isLoading) return;
    clearTimeout(retry);
    globalThis.removeEventListener?.('online', load);
    isLoading = true;
    try {
      state = { content: await fetchScript() };
    } catch (error) {
      // Reported, because the script may also have loaded and then thrown an error. Once is enough.
      if (failures === 0) crashReporter.captureException(error);
      state = { hasFailed: true };
      retry = setTimeout(load, Math.min(FIRST_RETRY_DELAY * 2 ** failures++, MAX_RETRY_DELAY));
      globalThis.addEventListener?.('online', load);
    }
    isLoading = false;
    for (const listener of listeners) listener();
  }

  return {
    load,
    getState: () => state,
    subscribe(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** Subscribes to a script's state, but doesn't load the script. */
export const useLazyScript = <Content>({ subscribe, getState }: LazyScript<Content>) =>
  useSyncExternalStore(subscribe, getState);

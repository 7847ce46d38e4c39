import { useState } from 'react';
import { useStore } from 'react-redux';
import type { AppAction } from '../actions/actionTypes';
import type { RootState } from '../store/types';

/** Where the store keeps a long text that a member is writing. */
export interface StoredDraft {
  read(state: RootState): string | undefined;
  save(text: string): AppAction<object>;
}

/**
 * A text under way and its setter. Each change goes into the store, since a phone ends the app without asking. The text
 * itself stays with the caller, so typing redraws no other reader of the draft. The last setter changes that text alone.
 */
export function useStoredDraft({ read, save }: StoredDraft, initial = '') {
  const store = useStore<RootState>();
  const [text, setText] = useState(() => read(store.getState()) ?? initial);
  const write = (typed: string) => {
    setText(typed);
    store.dispatch(save(typed));
  };
  return [text, write, setText] as const;
}

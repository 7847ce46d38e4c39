import { useState } from 'react';
import { useStore } from 'react-redux';
import type { AppAction } from '../actions/actionTypes';
import { withoutDictationMark } from '../design/base/withoutDictationMark';
import type { RootState } from '../store/types';

/** Reads and saves a long text that the member is writing. */
export interface StoredDraft {
  read(state: RootState): string | undefined;
  save(text: string): AppAction<object>;
}

/**
 * Returns the text that is being written, a setter that also saves it in the store, and a setter for the local text only. Every
 * change is saved, because the phone may end the app at any time. The text is local state, because the field must keep an
 * iPhone's dictation mark, which isn't saved. Components that select the draft from the store re-render at every change.
 */
export function useStoredDraft({ read, save }: StoredDraft, initial = '') {
  const store = useStore<RootState>();
  const [text, setText] = useState(() => read(store.getState()) ?? initial);
  const write = (typed: string) => {
    setText(typed);
    store.dispatch(save(withoutDictationMark(typed)));
  };
  return [text, write, setText] as const;
}

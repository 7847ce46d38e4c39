import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { openFor } from '../model/applicationGroups';
import type { Application } from '../model/records/assignments';
import type { Id } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { type Sendable, useSendInTurn } from './useSend';

interface Letter {
  draft(state: RootState): { assignments?: readonly Id[] } | undefined;
  /** What the two have between them. */
  listed(state: RootState): readonly Application[];
  /** What sends a draft for these dates. */
  sendingFor(dates: readonly Id[]): Sendable | null;
}

/**
 * For the pages of an application or an invitation. Its draft also goes when the server lists it: an earlier try had arrived,
 * though nobody heard of it. They then lead on as after a success, also while others cover them: what it sends finds
 * no draft, and knows.
 */
export function useSentBefore({ draft, listed, sendingFor }: Letter) {
  const store = useStore<RootState>();
  const send = useSendInTurn();
  const dates = useRef<readonly Id[]>([]);
  const isTold = useRef(false);
  const look = useEffectEvent(() => {
    const state = store.getState();
    const held = draft(state);
    if (held) dates.current = held.assignments ?? [];
    if (held || !dates.current.length) return;
    const sending = sendingFor(dates.current);
    if (!sending) return;
    if (selectors.app.getProgress(state, sending).isRunning) {
      // Another page has sent it, which is told there.
      isTold.current = true;
      return;
    }
    const isListed = openFor(dates.current, listed(state));
    dates.current = [];
    if (isListed) send({ ...sending, suppressToastMessage: isTold.current });
    isTold.current = false;
  });
  // A covered page is told of nothing but by the store itself.
  useEffect(() => {
    look();
    return store.subscribe(() => look());
  }, [store]);
}

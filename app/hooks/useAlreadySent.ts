import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { findOpenApplications } from '../model/applicationGroups';
import type { Application } from '../model/records/assignments';
import type { Id } from '../model/records/common';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { type Sendable, useQueuedSend } from './useSend';

interface Options {
  getDraft(state: RootState): { assignments?: readonly Id[] } | undefined;
  /** What the two have between them. */
  getApplications(state: RootState): readonly Application[];
  /** What sends a draft for these dates. */
  createSendAction(dates: readonly Id[]): Sendable | null;
}

/**
 * For the pages of an application or an invitation. Its draft also goes when the server lists it: an earlier try had arrived,
 * though nobody heard of it. They then lead on as after a success, also while others cover them: what it sends finds
 * no draft, and knows.
 */
export function useAlreadySent({ getDraft, getApplications, createSendAction }: Options) {
  const store = useStore<RootState>();
  const send = useQueuedSend();
  const dates = useRef<readonly Id[]>([]);
  const isReportedElsewhere = useRef(false);
  const checkWhetherSent = useEffectEvent(() => {
    const state = store.getState();
    const currentDraft = getDraft(state);
    if (currentDraft) dates.current = currentDraft.assignments ?? [];
    if (currentDraft || !dates.current.length) return;
    const sendAction = createSendAction(dates.current);
    if (!sendAction) return;
    if (selectors.app.getProgress(state, sendAction).isRunning) {
      // Another page has sent it, which is told there.
      isReportedElsewhere.current = true;
      return;
    }
    const isListed = findOpenApplications(dates.current, getApplications(state));
    dates.current = [];
    if (isListed) send({ ...sendAction, suppressToastMessage: isReportedElsewhere.current });
    isReportedElsewhere.current = false;
  });
  // A covered page is told of nothing but by the store itself.
  useEffect(() => {
    checkWhetherSent();
    return store.subscribe(() => checkWhetherSent());
  }, [store]);
}

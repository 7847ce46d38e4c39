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
  /** The applications between the two members. On the page for an invitation, they include the invitations. */
  getApplications(state: RootState): readonly Application[];
  /** The action that sends the draft for these sits. */
  createSendAction(sitIds: readonly Id[]): Sendable | null;
}

/**
 * For the pages on which an application or invitation is written. If the reply to an earlier attempt was lost, the store
 * deletes the draft once a list or the conversation shows that it has arrived. This hook then dispatches the same action again.
 * Without a draft, its task sends nothing, and only opens the conversation.
 */
export function useAlreadySent({ getDraft, getApplications, createSendAction }: Options) {
  const store = useStore<RootState>();
  const send = useQueuedSend();
  const sitIds = useRef<readonly Id[]>([]);
  const isReportedElsewhere = useRef(false);
  const checkWhetherSent = useEffectEvent(() => {
    const state = store.getState();
    const currentDraft = getDraft(state);
    if (currentDraft) sitIds.current = currentDraft.assignments ?? [];
    if (currentDraft || !sitIds.current.length) return;
    const sendAction = createSendAction(sitIds.current);
    if (!sendAction) return;
    if (selectors.app.getProgress(state, sendAction).isRunning) {
      // Another page is sending it, and shows the result.
      isReportedElsewhere.current = true;
      return;
    }
    const isListed = findOpenApplications(sitIds.current, getApplications(state));
    sitIds.current = [];
    if (isListed) send({ ...sendAction, suppressToastMessage: isReportedElsewhere.current });
    isReportedElsewhere.current = false;
  });
  // Subscribes to the store itself, because a covered page isn't re-rendered.
  useEffect(() => {
    checkWhetherSent();
    return store.subscribe(() => checkWhetherSent());
  }, [store]);
}

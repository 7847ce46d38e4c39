import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { actions } from '../../../actions/actions';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useAnswer, useNextPage, useProgress, useRetry } from '../../../hooks/useProgress';
import { partiesOf } from '../../../model/conversations';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { drawnItems } from './drawnItems';
import type { Pair } from './pair';

const THREADS = {
  owner: { getMessages: selectors.getOwnerConversation, getTotal: selectors.getOwnerConversationTotal },
  sitter: { getMessages: selectors.getSitterConversation, getTotal: selectors.getSitterConversationTotal },
};

/** The messages held, newest first. Loads the newest at once, and more at either end when asked. */
export function useThread(conversation: Pair, forceReload?: boolean) {
  const dispatch = useAppDispatch();
  const { side, contactId } = partiesOf(conversation);
  const { loadConversations } = actions.api[side];
  const messages = useAppSelector(THREADS[side].getMessages, contactId);
  const total = useAppSelector(THREADS[side].getTotal, contactId);
  // All loads of a thread share one status.
  const firstPage = loadConversations({ data: { contactId } });
  const answer = useAnswer(firstPage, messages);
  const nextPage = useNextPage(firstPage);
  const isLoading = !useProgress(firstPage).hasSucceeded;
  useAnimatedLayout(isLoading);

  function loadNewest(isForced?: boolean) {
    const data = { contactId, shadowUpdate: false };
    if (messages.length) dispatch(actions.app[side].loadNewConversation({ data }));
    else dispatch(loadConversations({ forceReload: isForced, data }));
  }
  const open = useEffectEvent(() => loadNewest(forceReload));
  useEffect(() => open(), []);

  const drawn = useMemo(() => drawnItems(messages), [messages]);
  const oldest = messages.at(-1)?.id;
  const oldestDrawn = drawn.items.at(-1)?.id;
  // The member may reach the oldest messages while another load runs: the page is then asked for after it. One that
  // brings nothing to see is followed by the next.
  const [seen, setSeen] = useState<{ oldestDrawn?: Id; askedBehind?: Id }>();
  const loadOlder = useEffectEvent(() => {
    const isAnswered = oldestDrawn !== seen?.oldestDrawn || oldest === seen?.askedBehind;
    const hasMore = messages.length < total;
    if (isAnswered || !oldest || !hasMore) return setSeen(undefined);
    setSeen({ oldestDrawn, askedBehind: oldest });
    dispatch(furtherPage(firstPage, oldest));
  });
  useEffect(() => {
    if (seen && !isLoading) loadOlder();
  }, [seen, isLoading]);

  const onRefresh = () => loadNewest(true);
  const onOldestSeen = () => setSeen({ oldestDrawn });
  const retryLoads = useRetry();
  function onRetry() {
    retryLoads();
    onRefresh();
    // The status doesn't tell at which end the load has failed.
    if (messages.length) onOldestSeen();
  }

  return { messages, ...drawn, answer, nextPage, onRefresh, onOldestSeen, onRetry };
}

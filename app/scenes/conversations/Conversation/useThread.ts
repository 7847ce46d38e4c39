import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { actions } from '../../../actions/actions';
import { createNextPageLoad } from '../../../actions/requests/nextPage';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useRetry } from '../../../hooks/useLoad';
import { usePages } from '../../../hooks/usePages';
import { partiesOf } from '../../../model/conversations';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { ConversationIds } from './conversationIds';
import { getVisibleItems } from './visibleItems';

const THREADS = {
  owner: { getMessages: selectors.getOwnerConversation, getTotal: selectors.getOwnerConversationTotal },
  sitter: { getMessages: selectors.getSitterConversation, getTotal: selectors.getSitterConversationTotal },
};

/** The messages in the store, newest first. Loads the newest ones at once, and newer or older ones on request. */
export function useThread(conversation: ConversationIds, forceReload?: boolean) {
  const dispatch = useAppDispatch();
  const { side, contactId } = partiesOf(conversation);
  const { getMessages, getTotal } = THREADS[side];
  const messages = useAppSelector(getMessages, contactId);
  const visible = useMemo(() => getVisibleItems(messages), [messages]);
  const firstPage = actions.api[side].loadConversations({ data: { contactId } });

  const loadNewest = (isForced?: boolean) =>
    messages.length
      ? actions.app[side].loadNewConversation({ data: { contactId } })
      : { ...firstPage, forceReload: isForced };
  const { loadState, nextPage, ...pages } = usePages({
    list: (state) => {
      const results = getMessages(state, contactId);
      return {
        results,
        count: getTotal(state, contactId),
        hasMore: null,
        pages: { length: 0, cursor: results.at(-1)?.id },
      };
    },
    load: firstPage,
    rows: messages,
    createLoad: (page) => (page ? createNextPageLoad(firstPage, page.startingAfter) : loadNewest(true)),
  });

  // Loading a thread marks it as read on the server. So messages that arrive while another scene covers this one stay
  // unread until the member is back.
  const isFocused = useIsFocused();
  const wasShown = useRef(false);
  const loadOnFocus = useEffectEvent(() => {
    const refresh = actions.app[side].refreshConversation({ data: { contactId } });
    dispatch(wasShown.current ? refresh : loadNewest(forceReload));
    wasShown.current = true;
  });
  useEffect(() => {
    if (isFocused) loadOnFocus();
  }, [isFocused]);

  // If a page adds no visible message, the next page is loaded.
  const oldest = messages.at(-1)?.id;
  const oldestVisible = visible.items.at(-1)?.id;
  const [oldestVisibleAtRequest, setOldestVisibleAtRequest] = useState<Id>();
  const loadMoreIfNoneVisible = useEffectEvent(
    () => oldestVisibleAtRequest && oldestVisibleAtRequest === oldestVisible && pages.onScrolledToBottom(),
  );
  useEffect(() => {
    if (oldest) loadMoreIfNoneVisible();
  }, [oldest]);
  function onOldestSeen() {
    setOldestVisibleAtRequest(oldestVisible);
    pages.onScrolledToBottom();
  }

  const onRefresh = () => dispatch(loadNewest(true));

  return { messages, ...visible, loadState, nextPage, onRefresh, onOldestSeen, onRetry: useRetry() };
}

import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { actions } from '../../../actions/actions';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useRetry } from '../../../hooks/useLoad';
import { usePages } from '../../../hooks/usePages';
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
  const { getMessages, getTotal } = THREADS[side];
  const messages = useAppSelector(getMessages, contactId);
  const drawn = useMemo(() => drawnItems(messages), [messages]);
  const firstPage = actions.api[side].loadConversations({ data: { contactId } });

  const loadNewest = (isForced?: boolean) =>
    messages.length
      ? actions.app[side].loadNewConversation({ data: { contactId } })
      : { ...firstPage, forceReload: isForced };
  const { answer, nextPage, ...pages } = usePages({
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
    ask: (page) => (page ? furtherPage(firstPage, page.startingAfter) : loadNewest(true)),
  });

  // What has come while another page lay above it counts as unread until the member is back.
  const isFocused = useIsFocused();
  const isBack = useRef(false);
  const show = useEffectEvent(() => {
    const refresh = actions.app[side].refreshConversation({ data: { contactId } });
    dispatch(isBack.current ? refresh : loadNewest(forceReload));
    isBack.current = true;
  });
  useEffect(() => {
    if (isFocused) show();
  }, [isFocused]);

  // A page that brings nothing to see is followed by the next.
  const oldest = messages.at(-1)?.id;
  const oldestDrawn = drawn.items.at(-1)?.id;
  const [askedBehind, setAskedBehind] = useState<Id>();
  const goOn = useEffectEvent(() => askedBehind && askedBehind === oldestDrawn && pages.onScrolledToBottom());
  useEffect(() => {
    if (oldest) goOn();
  }, [oldest]);
  function onOldestSeen() {
    setAskedBehind(oldestDrawn);
    pages.onScrolledToBottom();
  }

  const onRefresh = () => dispatch(loadNewest(true));

  return { messages, ...drawn, answer, nextPage, onRefresh, onOldestSeen, onRetry: useRetry() };
}

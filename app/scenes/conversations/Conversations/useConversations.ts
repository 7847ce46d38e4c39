import { useEffect, useRef } from 'react';
import { actions } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import { furtherPage } from '../../../actions/requests/furtherPage';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useAnswer, useLoad, useNextPage, useProgress } from '../../../hooks/useProgress';
import { CONVERSATIONS_PAGE_FILTERS as filters } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { SECTIONS, type Section } from './sections';

/** The rows of a section, loaded page by page. */
export function useConversations(section: Section) {
  const { getRows, getHasMore, getCursor, load } = SECTIONS[section];
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const rows = useAppSelector(getRows);
  const hasMore = useAppSelector(getHasMore);
  const cursor = useAppSelector(getCursor);
  const answer = useAnswer(load(), rows);
  const nextPage = useNextPage(load());
  const isLoaded = useProgress(load()).hasSucceeded;
  const askedPage = useRef<ApiAction>(undefined);

  useEffect(() => {
    if (isFocused) dispatch(section === 'inbox' ? actions.app.messages.loadInbox() : load({ filters }));
  }, [dispatch, isFocused, load, section]);

  // What happens while the inbox shows.
  const isStale = useAppSelector(selectors.isInboxStale);
  useLoad(isStale && isFocused && section === 'inbox' ? actions.app.messages.loadInbox() : null);

  useEffect(() => {
    if (isLoaded) askedPage.current = undefined;
  }, [isLoaded]);

  // With every held row moved away, there is none for the next page to follow.
  const isEmptied = hasMore && rows.length === 0;
  useEffect(() => {
    if (isEmptied) dispatch(load({ filters, forceReload: true }));
  }, [dispatch, isEmptied, load]);

  function loadNextPage() {
    if (!isLoaded || !hasMore || !cursor) return;
    askedPage.current = furtherPage(load({ filters }), cursor);
    dispatch(askedPage.current);
  }

  const onRetry = () => dispatch({ ...(askedPage.current ?? load({ filters })) });

  return { rows, answer, nextPage, onRetry, loadNextPage };
}

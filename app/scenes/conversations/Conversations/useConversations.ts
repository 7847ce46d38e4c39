import { useEffect, useRef } from 'react';
import { actions } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useLoad, useProgress } from '../../../hooks/useProgress';
import { CONVERSATIONS_PAGE_FILTERS as filters } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { SECTIONS, type Section } from './sections';

/** The rows of a section, loaded page by page. */
export function useConversations(section: Section) {
  const { getRows, getCount, load } = SECTIONS[section];
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const rows = useAppSelector(getRows);
  const hasMore = useAppSelector(getCount) > rows.length;
  const { hasSucceeded: isLoaded, isRunning, hasFailed } = useProgress(load());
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
    const startingAfter = rows.at(-1)?.id;
    if (!isLoaded || !hasMore || !startingAfter) return;
    const page = { ...filters, starting_after: startingAfter };
    askedPage.current = load({ data: { startingAfter }, filters: page, forceReload: true });
    dispatch(askedPage.current);
  }

  const onRetry = () => dispatch({ ...(askedPage.current ?? load({ filters })) });

  return { rows, isLoaded, isRunning, hasFailed, onRetry, loadNextPage };
}

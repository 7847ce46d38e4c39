import { useEffect } from 'react';
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useLoad, useLoadOnce } from '../../../hooks/useLoad';
import { usePages } from '../../../hooks/usePages';
import { CONVERSATIONS_PAGE_FILTERS as filters } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { SECTIONS, type Section } from './sections';

/**
 * The rows of a section. The inbox reloads without showing progress whenever it gets the focus, because some members get no
 * pushes.
 */
export function useConversations(section: Section) {
  const { getRows, list, load } = SECTIONS[section];
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const rows = useAppSelector(getRows);
  const pages = usePages({ list, load: load({ filters }), rows });

  const isInbox = section === 'inbox';
  useEffect(() => {
    if (isFocused && isInbox) dispatch(actions.app.messages.markInboxStale());
  }, [dispatch, isFocused, isInbox]);
  useLoadOnce(isFocused && !isInbox ? load({ filters }) : null, rows);

  // A push, or one of the member's own actions, may also mark the inbox as stale while it is on screen.
  const isStale = useAppSelector(selectors.isInboxStale);
  useLoad(isStale && isFocused && isInbox ? actions.app.messages.loadInbox() : null);

  return { rows, pages };
}

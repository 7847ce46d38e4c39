import { useEffect } from 'react';
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useLoad } from '../../../hooks/useLoad';
import { usePages } from '../../../hooks/usePages';
import { CONVERSATIONS_PAGE_FILTERS as filters } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { SECTIONS, type Section } from './sections';

/**
 * The rows of a section. The inbox reloads without showing progress whenever it gets the focus, because without pushes nothing
 * else brings new messages.
 */
export function useConversations(section: Section) {
  const { getRows, list, load } = SECTIONS[section];
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const rows = useAppSelector(getRows);
  const pages = usePages({ list, load: load({ filters }), rows });

  useEffect(() => {
    if (isFocused) dispatch(section === 'inbox' ? actions.app.messages.markInboxStale() : load({ filters }));
  }, [dispatch, isFocused, load, section]);

  // A push, or one of the member's own actions, may also mark the inbox as stale while it is on screen.
  const isStale = useAppSelector(selectors.isInboxStale);
  useLoad(isStale && isFocused && section === 'inbox' ? actions.app.messages.loadInbox() : null);

  return { rows, pages };
}

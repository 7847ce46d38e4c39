import type { Id } from '../../config/actionTypes';
import type { RootState } from '../../store/types';
import { lookUp } from '../lookUp';
import { createSelector } from '../memoised';

export const getInboxMessage = (state: RootState, id: Id) => lookUp(state.api.messages.inbox.data, id);
export const getInboxMessagesTotalCount = (state: RootState) => state.api.messages.inbox.count;
export const getArchivedMessage = (state: RootState, id: Id) => lookUp(state.api.messages.archive.data, id);
export const getArchivedMessagesTotalCount = (state: RootState) => state.api.messages.archive.count;

/** The latest message of each conversation, in the order of the list. */
const createEntriesSelector = (list: 'inbox' | 'archive') =>
  createSelector(
    [(state) => state.api.messages[list].results, (state) => state.api.messages[list].data],
    (ids, entries) => ids.flatMap((id) => lookUp(entries, id) ?? []),
  );
export const getInboxMessages = createEntriesSelector('inbox');
export const getArchivedMessages = createEntriesSelector('archive');

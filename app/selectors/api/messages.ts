import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { lookUp, lookUpAll } from '../lookUp';
import { createSelector } from '../memoised';

/** An entry is the latest message of a conversation. */
export const getInboxMessage = (state: RootState, id: Id) => lookUp(state.api.messages.inbox.data, id);
export const getInboxMessages = createSelector(
  [(state) => state.api.messages.inbox.data, (state) => state.api.messages.inbox.results],
  lookUpAll,
);
export const getInboxMessagesTotalCount = (state: RootState) => state.api.messages.inbox.count;
/** Where the next page goes on; absent before the first. */
export const getInboxCursor = (state: RootState) => state.api.messages.inbox.pages?.cursor;
/** The member has written to somebody since the inbox was asked for. */
export const isInboxStale = (state: RootState) => state.api.messages.isInboxStale;

export const getArchivedMessage = (state: RootState, id: Id) => lookUp(state.api.messages.archive.data, id);
export const getArchivedMessages = createSelector(
  [(state) => state.api.messages.archive.data, (state) => state.api.messages.archive.results],
  lookUpAll,
);
export const getArchivedMessagesTotalCount = (state: RootState) => state.api.messages.archive.count;
export const getArchiveCursor = (state: RootState) => state.api.messages.archive.pages?.cursor;

import type { Id } from '../../model/records/common';
import type { PagedList } from '../../store/pagedList';
import type { RootState } from '../../store/types';
import { lookUp, lookUpAll } from '../lookUp';
import { createSelector } from '../memoised';

/** Where the server doesn't say whether the list goes on, its count tells. */
const hasFurtherPages = ({ hasMore, count, results }: PagedList) => hasMore ?? count > results.length;

/** An entry is the latest message of a conversation. */
export const getInboxMessage = (state: RootState, id: Id) => lookUp(state.api.messages.inbox.data, id);
export const getInboxMessages = createSelector(
  [(state) => state.api.messages.inbox.data, (state) => state.api.messages.inbox.results],
  lookUpAll,
);
/** @public */
export const getInboxMessagesTotalCount = (state: RootState) => state.api.messages.inbox.count;
export const hasMoreInboxMessages = (state: RootState) => hasFurtherPages(state.api.messages.inbox);
/** Where the next page goes on; absent before the first. */
export const getInboxCursor = (state: RootState) => state.api.messages.inbox.pages?.cursor;
/** The member has written to somebody since the inbox was asked for. */
export const isInboxStale = (state: RootState) => state.api.messages.isInboxStale;

export const getArchivedMessage = (state: RootState, id: Id) => lookUp(state.api.messages.archive.data, id);
export const getArchivedMessages = createSelector(
  [(state) => state.api.messages.archive.data, (state) => state.api.messages.archive.results],
  lookUpAll,
);
/** @public */
export const getArchivedMessagesTotalCount = (state: RootState) => state.api.messages.archive.count;
export const hasMoreArchivedMessages = (state: RootState) => hasFurtherPages(state.api.messages.archive);
export const getArchiveCursor = (state: RootState) => state.api.messages.archive.pages?.cursor;

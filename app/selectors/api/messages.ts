import { lookUp, lookUpAll } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { createSelector } from '../memoised';

/**
 * The inbox has one entry for each conversation: its latest message.
 * @public
 */
export const getInboxMessage = (state: RootState, id: Id) => lookUp(state.api.messages.inbox.data, id);
export const getInboxMessages = createSelector(
  [(state) => state.api.messages.inbox.data, (state) => state.api.messages.inbox.results],
  lookUpAll,
);
/** @public */
export const getInboxMessagesTotalCount = (state: RootState) => state.api.messages.inbox.count;
/**
 * Whether the inbox may lack a change that was made after it was requested, such as a new message. It must then load again.
 */
export const isInboxStale = (state: RootState) => state.api.messages.isInboxStale;

/** @public */
export const getArchivedMessage = (state: RootState, id: Id) => lookUp(state.api.messages.archive.data, id);
export const getArchivedMessages = createSelector(
  [(state) => state.api.messages.archive.data, (state) => state.api.messages.archive.results],
  lookUpAll,
);
/** @public */
export const getArchivedMessagesTotalCount = (state: RootState) => state.api.messages.archive.count;

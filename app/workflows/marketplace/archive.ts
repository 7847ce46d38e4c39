import { all, call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { ConversationSelection } from '../../actions/app/marketplaceData';
import { showToast } from '../../actions/everyday';
import type { ApiActionCreator } from '../../actions/generateApiAction';
import { isSuccess, request } from '../../actions/requests/request';
import { CONVERSATIONS_PAGE_FILTERS } from '../../model/conversations';
import type { Id, Side } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { texts } from '../../texts/texts';
import { loadPages } from './loads/pages';
import { sides } from './sides';

const moves = {
  archive: { one: 'archiveConversations', several: 'batchArchiveConversations', toast: 'archived' },
  unarchive: { one: 'unArchiveConversations', several: 'batchUnArchiveConversations', toast: 'unarchived' },
} as const;

type Move = (typeof moves)[keyof typeof moves];

/** Returns the request for these conversations: there is one for a single conversation, and another for several. */
function executeBestAction(side: Side, { one, several }: Move, contactIds: readonly Id[]) {
  const { api } = sides[side];
  const [contactId] = contactIds;
  return contactIds.length === 1 ? api[one]({ data: { contactId } }) : api[several]({ data: { contactIds } });
}

/** Sends one request for the selected conversations that the member has as an owner, and one for those as a sitter. */
function* moveConversations(move: Move, action: AppAction<ConversationSelection>) {
  const entries = Object.values(action.data);
  if (!entries.length) return;
  const requests = (['owner', 'sitter'] as const).flatMap((side) => {
    const contactIds = entries.flatMap(({ membershipType, contactId }) =>
      membershipType === side && contactId ? [contactId] : [],
    );
    return contactIds.length ? [executeBestAction(side, move, contactIds)] : [];
  });
  const results = yield* all(requests.map((change) => call(request, change)));
  if (results.length && results.every(isSuccess))
    yield* put(showToast(texts.conversations.toast[move.toast]));
}

export const archiveMessages = (action: AppAction<ConversationSelection>) =>
  moveConversations(moves.archive, action);
export const unarchiveMessages = (action: AppAction<ConversationSelection>) =>
  moveConversations(moves.unarchive, action);

/**
 * Reloads all rows that the list had and one more page, because a conversation that returns to the list may belong at
 * any place in it.
 */
function* reloadList(load: ApiActionCreator, getStored: (state: RootState) => readonly unknown[]) {
  const stored = yield* select(getStored);
  const rows = stored.length + CONVERSATIONS_PAGE_FILTERS.limit;
  yield* loadPages(load({ filters: CONVERSATIONS_PAGE_FILTERS, suppressError: true }), { rows });
}

/**
 * `archiveConversations` and `unArchiveConversations` move nothing themselves. They run after every request that does,
 * even after a failed one, and reload the list to which the conversations move.
 */
export const archiveConversations = () =>
  reloadList(actions.api.messages.loadArchived, selectors.getArchivedMessages);
export const unArchiveConversations = () => reloadList(actions.api.messages.load, selectors.getInboxMessages);

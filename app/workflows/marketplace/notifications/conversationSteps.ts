import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { QUIETLY } from '../../../actions/requests/quietly';
import type { Side } from '../../../model/records/common';
import { getFirstPage, markInboxStale } from '../inbox';
import { refreshShownThread } from '../loads/shownThread';
import type { Notice, Step } from './notice';
import { navigateToScene } from './opening';

const { app } = actions;

/** The conversation as the member sees it from their side. */
function conversationOf(side: Side, { body, myId, myProfileId, myLatestListingId }: Notice) {
  return side === 'owner'
    ? ({
        contactType: 'sitter',
        contactId: body.sitterId,
        ownerId: myId,
        sitterId: body.sitterId,
        profileId: body.profileId,
        listingId: myLatestListingId ?? body.listingId,
      } as const)
    : ({
        contactType: 'owner',
        contactId: body.ownerId,
        ownerId: body.ownerId,
        sitterId: myId,
        profileId: myProfileId,
        listingId: body.listingId,
      } as const);
}

/** Something new stands in the thread now, and in the inbox, which loads when it shows. */
export const loadOpenConversation = (side: Side): Step =>
  function* (notice) {
    yield* markInboxStale();
    yield* refreshShownThread(side, conversationOf(side, notice).contactId);
  };

export const navigateToConversation = (side: Side): Step =>
  function* (notice) {
    const { contactType, ownerId, sitterId, profileId, listingId } = conversationOf(side, notice);
    if (!ownerId || !sitterId || !profileId || !listingId) return;
    const match = { contactType, ownerId, sitterId };
    const params = { ...match, profileId, listingId, forceReload: true };
    yield* navigateToScene(notice, { scene: 'Conversation', params }, match);
  };

/** Its unread messages give the tab its dot. */
export function* loadInboxNewMessages() {
  yield* put({ ...(yield* getFirstPage()), ...QUIETLY });
}

export function* newSitterMessage({ type, body }: Notice) {
  if (body.sitterId)
    yield* put(app.owner.newSitterMessage({ data: { sitterId: body.sitterId, type, body } }));
}

export function* newOwnerMessage({ type, body }: Notice) {
  if (body.ownerId) yield* put(app.sitter.newOwnerMessage({ data: { sitterId: body.ownerId, type, body } }));
}

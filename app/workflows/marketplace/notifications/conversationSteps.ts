import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { conversationWith } from '../../../model/conversations';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { createInboxLoad, markInboxStale } from '../inbox';
import { refreshList, reloadAfterFirstPage } from '../loads/firstPage';
import { refreshShownThread } from '../loads/shownThread';
import { sides } from '../sides';
import type { Notice, Step } from './notice';
import { navigateToScene } from './opening';

const { app } = actions;

const contactIdOf = (side: Side, { body }: Notice) => (side === 'owner' ? body.sitterId : body.ownerId);

/** The conversation has a new message. Reloads its thread or the inbox, if one of them is on screen. */
export const loadOpenConversation = (side: Side): Step =>
  function* (notice) {
    yield* markInboxStale();
    yield* refreshShownThread(side, contactIdOf(side, notice));
  };

export const navigateToConversation = (side: Side): Step =>
  function* (notice) {
    const { body, myId, myProfileId, myLatestListingId } = notice;
    const contactId = contactIdOf(side, notice);
    if (!contactId) return;
    const conversation = conversationWith(side, contactId, myId);
    const ids =
      side === 'owner'
        ? { profileId: body.profileId ?? '', listingId: myLatestListingId ?? body.listingId ?? '' }
        : { profileId: myProfileId ?? '', listingId: body.listingId ?? '' };
    const match = { contactType: conversation.contactType, [`${conversation.contactType}Id`]: contactId };
    const params = { ...conversation, ...ids, forceReload: true };
    yield* navigateToScene(notice, { scene: 'Conversation', params }, match);
  };

/** Reloads the inbox, because its unread messages decide whether the tab shows a dot. */
export const loadInboxNewMessages = () => refreshList(selectors.getInboxMessages, createInboxLoad);

/**
 * Requests the inbox before the thread, so that the inbox usually arrives first. But while the inbox shows nothing yet and its
 * first page is in flight, it is only requested after that page. Loading a thread marks it as read on the server, so an inbox load
 * that is still in flight when the thread arrives is sent again. The step waits for no reply, because a pressed notification must
 * open its scene at once.
 */
export const loadNewMessage = (side: Side): Step =>
  function* (notice) {
    yield* loadInboxNewMessages();
    const contactId = contactIdOf(side, notice);
    if (!contactId) return;
    const { api, getNewestLoadedMessageId } = sides[side];
    const firstPage = api.loadConversations({ data: { contactId } });
    // Messages that the member has just sent don't count as loaded.
    const isAwaited = (yield* select((state) => getNewestLoadedMessageId(state, contactId))) === undefined;
    yield* fork(reloadAfterFirstPage, firstPage, isAwaited, () => refreshShownThread(side, contactId));
  };

export function* newSitterMessage({ type, body }: Notice) {
  if (body.sitterId)
    yield* put(app.owner.newSitterMessage({ data: { sitterId: body.sitterId, type, body } }));
}

/** In the data of this action, `sitterId` is always the sender of the message. Here that is the owner. */
export function* newOwnerMessage({ type, body }: Notice) {
  if (body.ownerId) yield* put(app.sitter.newOwnerMessage({ data: { sitterId: body.ownerId, type, body } }));
}

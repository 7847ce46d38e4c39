/*
 * Keeps the messages between owners and sitters, and the notifications that go with them, in the
 * tables of the marketplace passed to each function. A status message starts from applications,
 * reduces them to summaries of their sits and goes through `writeMessage`, which stores the
 * message and then hands its content to `notify`. A change to a confirmed sit goes straight to
 * `notify`, so it leaves no message in the conversation.
 */
import type { Marketplace } from './marketplace';
import type { Application, Message, Photo, Side, Sit } from './records';

interface NewMessage {
  ownerId: string;
  sitterId: string;
  by: Side;
  type?: string;
  body: unknown;
  photo?: Photo;
  video?: Photo;
  listingId?: string;
  /** Only for a notification that opens the sit and not the conversation. */
  assignmentId?: string;
  sendDate?: string;
  isRead?: boolean;
}

/** Adds a message to a conversation and notifies the other member. An archived conversation returns to the inbox. */
export const writeMessage = (marketplace: Marketplace, given: NewMessage): Message => {
  const { ownerId, sitterId, by, type = 'message', body, photo, video, isRead = false } = given;
  const profileId = marketplace.profileOf(sitterId)?.id;
  // Without a given listing, the owner's first one stands in. If the owner has none, the message
  // is stored without a listing.
  const listingId = given.listingId ?? marketplace.listingsOf(ownerId)[0]?.id;
  const message = marketplace.messages.add({
    id: marketplace.messages.newId(),
    ownerId,
    sitterId,
    sentBy: by,
    type,
    subType: typeof body === 'string' ? 'text' : 'json',
    body,
    photo,
    video,
    sendDate: given.sendDate ?? marketplace.clock.ago(0),
    isRead,
    listingId,
    profileId,
  });
  // An entry stays if either id differs, so only this exact pair leaves the archive. The filter
  // builds a new array, so a reference taken earlier still holds the old entries.
  marketplace.archived = marketplace.archived.filter(
    (entry) => entry.ownerId !== ownerId || entry.sitterId !== sitterId,
  );
  // The receiver comes first and the sender second: a message by the owner lands in the sitter's
  // list. A text is wrapped as `{ message }`, because the notification merges its body as an
  // object. `sentBy` is set last, so the body can't replace it.
  notify(marketplace, by === 'owner' ? sitterId : ownerId, by === 'owner' ? ownerId : sitterId, {
    type,
    sendDate: message.sendDate,
    isRead,
    body: { ...(typeof body === 'string' ? { message: body } : (body as object)), sentBy: by },
    about: { ownerId, sitterId, listingId, assignmentId: given.assignmentId },
  });
  return message;
};

interface NotificationContent {
  type: string;
  body?: Record<string, unknown>;
  about?: { ownerId?: string; sitterId?: string; listingId?: string; assignmentId?: string };
  sendDate?: string;
  isRead?: boolean;
}

/** Adds an entry to a member's list of notifications, with the names that the list shows, and pushes it. */
export const notify = (
  marketplace: Marketplace,
  memberId: string,
  userId: string,
  { type, body, about = {}, sendDate = marketplace.clock.ago(0), isRead = false }: NotificationContent,
) => {
  const location = marketplace.listings.find(about.listingId)?.location;
  // The order of the spreads matters: `body` comes last, so its keys win over those of `about` and
  // over the names looked up here.
  const notification = marketplace.notifications.add({
    id: marketplace.notifications.newId(),
    memberId,
    userId,
    type,
    subType: 'json',
    sendDate,
    isRead,
    body: {
      ...about,
      profileId: about.sitterId && marketplace.profileOf(about.sitterId)?.id,
      ownerName: marketplace.members.find(about.ownerId)?.settings.firstName,
      sitterName: marketplace.members.find(about.sitterId)?.settings.firstName,
      listingLocation: location && `${location.name}, ${location.countryName}`,
      ...body,
    },
  });
  marketplace.onNotification?.(notification);
};

/** Notifies the other member of a confirmed sit about a change by one of them. */
export const notifyAboutSit = (marketplace: Marketplace, sit: Sit, by: Side, type: string) => {
  const { id: assignmentId, listingId, startDate, endDate } = sit;
  const { ownerId } = marketplace.listings.get(listingId);
  const { sitterId } = marketplace.profiles.get(sit.profileId);
  notify(marketplace, by === 'owner' ? sitterId : ownerId, by === 'owner' ? ownerId : sitterId, {
    type,
    about: { ownerId, sitterId, listingId },
    body: { assignmentId, startDate, endDate },
  });
};

/**
 * Dates and listing are read from the sit, so they are as they stand when the message is written.
 */
export const applicationSummary = (marketplace: Marketplace, application: Application) => {
  const { sit } = marketplace.partiesOf(application);
  return {
    id: application.id,
    assignmentId: sit.id,
    listingId: sit.listingId,
    startDate: sit.startDate,
    endDate: sit.endDate,
  };
};

interface StatusMessageOptions {
  message?: string;
  oldDates?: { startDate: string; endDate: string };
  sendDate?: string;
  isRead?: boolean;
}

/** Adds a status message about applications of one sitter for one listing to their conversation with the owner. */
export const addStatusMessage = (
  marketplace: Marketplace,
  applications: Application[],
  by: Side,
  type: string,
  { message = '', oldDates, sendDate, isRead }: StatusMessageOptions = {},
): void => {
  const [first] = applications;
  // An empty list writes nothing. Otherwise the first application decides the owner, sitter and
  // listing for the whole list.
  if (!first) return;
  const { ownerId, sitterId, listing } = marketplace.partiesOf(first);
  const summaries = applications.map((application) => applicationSummary(marketplace, application));
  const isNew = type === 'assignment-application' || type === 'assignment-invitation';
  // With old dates, the body has just the first application and `message` is dropped. Otherwise
  // two applications give a list of two for "assignment-invitation", but only the first one for
  // "assignment-finished".
  const body = oldDates
    ? { application: { ...summaries[0], oldDates } }
    : { message, ...(isNew ? { applications: summaries } : { application: summaries[0] }) };
  writeMessage(marketplace, {
    ownerId,
    sitterId,
    by,
    type,
    body,
    listingId: listing.id,
    assignmentId: type === 'assignment-finished' ? first.sitId : undefined,
    sendDate,
    isRead,
  });
};

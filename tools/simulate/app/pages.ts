/*
 * Puts scenes on screen by dispatching navigation to the store, and sends the loads that belong to
 * them. The functions in `pages` serve the steps, which call them before they act in a scene.
 * `simulateOpenScenes` works the other way round: it subscribes to the store and reacts to
 * whichever scene is on top. Nothing here waits for a load, so a caller that needs the loaded data
 * must let it arrive before reading the store.
 */
import { actions } from '../../../app/actions/actions';
import type { AppAction } from '../../../app/actions/actionTypes';
import { clearSearchedPlace } from '../../../app/actions/everyday';
import { WITHOUT_PROGRESS } from '../../../app/actions/requests/withoutProgress';
import { eventBodyOf, isText, partiesOf } from '../../../app/model/conversations';
import { reloadFilters } from '../../../app/model/lists';
import type { SceneParams } from '../../../app/model/navigation/params';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../../app/model/notifications';
import { DEFAULT_SEARCH_TYPE } from '../../../app/model/search/searchTypes';
import {
  getVisibleItems,
  isStatusMessage,
} from '../../../app/scenes/conversations/Conversation/visibleItems';
import { getDashboardLoads } from '../../../app/scenes/dashboard/Dashboard/loads';
import { getListState, lists } from '../../../app/selectors/lists';
import { selectors } from '../../../app/selectors/selectors';
import type { Person } from '../types';
import { open, reportUnsentPhoto, state, store, topScene } from './store';

const { api, app } = actions;

type Conversation = SceneParams['Conversation'];

/**
 * Both members of a pair get the same ids, and just `contactType` differs, because it names the
 * other person's side. For an owner it is 'sitter', for the sitter in the same pair 'owner'.
 */
export function conversationOf(me: Person, contact: Person): Conversation {
  const [owner, sitter] = me.side === 'owner' ? [me, contact] : [contact, me];
  return {
    contactType: contact.side,
    ownerId: owner.id,
    sitterId: sitter.id,
    profileId: sitter.profileId ?? '',
    listingId: owner.listingId ?? '',
  };
}

export function threadOf(conversation: Conversation) {
  const { side, contactId } = partiesOf(conversation);
  const read = side === 'owner' ? selectors.getOwnerConversation : selectors.getSitterConversation;
  return read(state(), contactId);
}

/**
 * A sitter is looked up by profile id throughout. For an owner, the home goes by `listingId`, but
 * applications and invitations go by `ownerId`.
 */
const loadsOfContact = ({ contactType, profileId = '', ownerId, listingId = '' }: Conversation) =>
  contactType === 'sitter'
    ? [
        api.search.loadProfile({ data: { id: profileId } }),
        api.owner.loadOwnerSitterApplications({ data: { id: profileId } }),
      ]
    : [
        api.search.loadListing({ data: { id: listingId } }),
        app.sitter.loadSitterOwnerApplications({ data: { id: ownerId } }),
        app.sitter.loadSitterOwnerInvitations({ data: { id: ownerId } }),
      ];

/** The paging state of the search results, as their scene reads it. */
export const resultPages = () =>
  getListState(
    state(),
    lists.listings(state(), DEFAULT_SEARCH_TYPE),
    api.search.loadListings({ data: { id: DEFAULT_SEARCH_TYPE } }),
    selectors.getSearchListings(state(), DEFAULT_SEARCH_TYPE),
  );

/** Loads the account, which includes the switches for e-mails and pushes. */
export const loadSwitches = () => api.account.load({ ...WITHOUT_PROGRESS, suppressError: true });

/** Functions that open the scenes in which several steps begin, and send the loads of those scenes. */
export const pages = {
  home() {
    store.dispatch(app.navigation.reset('Dashboard'));
    // The loads are worked out after the reset, from the state at that moment. WITHOUT_PROGRESS is
    // spread last, so it wins over fields of the same name in the load.
    for (const load of getDashboardLoads(state())) store.dispatch({ ...load, ...WITHOUT_PROGRESS });
  },

  /** The sitter's own search. It begins without a place or filters. */
  search() {
    // A search that is already on top is left alone, so a second call neither clears its place nor
    // loads it again.
    if (topScene()?.routeName === 'SitterSearchListings') return;
    store.dispatch(app.navigation.reset('SitterSearchListings'));
    const data = { id: 'listings', initialSearchType: 'listings', searchType: DEFAULT_SEARCH_TYPE };
    // Must come before the update below, which forces a reload: otherwise that reload could still
    // use the place of the previous search.
    store.dispatch(clearSearchedPlace('listings'));
    store.dispatch(
      app.search.updateSearchListingFiltersLocation({ forceReload: true, skipBackNavigation: true, data }),
    );
    store.dispatch(app.search.loadSavedSearchFilters({ forceReload: true, isInitialCall: true }));
  },

  inbox: () => open({ scene: 'Conversations' }, app.messages.markInboxStale(), app.messages.loadInbox()),
  notifications() {
    const filters = reloadFilters(selectors.getNotifications(state()), NOTIFICATIONS_PAGE_FILTERS);
    return open({ scene: 'Notifications' }, api.notifications.load({ filters, forceReload: true }));
  },

  conversation(me: Person, contact: Person) {
    const params = conversationOf(me, contact);
    const { side, contactId } = partiesOf(params);
    const data = { contactId, shadowUpdate: false };
    // The choice depends on what the store holds now: a thread with at least one message gets
    // `loadNewConversation`, an empty one `loadConversations`.
    const newest = threadOf(params).length
      ? app[side].loadNewConversation({ data })
      : api[side].loadConversations({ id: contactId, data });
    open({ scene: 'Conversation', params }, newest, ...loadsOfContact(params));
    return params;
  },

  /** An owner's open dates with their applicants. */
  sit(id: string, listingId: string) {
    const ofSit = { id, data: { assignmentId: id, listingId } };
    open(
      { scene: 'AssignmentConversation', params: { assignmentId: id, listingId } },
      api.owner.loadAssignment({ id, data: { id, listingId }, forceReload: true, shadowUpdate: true }),
      app.owner.loadAssignmentApplications(ofSit),
      app.owner.loadAssignmentInvitations(ofSit),
    );
  },

  /** A home as sitters see it. Returns whether the sitter's applications and invitations for it have loaded. */
  listing(id: string, ownerId: string) {
    const ofOwner = { data: { id: ownerId } };
    const loads = [
      api.search.loadListing({ shadowUpdate: true, data: { id } }),
      app.sitter.loadSitterOwnerApplications(ofOwner),
      app.sitter.loadSitterOwnerInvitations(ofOwner),
    ];
    open({ scene: 'SitterOwnerListing', params: { id } }, ...loads);
    // Skips the first load, that of the home itself, and asks about the other two. Progress is
    // read right after sending, so the answer tells what the store knows at this moment, and a
    // caller can try again later.
    return loads.slice(1).every((load) => selectors.app.getProgress(state(), load).hasSucceeded);
  },
};

/** Moves texts that couldn't be sent back into the message box. */
function restoreUnsentMessages(conversation: Conversation) {
  const { side, contactId } = partiesOf(conversation);
  const messages = selectors.app.getReturnedMessages(state(), side, contactId);
  // The dispatches below wake the subscriber in `simulateOpenScenes`, which calls this function
  // again. This return ends that cycle once no returned messages are left.
  if (!messages.length) return;
  const lines = messages.filter(isText).map(({ body }) => body);
  // Returned texts go above what is in the box already. With "a" and "b" returned and "c" in the
  // box, the draft becomes three lines: a, b, c. Empty texts and a missing draft leave no blank
  // line.
  const body = [...lines, selectors.app.getMessageDraft(state(), conversation)].filter(Boolean).join('\n');
  // Saved before the outbox is emptied, so that the text is in the store at each moment in
  // between.
  store.dispatch(app.messages.saveMessageDraft({ data: { ...conversation, body } }));
  store.dispatch(app.messages.removeFromOutbox({ data: { messages } }));
  // A photo can't go into a text box, so it is reported by its temporary id instead.
  for (const message of messages) if (!isText(message)) reportUnsentPhoto(message.tmpId);
}

/** The cards of a thread load the applications that they show. */
function loadsOfCards(conversation: Conversation): [string, AppAction<object>][] {
  const { side } = partiesOf(conversation);
  return getVisibleItems(threadOf(conversation)).items.flatMap((message) => {
    const { application, applications = [] } = eventBodyOf(message);
    // A status message is about one application, other messages may list several. Messages without
    // any fall out at the check for an id.
    return (isStatusMessage(message) ? [application] : applications).flatMap((named) => {
      if (!named?.id) return [];
      const { assignmentId = '', listingId = '' } = named;
      const id = String(named.id);
      const load =
        side === 'owner'
          ? app.owner.loadApplication({ data: { id, assignmentId, listingId } })
          : app.sitter.loadApplication({ data: { id } });
      // The key joins message and application: application 12 in message 7 is "7 12". If message 9
      // shows it too, "9 12" is a card of its own and loads it again.
      return [[`${message.id} ${id}`, load] as [string, AppAction<object>]];
    });
  });
}

/** Does what scenes do by themselves while they are on screen. */
export function simulateOpenScenes() {
  let page = { key: '', loaded: new Set<string>(), wasStale: false };
  let isPlanned = false;
  function updateTopScene() {
    // Cleared before anything is dispatched below, so that changes made by this very run plan
    // another one. Cleared at the end, those changes would go unnoticed.
    isPlanned = false;
    const top = topScene();
    // `wasStale` begins as true, so an inbox that is stale on arrival isn't loaded here, as
    // `pages.inbox` has already sent that load. Only a change from fresh to stale while the inbox
    // stays on top sends one.
    if (top?.key !== page.key) page = { key: top?.key ?? '', loaded: new Set(), wasStale: true };
    if (top?.routeName === 'Conversations') {
      const isStale = selectors.isInboxStale(state());
      if (isStale && !page.wasStale) store.dispatch(app.messages.loadInbox());
      page.wasStale = isStale;
    }
    if (top?.routeName !== 'Conversation') return;
    const conversation = top.params as unknown as Conversation;
    restoreUnsentMessages(conversation);
    for (const [card, load] of loadsOfCards(conversation)) {
      // Each card loads once per visit. Another key on top starts an empty set, so coming back
      // later loads the cards again.
      if (page.loaded.has(card)) continue;
      page.loaded.add(card);
      store.dispatch(load);
    }
  }
  store.subscribe(() => {
    // However many actions are dispatched in one go, a single update follows in a microtask. It
    // sees the final state, so a scene that was covered again within the same run is not handled.
    if (!isPlanned) queueMicrotask(updateTopScene);
    isPlanned = true;
  });
}

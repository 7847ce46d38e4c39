/*
 * Turns what the signed-in member can see into plain lists of strings, so that two moments or two
 * phones can be compared by value. `getReloadSteps` gives the steps that refresh the store first,
 * and `visibleState` then reads the lists through the app's selectors without sending anything.
 * `getPending` tells which requests are still running, and `getUnsent` hands out the drafts and
 * the outbox. All of them read the same store, so the result is as fresh as the last load that has
 * arrived.
 */
import { actions } from '../../../app/actions/actions';
import { APP_ACTIONS_PREFIX } from '../../../app/actions/generateAppAction';
import { eventBodyOf, isUnreadMessage } from '../../../app/model/conversations';
import { getActiveFlowRoot } from '../../../app/model/navigation/navigationState';
import type { Application, Assignment } from '../../../app/model/records/assignments';
import type { ConversationEntry, Message } from '../../../app/model/records/messages';
import { NEWEST_FIRST } from '../../../app/model/search/listingsQuery';
import { DEFAULT_SEARCH_TYPE } from '../../../app/model/search/searchTypes';
import { getVisibleItems } from '../../../app/scenes/conversations/Conversation/visibleItems';
import { selectors } from '../../../app/selectors/selectors';
import type { Person, VisibleState } from '../types';
import { conversationOf, loadSwitches, pages, resultPages, threadOf } from './pages';
import { contactsOf, dispatched, isActive, signedInMember, state, store } from './store';

const { api, app } = actions;

/** Steps that reload every list. Each must have loaded before the next one is called. */
export function getReloadSteps(): (() => void)[] {
  const me = signedInMember();
  if (!me) return [];
  // The actions are created when the list of steps is built, but dispatched when the step is
  // called. Steps that depend on the state of the moment, such as those for scenes, are therefore
  // written as functions of their own.
  const load =
    (...loads: { type: string }[]) =>
    () => {
      for (const each of loads) store.dispatch(each);
    };
  const ownThings = [
    load(app.scenes.accountAllMembershipPlans.load({ forceReload: true })),
    load(loadSwitches()),
    load(api[me.side].loadFavourites()),
  ];
  // Without contacts there are no conversations, applications or sits to open, so the member's own
  // things are enough.
  if (me.hasNoContacts) return ownThings;
  // A member whose plan ends while a web page is open stays on that page. Go home first, so that the app can switch flows.
  if (!isActive()) return [pages.home, ...ownThings];
  return [
    pages.home,
    () => pages.inbox(),
    load(api.messages.loadArchived()),
    ...contactsOf(me).map((contact) => () => void pages.conversation(me, contact)),
    ...(me.side === 'owner'
      ? [
          () => {
            // Reads the open dates when the step runs, not when the list is built, so dates that
            // earlier steps have loaded are included.
            for (const { id, listingId = '' } of selectors.getOwnerOpenAssignments(state()))
              pages.sit(id, listingId);
          },
        ]
      : [
          () => pages.listing(contactsOf(me)[0].listingId ?? '', contactsOf(me)[0].id),
          load(
            app.search.searchListings({
              forceReload: true,
              data: { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE, sort: NEWEST_FIRST },
            }),
          ),
        ]),
    load(app[me.side].loadPastAssignments()),
    ...ownThings,
    load(app.search.loadSavedSearchFilters({ forceReload: true, isInitialCall: true })),
    () => void pages.notifications(),
    load(app.messages.loadInbox()),
  ];
}

/**
 * Parts that are missing or false leave no gap. Sit 5 from 2030-04-09 to 2030-04-13 that is paused
 * and has no profile reads "5 2030-04-09 2030-04-13 paused".
 */
const sit = ({ id, startDate, endDate, isReviewing, isPrivate, profileId }: Assignment) =>
  [id, startDate, endDate, isReviewing && 'paused', isPrivate && 'private', profileId]
    .filter(Boolean)
    .join(' ');

/** Includes whether the welcome guide was requested or shared. */
const agreedSit = (one: Assignment) => {
  const { requested, publishedAt } = one.welcomeGuideStatus ?? {};
  return [sit(one), requested && 'guide wanted', publishedAt && 'guide shared'].filter(Boolean).join(' ');
};

/**
 * The order here is the order in the text, so equal applications give equal strings. `satisfies`
 * turns a name that isn't a field of Application into a type error.
 */
const FLAGS = [
  'isInvited',
  'isInvitationAcknowledged',
  'isShortlisted',
  'hasOwnerConfirmed',
  'hasSitterConfirmed',
  'hasAssignmentDatesChanged',
  'hasOwnerDeclined',
  'hasOwnerCancelled',
  'hasSitterDeclined',
  'hasSitterCancelled',
] as const satisfies (keyof Application)[];
/**
 * Application 12 for sit 5, invited and confirmed by the owner, reads "12 5 isInvited
 * hasOwnerConfirmed". A flag that is false and one that is missing both leave nothing, so they
 * compare as equal.
 */
const application = (one: Application) =>
  [one.id, one.assignmentId, ...FLAGS.filter((flag) => one[flag])].join(' ');

/** Leaves out the id, because a message that this phone has added to the thread itself has a local one. */
const message = ({ type, body }: Message) =>
  `${type} ${typeof body === 'string' ? body : JSON.stringify(eventBodyOf({ body } as Message).message ?? '')}`;
/**
 * Whether an entry is unread is part of the text, so a conversation read on one side of the
 * comparison and unread on the other shows up as a difference.
 */
const row = (entry: ConversationEntry) =>
  `${entry.contactId} ${entry.id}${isUnreadMessage(entry) ? ' unread' : ''}`;

/** An accepted invitation is in two lists of the store, which scenes show as one. */
const sorted = (lines: string[]) => [...new Set(lines)].sort();

/** A member whose plan has ended sees no lists, so only the flow is compared. */
export function visibleState(me: Person): VisibleState {
  const now = state();
  const flow = [getActiveFlowRoot(now.navigation).flowSceneName];
  if (!me.hasNoContacts && !isActive()) return { flow };
  const isOwner = me.side === 'owner';
  const [first] = contactsOf(me);
  const lists: VisibleState = {
    inbox: selectors.getInboxMessages(now).map(row),
    archive: selectors.getArchivedMessages(now).map(row),
  };
  // Each contact gets two lists of their own, keyed by name, so names must differ between contacts
  // or one would overwrite the other. The thread keeps its order, while applications are sorted
  // because their order doesn't count.
  for (const contact of contactsOf(me)) {
    lists[`thread with ${contact.name}`] = getVisibleItems(threadOf(conversationOf(me, contact))).items.map(
      message,
    );
    lists[`applications of ${contact.name}`] = sorted(
      (isOwner
        ? selectors.getOwnerSitterApplicationsInvitations(now, contact.profileId ?? '')
        : selectors.getSitterOwnerApplicationsInvitations(now, contact.id)
      ).map(application),
    );
  }
  if (isOwner) {
    lists['open dates'] = selectors.getOwnerOpenAssignments(now).map(sit);
    lists['sits to come'] = selectors.getOwnerUpcomingAssignments(now).map(agreedSit);
    lists.favourites = selectors.getOwnerFavourites(now).map(({ id }) => String(id));
  } else {
    // A home that isn't in the store with its dates gives an empty list here, not an error.
    const { openAssignments = [] } = selectors.getSearchListing(now, first.listingId ?? '');
    lists['dates of the home'] = openAssignments.map(sit as never);
    lists['sits to come'] = selectors.getSitterProfileUpcomingAssignments(now).map(agreedSit);
    const live = selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted(now);
    lists['own applications'] = sorted(live.map(application));
    lists.favourites = selectors.getSitterFavourites(now).map(({ id }) => String(id));
    // Leave out the owner's home: it is listed only while it has open dates.
    const homes = selectors.getSearchListings(now, DEFAULT_SEARCH_TYPE).map(({ id }) => String(id));
    // The key is left out altogether until the results are ready, so a half-loaded search doesn't
    // pass for a short one. The ids keep the order of the results, so a different order counts as
    // a difference.
    if (resultPages().loadState === 'ready') lists.results = homes.filter((id) => id !== first.listingId);
  }
  const past = isOwner
    ? selectors.getOwnerPastAssignments(now)
    : selectors.getSitterProfilePastAssignments(now);
  const { firstName, lastName, phone, hasAcceptedMarketingComms } = selectors.getAccountSettings(now);
  const { membershipPlanId, currencyCode, promoCode } = selectors.getAccountIncompleteMembershipPlan(now);
  // String keeps a missing value in its place as the text "undefined". Without a promo code, the
  // chosen plan still has three entries, and a value can't slip into its neighbour's position.
  return {
    ...lists,
    flow,
    'chosen plan': [membershipPlanId, currencyCode, promoCode?.code].map(String),
    prices: selectors.getPlans(now).map((plan) => `${plan.id} ${plan.price} ${plan.currencyCode}`),
    opinions: past.map(({ id, review, reviewRequest, feedback, feedbackRequest }) =>
      [id, review, feedback, reviewRequest?.id, feedbackRequest?.id]
        .flatMap((one) => (typeof one === 'object' ? [one.description, one.reply] : one))
        .join(' '),
    ),
    settings: [firstName, lastName, phone, hasAcceptedMarketingComms].map(String),
    pushes: Object.entries(selectors.getAccountPushNotificationSubscriptions(now)).map(String),
    'saved searches': selectors.getSavedSearchFilters(now).map(({ id, name }) => `${id} ${name}`),
    notifications: selectors.getNotifications(now).map(({ id }) => String(id)),
  };
}

/** The member's drafts and unsent messages. */
export function getUnsent() {
  // These are the store's own objects, not copies, so callers must not change them.
  const { outbox, messageDrafts, owner, sitter } = state().app;
  return { outbox, messageDrafts, owner, sitter };
}

type Entries = Readonly<Record<string, Readonly<Record<string, { status: string }>>>>;
/**
 * Flattens the two levels into one line per action with the wanted status: name "send" under key
 * "messages:7" gives "messages:7 send".
 */
const running = (entries: Entries, runningStatus: string) =>
  Object.entries(entries).flatMap(([key, actions]) =>
    Object.entries(actions).flatMap(([name, { status }]) =>
      status === runningStatus ? [`${key} ${name}`] : [],
    ),
  );

/** App actions without a task never get a DONE, so their status stays at REQUEST although nothing is pending. */
const hasTask = (name: string) =>
  dispatched.some(({ type }) => type === `${APP_ACTIONS_PREFIX}/${name}/$DONE$`);

/**
 * The two parts of the store use different words for a running action, REQUESTED and REQUEST. For
 * app actions, the pattern cuts from the first colon to the last space, so "messages:7 send"
 * becomes "messages/send", the form that `hasTask` needs to build the type of the DONE action.
 */
export const getPending = () => [
  ...running(state().api.status as Entries, 'REQUESTED'),
  ...running(state().app.status as Entries, 'REQUEST').filter((name) => hasTask(name.replace(/:.* /, '/'))),
];

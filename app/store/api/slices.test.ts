/*
 * Checks the reducer that combines the stored API data, from account, session and plans to
 * conversations, notifications and search results. `run` folds a sequence of actions over the
 * initial state, and the assertions look at the slice that the sequence should have changed. Many
 * tests send the same record twice with different fields, because a list often returns less than
 * the load of a single record and must not erase what is stored. Others repeat an action, to show
 * that pages, favourites and totals don't count anything twice.
 */
import type { UnknownAction } from 'redux';
import { actions, actionsSettings, settings } from '../../actions/actions';
import type { ApiActionSettings } from '../../actions/actionTypes';
import { checkReply } from '../../actions/requests/checkReply';
import { createApiReducer } from './root';

const reduce = createApiReducer(true);
/**
 * The undefined state makes the reducer build its initial state, from which every sequence starts.
 */
const run = (...dispatched: UnknownAction[]) => dispatched.reduce(reduce, reduce(undefined, { type: '' }));

test('reducers accept a SUCCESS that a workflow dispatches without data or request, and one with an empty reply', () => {
  const state = run();
  for (const resource of [
    settings.account,
    settings.messages,
    settings.owner,
    settings.search,
    settings.sitter,
  ]) {
    // Going through the settings themselves means that an action added to one of these resources
    // is covered without a change here.
    for (const row of Object.values<ApiActionSettings>(resource)) {
      const { SUCCESS: type } = row;
      expect(() => reduce(state, { type })).not.toThrow();
      // These ids cover the different names under which reducers look up the record that a request
      // was about.
      const requestData = { id: '1', contactId: '2', listingId: '3', assignmentId: '4' };
      expect(() => reduce(state, { type, requestData })).not.toThrow();
      // The empty body passes through `checkReply` first, as this decides what a reducer would get
      // to see. If it returns no response, there is no reply to reduce and the case is skipped.
      const { response } = checkReply({ response: { data: '', status: 204 } }, row);
      if (response) expect(() => reduce(state, { type, requestData, data: response.data })).not.toThrow();
    }
  }
});

describe('account', () => {
  const { load, loadMembership, loadCard } = settings.account;
  const paid = { membershipType: 'combined', expiryDate: '2030-01-01' };

  test('a whole account replaces its parts, and a single part is merged into the stored one', () => {
    // The two memberships merge to a plan with the tier `premium`. The whole account then replaces
    // that plan, but it has no card, so the stored card stays.
    const { account } = run(
      { type: loadCard.SUCCESS, data: { expiryYear: 2030 } },
      { type: loadMembership.SUCCESS, data: { ...paid, tier: 'basic' } },
      { type: loadMembership.SUCCESS, data: { tier: 'premium' } },
      { type: load.SUCCESS, data: { id: 7, details: { joinDate: 'x' }, membershipPlan: paid } },
    );
    expect(account).toMatchObject({
      card: { expiryYear: 2030 },
      details: { id: 7, joinDate: 'x' },
      incompleteMembershipPlan: {},
    });
    // `toEqual` is needed here, because `toMatchObject` would accept a `tier` left over from the
    // earlier plan.
    expect(account.membershipPlan).toEqual(paid);
  });

  test('a plan without an expiry date is also stored as the incomplete plan', () => {
    const plan = { membershipType: 'homeowner' };
    // The first plan has no expiry date and is stored in both places. The paid one then completes
    // `membershipPlan` but leaves the incomplete plan as it was.
    const { account } = run(
      { type: loadMembership.SUCCESS, data: plan },
      { type: loadMembership.SUCCESS, data: paid },
    );
    expect(account).toMatchObject({ membershipPlan: paid, incompleteMembershipPlan: plan });
    // An account without any plan isn't an account with an incomplete one.
    expect(run({ type: load.SUCCESS, data: { id: 7 } }).account.incompleteMembershipPlan).toEqual({});
  });
});

test('a session ends with the ERROR of its validation, not with a failed request', () => {
  const { create, validate } = settings.session;
  const signIn = { type: create.SUCCESS, data: { token: 'a' } };
  expect(run(signIn, { type: create.FAILURE }).session.token).toBe('a');
  // A validation that returns no token confirms the current one.
  expect(run(signIn, { type: validate.SUCCESS, data: {} }).session.token).toBe('a');
  // This validation was sent with an earlier token, and its reply arrives after a new sign-in.
  // Storing `b` would overwrite the token of the newer session.
  const late = { type: validate.SUCCESS, data: { token: 'b' }, requestData: { token: 'before a' } };
  expect(run(signIn, late).session.token).toBe('a');
  expect(run(signIn, { type: validate.FAILURE, statusCode: 502 }).session.token).toBe('a');
  // The ERROR of the API request alone keeps the token. Of the cases here, just the ERROR of the
  // app's own `validateSession` ends the session.
  expect(run(signIn, { type: validate.ERROR }).session.token).toBe('a');
  expect(run(signIn, { type: actionsSettings.app.validateSession.ERROR }).session.token).toBe('');
});

test('plans take the fields of their promotion except its id, and keep the price of switching after a reload', () => {
  const load = {
    type: settings.plans.load.SUCCESS,
    data: [{ id: 1, price: 9, promoCode: { id: 77, price: 5 } }, { id: 2 }],
  };
  const details = {
    type: settings.plans.loadSwitchDetails.SUCCESS,
    data: [{ id: 1, price: 3, membershipStateClass: 'upgrade' }, { id: 8 }],
  };
  // For plan 1 the promotion's price of 5 replaces 9, but its id 77 doesn't replace 1. The price
  // of 3 from the switch details is stored as `switchPrice` and survives the second load, while
  // `membershipStateClass` is null after it. Plan 8 occurs only in the details, so it isn't added.
  expect(run(load, details, load).plans).toEqual([
    { id: 1, price: 5, promoCode: { id: 77, price: 5 }, switchPrice: 3, membershipStateClass: null },
    { id: 2, switchPrice: null, membershipStateClass: null },
  ]);
});

describe('conversations', () => {
  // `membershipType` is the side on which the member takes part in the conversation. One contact
  // can therefore have two entries, as `x` has below.
  const entry = (id: string, membershipType: string, contactId: string) => ({
    id,
    membershipType,
    contact: { id: contactId },
    senderId: contactId,
    sentBy: 'contact',
  });
  const inbox = [entry('1', 'sitter', 'x'), entry('2', 'owner', 'x'), entry('3', 'sitter', 'y')];
  const load = (results: object[], requestData = {}) => ({
    type: settings.messages.load.SUCCESS,
    data: { results, count: 9 },
    requestData,
  });

  test('a first page replaces the list, and the next one continues it without duplicates', () => {
    // Entry 1 comes back on the second page. It keeps its first position, and only 4 is appended.
    const next = load([entry('4', 'owner', 'z'), inbox[0]], { startingAfter: '3' });
    const { results, count } = run(load(inbox), next).messages.inbox;
    expect([results, count]).toEqual([['1', '2', '3', '4'], 9]);
    expect(run(load(inbox), load([inbox[2]])).messages.inbox.results).toEqual(['3']);
  });

  test('archiving removes a conversation at once, but not the one with the same contact on the other side', () => {
    const archive = (requestData: object) => ({
      type: settings.owner.batchArchiveConversations.SUCCESS,
      requestData,
    });
    // The owner's side archives contact `x`, so entry 2 goes. Entry 1 has the same contact but
    // belongs to the sitter's side.
    expect(run(load(inbox), archive({ contactIds: ['x'] })).messages.inbox.results).toEqual(['1', '3']);
    // A request may name a contact in `contactId` beside the list. `x` must be archived although
    // `contactIds` has only `z`, which matches no entry.
    const both = archive({ contactId: 'x', contactIds: ['z'] });
    expect(run(load(inbox), both).messages.inbox.results).toEqual(['1', '3']);
  });

  test('reading a conversation marks only the entry of its own side as read', () => {
    const read = actions.app.sitter.markConversationAsRead({ data: { ownerId: 'x' } });
    const { data } = run(load(inbox), read).messages.inbox;
    // The entries were loaded without `isRead`, so undefined means that entry 2 wasn't touched.
    expect([data['1'].isRead, data['2'].isRead]).toEqual([true, undefined]);
  });

  test('a message that was read stays so if a later reply lists it as unread, but a new one is unread', () => {
    const read = actions.app.sitter.markConversationAsRead({ data: { ownerId: 'x' } });
    // Both replies say unread for the same contact and side. Under the known id 1 the local mark
    // wins, but id 5 is a new message, so the reply counts.
    const isReadAfterReplyWith = (id: string) => {
      const reply = load([{ ...entry(id, 'sitter', 'x'), isRead: false }]);
      return run(load(inbox), read, reply).messages.inbox.data[id].isRead;
    };
    expect(['1', '5'].map(isReadAfterReplyWith)).toEqual([true, false]);
  });
});

test('an acknowledged notification is removed, and a first page keeps the records of earlier ones', () => {
  const load = (...ids: string[]) => ({
    type: settings.notifications.load.SUCCESS,
    data: { results: ids.map((id) => ({ id })), count: ids.length, hasMore: false },
  });
  const acknowledge = { type: settings.notifications.acknowledgeNotification.SUCCESS, data: { id: '2' } };
  // Both loads are first pages, so the list becomes 2, 3 and loses 2 on acknowledgement. The count
  // stays at the 2 of the last reply, and the record of 1 remains although its id has left the
  // list.
  expect(run(load('1', '2'), load('2', '3'), acknowledge).notifications).toMatchObject({
    results: ['3'],
    data: { 1: { id: '1' }, 3: { id: '3' } },
    acknowledged: ['2'],
    count: 2,
    hasMore: false,
  });
});

describe('search results', () => {
  const { search, owner } = settings;
  // The request data is spread last, so a test can replace the search type `beach`, under which
  // the results are stored.
  const found = (ids: string[], requestData: object = {}) => ({
    type: search.loadListings.SUCCESS,
    data: { results: ids.map((id) => ({ id, title: `Home ${id}` })), total: 5 },
    requestData: { searchType: 'beach', ...requestData },
  });

  test('pages continue the list without duplicates, and a new search keeps all records', () => {
    // The pages overlap in 2, which must appear once: 1, 2 and then 2, 3 give 1, 2, 3.
    const pages = [found(['1', '2']), found(['2', '3'], { startingAfter: '2' })];
    expect(run(...pages).search.listings.beach).toMatchObject({ results: ['1', '2', '3'], total: 5 });
    const again = run(...pages, found(['4'])).search;
    expect(again.listings.beach.results).toEqual(['4']);
    // The new search replaces the ids of `beach`, but the records are shared by all searches and
    // accumulate.
    expect(Object.keys(again.listing)).toEqual(['1', '2', '3', '4']);
  });

  test('a search with `facetsOnly` stores no records', () => {
    const { listing, listings } = run(found(['1'], { searchType: 'a', facetsOnly: true })).search;
    // The ids are still listed, so a reader of this list can't count on a record for each of them.
    expect([listing, listings.a.results]).toEqual([{}, ['1']]);
  });

  test('a search result removes no fields from a stored profile', () => {
    const { profile } = run(
      { type: search.loadProfile.SUCCESS, data: { id: '1', introduction: 'Hi', location: { name: 'Bath' } } },
      {
        type: search.loadProfiles.SUCCESS,
        data: { results: [{ id: '1', reviewsCount: 3 }, { id: '1', reviewsCount: 9 }, { id: '2' }] },
        requestData: { searchType: 'default' },
      },
    ).search;
    // The reply contains profile 1 twice, and the first occurrence decides: the count is 3, not 9.
    // The fields that the reply lacks come from the earlier load.
    expect(profile['1']).toMatchObject({ introduction: 'Hi', location: { name: 'Bath' }, reviewsCount: 3 });
    expect(profile['2'].id).toBe('2');
  });

  test('the load of a profile adds its partner and police check to a search result without them', () => {
    const { profile } = run(
      { type: search.loadProfiles.SUCCESS, data: { results: [{ id: '1' }] } },
      { type: search.loadProfile.SUCCESS, data: { id: '1', partnerFirstName: 'ben', policy: 'certified' } },
    ).search;
    // Both objects are built from flat fields of the reply: the partner from `partnerFirstName`,
    // with a capital letter, and the police check from `policy`.
    expect(profile['1']).toMatchObject({ partner: { firstName: 'Ben' }, policeCheck: { type: 'certified' } });
  });

  test('a list of favourites removes no past sits from a stored profile, but its own load does', () => {
    const whole = { type: search.loadProfile.SUCCESS, data: { id: '1', assignments: [{ id: '8' }] } };
    const favourites = { type: search.loadProfilesFavourites.SUCCESS, data: { results: [{ id: '1' }] } };
    const pastSits = (...loads: UnknownAction[]) => run(...loads).search.profile['1'].pastAssignments;
    expect(pastSits(whole, favourites)).toMatchObject([{ id: '8' }]);
    // A missing `assignments` field says nothing about past sits, but an empty list in the
    // profile's own load says that there are none.
    expect(pastSits(whole, { ...whole, data: { id: '1', assignments: [] } })).toEqual([]);
  });

  test.each([
    ['search', search.loadListings.SUCCESS],
    ['list of favourites', search.loadListingsFavourites.SUCCESS],
  ])(
    'a %s removes neither past sits, numbers of applicants nor details of the pets from a stored listing',
    (_list, type) => {
      // The years 2020 and 2999 keep one sit in the past and the other in the future, whenever the
      // test runs.
      const [past, open] = [
        { id: '8', startDate: '2020-01-01', endDate: '2020-01-09', isConfirmed: true },
        { id: '9', startDate: '2999-01-01', endDate: '2999-01-09' },
      ];
      const pet = { id: '3', animal: { name: 'dog' } };
      const whole = {
        id: '1',
        assignments: [past, { ...open, numberOfApplicants: 3 }],
        pets: [{ ...pet, name: 'Bruno', photos: [{ id: '4' }] }],
      };
      // The second reply has no past sit, no number of applicants, and a pet without name or
      // photos, so these must come from the first. Its own photo 5 comes before the pet's photo 4.
      // Pet 3 is in both replies but counts as one dog.
      const { listing } = run(
        { type: search.loadListing.SUCCESS, data: whole },
        { type, data: { results: [{ id: '1', assignments: [open], photos: [{ id: '5' }], pets: [pet] }] } },
      ).search;
      expect(listing['1']).toMatchObject({
        pastAssignments: [{ id: '8' }],
        openAssignments: [{ id: '9', applicationsCount: 3 }],
        pets: [{ name: 'Bruno' }],
        animals: [{ slug: 'dog', count: 1 }],
        photos: [{ id: '5' }, { id: '4' }],
      });
    },
  );

  test('saved searches get their places, and are added and removed one by one', () => {
    const placed = { id: '9999', place: { name: 'Bath' } };
    // The list starts with 9999 and 10000. The update gives 9999 its place, the creation appends
    // 10001, and the deletion, which names its id only in the request, removes 10000.
    const { savedSearchFilters } = run(
      { type: search.loadListingsSavedSearch.SUCCESS, data: { results: [{ id: '9999' }, { id: '10000' }] } },
      actions.app.search.updateListingsSavedSearch({ data: { results: [placed, { id: '10000' }] } }),
      { type: search.createListingsSavedSearch.SUCCESS, data: { id: '10001' } },
      { type: search.deleteListingsSavedSearch.SUCCESS, requestData: { id: '10000' } },
    ).search;
    expect(savedSearchFilters).toEqual([placed, { id: '10001' }]);
  });

  test('the list of favourites and its total change as soon as one is added or removed', () => {
    const add = { type: owner.createFavourite.SUCCESS, requestData: { id: '2' } };
    const listed = {
      type: search.loadProfilesFavourites.SUCCESS,
      data: { results: [{ id: '1' }], total: 1 },
    };
    const remove = { type: owner.removeFavourite.SUCCESS, requestData: { id: '1' } };
    const changedBy = (...changes: UnknownAction[]) => run(listed, ...changes).search.favourites.profiles;
    // Adding 2 twice raises the total from 1 to 2 just once. In the next line, removing 1 twice
    // lowers it from 2 to 1 just once.
    expect(changedBy(add, add)).toMatchObject({ results: ['1', '2'], total: 2 });
    expect(changedBy(add, remove, remove)).toMatchObject({ results: ['2'], total: 1 });
    // The list also adds its ids to those of the owner's favourites, in case the load of all ids has failed.
    expect(run(listed).owner.favourites.results).toEqual(['1']);
  });
});

import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { settings } from '../actions/actions';
import type { RootState } from '../store/types';
import { outcome, reduceActions, stateAfter, success } from '../testing/stateAfter';
import { selectors } from './selectors';

const { messages, notifications, owner, plans, search, sitter } = settings;

/** All records here have this id, so that the same arguments work for all selectors. */
const id = '1';
const about = { id, assignmentId: id, listingId: id, contactId: id, searchType: id };
const parties = { profile: { id, user: { id } }, listing: { id, user: { id } } };
const lastMessage = { id, sentBy: 'contact', senderId: id };
const sit = { id, startDate: '2099-01-01', review: { tidy: 5 }, lastMessage, ...parties };
const application = { id, listingId: id, assignment: sit, lastMessage, ...parties };
const profile = { id, assignments: [sit], references: [{ reference: 'Kind' }] };
const listing = { id, assignments: [{ ...sit, endDate: '2020-01-01' }] };
const pages = (record: object, ...requests: Parameters<typeof success>[0][]) =>
  requests.map((request) => success(request, { results: [record] }, about));

const loaded = stateAfter(
  success(owner.loadListings, [listing]),
  success(sitter.loadProfile, profile),
  ...[owner, sitter].flatMap((side) => [
    success(side.loadConfirmedAssignments, { current: [sit], upcoming: [sit], past: [sit] }),
    success(side.loadFavourites, [id]),
    ...pages(sit, side.loadUpcomingAssignments, side.loadPastAssignments),
    ...pages(lastMessage, side.loadConversations),
  ]),
  ...pages(sit, owner.loadOpenAssignments, owner.loadListingOpenAssignments),
  ...pages(application, owner.loadOpenAssignmentApplications, owner.loadOwnerSitterApplications),
  ...pages(application, sitter.loadApplications, sitter.loadInvitations, sitter.loadSitterOwnerApplications),
  ...pages(listing, search.loadListings, search.loadListingsFavourites),
  ...pages(profile, search.loadProfiles, search.loadProfilesFavourites),
  ...pages(lastMessage, messages.load, messages.loadArchived, notifications.load),
);

const { app, assignmentsDateSortHelper: _sort, ...root } = selectors;
// `getState` returns the state itself. The others need other arguments, and are tested in `app/progress.test.ts`.
const {
  getState: _state,
  requestsStatus: _requests,
  requestsRunningStatus: _runningRequests,
  actionsStatus: _actions,
  actionsRunningStatus: _runningActions,
  ...ofApp
} = app;
const all = [...Object.entries(root), ...Object.entries(ofApp)] as [
  string,
  (state: RootState, ...args: unknown[]) => unknown,
][];

test.each([
  ['nothing', stateAfter()],
  ['much', loaded],
])(
  'with %s in the store, every selector returns the same object after an unrelated action',
  (_case, state) => {
    const later = reduceActions(state, outcome(search.loadPlaces, 'REQUESTED'));
    expect(later).not.toBe(state);
    const unstable = all.filter(([name, select]) => {
      const args = /ByIds$/.test(name) ? [[id]] : /Listing.*Sitter/.test(name) ? [id, id] : [id];
      return select(later, ...args) !== select(state, ...args);
    });
    expect(unstable.map(([name]) => name)).toEqual([]);
  },
);

test("shared results can't be changed by their callers", () => {
  const { getOwnerAssignment, getOwnerListings } = selectors;
  for (const state of [stateAfter(), loaded]) {
    expect(() => getOwnerListings(state).push({ id: '2' })).toThrow(TypeError);
  }
  expect(() => Object.assign(getOwnerAssignment(loaded, '2'), { id: '2' })).toThrow(TypeError);
});

test('selectors return an empty object or null if there is no data', () => {
  const state = stateAfter();
  const read = (...names: string[]) =>
    names.map((wanted) => all.find(([name]) => name === wanted)?.[1](state, id));
  expect(read('getOwnerAssignment', 'getOwnerApplication', 'getSitterApplication')).toEqual([{}, {}, {}]);
  expect(read('getSitterAssignment', 'getAssignmentForEditing', 'getOwnerWelcomeGuide', 'getStatus')).toEqual(
    [null, null, null, null],
  );
  expect(Object.values(app.getSitterApplicationForEditing(state, id))).toEqual(Array(17).fill(undefined));
});

test.each(['__proto__', 'constructor'])(
  'an id such as %s, which may come from a link, finds no inherited property',
  (outside) => {
    const found = all.filter(([, select]) => {
      const [unknown, read] = ['2', outside].map((value) => JSON.stringify(select(loaded, value, value)));
      return read !== unknown?.replaceAll('"2"', `"${outside}"`);
    });
    expect(found.map(([name]) => name)).toEqual([]);
  },
);

test('a copy for editing has only the fields that can be edited', () => {
  expect(Object.keys(app.getAssignmentForEditing(loaded, id) ?? {}).join()).toBe(
    'id,startDate,endDate,profileId,listingId,isReviewing,isPrivate,isApproximateDates',
  );
  const copy = app.getOwnerApplicationForEditing(loaded, id);
  expect(copy).toMatchObject({ id, sitterId: id, assignmentId: id });
  expect(copy).not.toHaveProperty('lastMessage');
});

test('the pets of a home and their photos come from their own load if the home lacks them', () => {
  const pets = [{ id: '2', photos: [{ id: 'pet' }] }];
  const state = stateAfter(
    success(owner.loadListings, [{ id, photos: [{ id: 'home' }] }]),
    success(owner.loadListingPets, pets, { listingId: id }),
  );
  expect(selectors.app.getOwnerPetsCount(state)).toBe(1);
  expect(selectors.getOwnerListingPhotos(state, id)).toEqual([{ id: 'home' }, { id: 'pet' }]);
});

test('a plan is found by type and length, which is a year by default', () => {
  const offered = [1, 12, 12].map((months, index) => ({
    id: index + 1,
    membershipType: 'homeowner',
    months,
  }));
  const state = stateAfter(success(plans.load, offered));
  expect(app.getMembershipPlanId(state, 'homeowner')).toBe(2);
  expect(app.getMembershipPlanId(state, 'homeowner', 1)).toBe(1);
  expect([app.getMembershipPlanId(state, 'combined'), root.getPlan(state, 'combined')]).toEqual([null, {}]);
});

test.each(['api', 'app'])('no two selectors in %s have the same name', (folder) => {
  const path = join(__dirname, folder);
  const files = readdirSync(path).filter((name) => !name.includes('.test.'));
  const names = files.flatMap((name) => Object.keys(require(join(path, name))));
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});

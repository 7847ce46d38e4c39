/*
 * Checks how applications and invitations between one owner and one sitter are sorted into
 * categories, seen from both sides. Replies of the server are run through the reducers with
 * `stateAfter` and `reduceActions`, and the selectors then read the resulting state. Because
 * categories depend on the current day, the tests run on a fake clock, and all fixture dates are
 * chosen relative to it.
 */
import { settings } from '../../actions/actions';
import type { Application } from '../../model/records/assignments';
import { outcome, reduceActions, stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { owner, sitter } = settings;
const { getOwnerSitterApplicationsByCategories, getSitterOwnerApplicationsByCategories } = selectors.app;

beforeEach(() => {
  // Months count from 0, so this is 10 May 2024, 09:00 local time. It is set anew before each
  // test, because one of them moves the clock.
  jest.useFakeTimers({ now: new Date(2024, 4, 10, 9) });
});
afterAll(() => {
  jest.useRealTimers();
});

/**
 * The dates go into the nested sit, while the other flags stay on the application. `assignment` is
 * spread last, so `deleted` adds its flag without losing the id or dates. The sit's id follows
 * from the application's, so `application('1')` belongs to `a1` unless `sit` says otherwise.
 */
const application = (
  id: string,
  { startDate = '2024-05-11', endDate = '2024-05-20', assignment, ...flags }: Partial<Application> = {},
  sit = `a${id}`,
) => ({ id, ...flags, assignment: { id: sit, startDate, endDate, ...assignment } });
/**
 * Stores the records under owner `o1`, as seen by the sitter. `forOwner` stores them under sitter
 * `p1`, as seen by the owner.
 */
const forSitter = (...results: object[]) =>
  success(sitter.loadSitterOwnerApplications, { results }, { id: 'o1' });
const forOwner = (...results: object[]) =>
  success(owner.loadOwnerSitterApplications, { results }, { id: 'p1' });

/** The names of the lists that contain a record, except `allApplications`. */
const listsOf = (categories: object) =>
  Object.entries(categories)
    .filter(([name, list]) => name !== 'allApplications' && Array.isArray(list) && list[0]?.id)
    .map(([name]) => name)
    .sort();

/**
 * Ended on the day before the fake clock's day.
 */
const past = { startDate: '2024-05-01', endDate: '2024-05-09' };
/**
 * Only the start is given, so the end remains the default, 20 May.
 */
const today = { startDate: '2024-05-10' };
/**
 * Ends on the clock's own day, where the two sides differ: the owner already counts the sit as
 * past, the sitter still as upcoming.
 */
const lastDay = { startDate: '2024-05-01', endDate: '2024-05-10' };
const invited = { isInvited: true };
const deleted = { assignment: { isDeleted: true } } as Partial<Application>;
const chosen = { hasOwnerConfirmed: true };
const agreed = { hasOwnerConfirmed: true, hasSitterConfirmed: true, isConfirmed: true };
/**
 * A missing `isConfirmed` still counts as agreed; only an explicit false marks a sit as called
 * off.
 */
const withoutFlag = { ...agreed, isConfirmed: undefined };
/** The server has kept both confirmations. */
const calledOff = { ...agreed, isConfirmed: false };
/**
 * Two lists that only the sitter's side is expected to have. An application whose dates end today
 * or earlier stays in the first but drops out of the second.
 */
const live = ['activeApplications', 'unexpiredActiveApplications'];

// Each row gives a name, the application's fields, the sitter's lists and the owner's lists. The
// sitter's side is stricter about the start: an invitation or a choice for a sit that starts today
// is no longer open there, but still is for the owner.
test.each<[string, Partial<Application>, string[], string[]]>([
  ['an application', {}, ['applications', ...live], ['applications']],
  ['an application for past dates', past, ['activeApplications'], []],
  ['an application for deleted dates', deleted, [], []],
  [
    'an acknowledged invitation',
    { ...invited, isInvitationAcknowledged: true },
    ['applications', ...live],
    ['applications'],
  ],
  ['an invitation', invited, ['invitations', ...live], ['invitations']],
  ['an invitation for today', { ...invited, ...today }, live, ['invitations']],
  [
    'an invitation whose dates changed',
    { ...invited, hasAssignmentDatesChanged: true },
    ['invitations', ...live],
    ['dateChangeConfirmations', 'invitations'],
  ],
  [
    'a chosen sitter',
    chosen,
    ['awaitingConfirmationApplications', ...live],
    ['awaitingConfirmationApplications'],
  ],
  [
    'a chosen sitter for a sit that starts today',
    { ...chosen, ...today },
    live,
    ['awaitingConfirmationApplications'],
  ],
  [
    'changed dates',
    { ...chosen, hasAssignmentDatesChanged: true },
    ['dateChangeConfirmations', ...live],
    ['dateChangeConfirmations'],
  ],
  ['an agreed sit', agreed, ['upcomingApplications', ...live], ['upcomingApplications']],
  [
    'an agreed sit on its last day',
    { ...agreed, ...lastDay },
    ['activeApplications', 'upcomingApplications'],
    ['pastApplications'],
  ],
  [
    'an agreed sit that is over',
    { ...agreed, ...past },
    ['activeApplications', 'pastApplications'],
    ['pastApplications'],
  ],
  [
    'an agreed sit that was cancelled',
    { ...agreed, hasOwnerCancelled: true },
    ['upcomingApplications'],
    ['upcomingApplications'],
  ],
  ['an agreed sit that was deleted', { ...agreed, ...deleted }, [], []],
  [
    'an agreed sit without `isConfirmed`',
    withoutFlag,
    ['upcomingApplications', ...live],
    ['upcomingApplications'],
  ],
  ['a called-off sit', calledOff, ['applications', ...live], ['applications']],
  [
    'a called-off sit whose sitter is still confirmed',
    { ...calledOff, hasOwnerConfirmed: false },
    ['applications', ...live],
    ['applications'],
  ],
  [
    'a called-off sit whose dates changed',
    { ...calledOff, hasAssignmentDatesChanged: true },
    ['dateChangeConfirmations', ...live],
    ['dateChangeConfirmations'],
  ],
  ['a called-off sit whose application was cancelled', { ...calledOff, hasSitterCancelled: true }, [], []],
  ['a called-off sit for past dates', { ...calledOff, ...past }, ['activeApplications'], []],
  ['a declined application', { hasOwnerDeclined: true }, ['declinedApplications'], []],
  ['a declined invitation', { ...invited, hasSitterDeclined: true }, ['declinedInvitations'], []],
])('%s', (_case, fields, sitterLists, ownerLists) => {
  // The same record is loaded on both sides, so any difference between the two results comes from
  // the rules of each side.
  const state = stateAfter(forSitter(application('1', fields)), forOwner(application('1', fields)));
  // `listsOf` looks for records with an `id`, so lists of plain ids, such as
  // `assignmentApplications`, don't show up here.
  expect(listsOf(getSitterOwnerApplicationsByCategories(state, 'o1'))).toEqual([...sitterLists].sort());
  // Only the sitter's expected lists are sorted here, so the owner's column in the table must
  // already be in alphabetical order.
  expect(listsOf(getOwnerSitterApplicationsByCategories(state, 'p1'))).toEqual(ownerLists);
});

test('stored applications are shown even if a load has failed, and one in both lists counts once', () => {
  const loaded = stateAfter(forSitter(application('1'), application('2', chosen)));
  // Application 1 is also among the loaded applications, which makes it the duplicate.
  const results = [application('3', invited), application('1')];
  const complete = reduceActions(
    loaded,
    success(sitter.loadSitterOwnerInvitations, { results }, { id: 'o1' }),
  );
  // Application 1 appears once, ahead of 2 and 3. `a2` is missing from `assignmentApplications`,
  // because its sitter has been chosen and has yet to agree.
  expect(getSitterOwnerApplicationsByCategories(complete, 'o1')).toMatchObject({
    allApplications: [{ id: '1' }, { id: '2' }, { id: '3' }],
    assignmentApplications: ['a1'],
    assignmentInvitations: ['a3'],
    hasNotifications: true,
  });
  // Three cases: the invitations were never requested, their load failed, and the applications
  // failed to load again after both lists had been stored.
  for (const state of [
    loaded,
    reduceActions(loaded, outcome(sitter.loadSitterOwnerInvitations, 'FAILURE', { id: 'o1' })),
    reduceActions(complete, outcome(sitter.loadSitterOwnerApplications, 'ERROR', { id: 'o1' })),
  ])
    expect(getSitterOwnerApplicationsByCategories(state, 'o1').hasNotifications).toBe(true);
  const failed = outcome(owner.loadOwnerSitterApplications, 'ERROR', { id: 'p1' });
  const ofOwner = stateAfter(forOwner(application('1')), failed);
  expect(getOwnerSitterApplicationsByCategories(ofOwner, 'p1').hasNotifications).toBe(true);
  // Another owner, for whom nothing is stored, must not see the records of `o1`.
  expect(getSitterOwnerApplicationsByCategories(complete, 'o2')).toMatchObject({
    allApplications: [],
    hasNotifications: false,
  });
});

// The state stays the same throughout, so only the clock can change the result. `toBe` compares by
// reference, which shows that a later call on the same day doesn't build a new object.
test('categories are the same object all day, and change on the next day', () => {
  const state = stateAfter(
    forSitter(application('1', { ...agreed, ...lastDay })),
    forOwner(application('1', agreed)),
  );
  const first = getSitterOwnerApplicationsByCategories(state, 'o1');
  const firstOfOwner = getOwnerSitterApplicationsByCategories(state, 'p1');
  jest.setSystemTime(new Date(2024, 4, 10, 23, 59));
  expect(getSitterOwnerApplicationsByCategories(state, 'o1')).toBe(first);
  expect(getOwnerSitterApplicationsByCategories(state, 'p1')).toBe(firstOfOwner);
  // Midnight after the sit's last day, so the sitter now counts it as past too.
  jest.setSystemTime(new Date(2024, 4, 11));
  expect(getSitterOwnerApplicationsByCategories(state, 'o1')).toMatchObject({ hasPastApplications: true });
});

test("the listing's open sits say whether the sitter has applied or was invited", () => {
  const sit = (id: string, startDate: string) => ({ id, startDate });
  // Sit `a1` has both an invitation, application 4, and an application, 1. `a2` has only an
  // invitation, and `a3` has neither.
  const state = stateAfter(
    success(owner.loadListings, [{ id: 'l1' }]),
    success(
      owner.loadListingOpenAssignments,
      { results: [sit('a1', '2024-06-01'), sit('a2', '2024-08-01'), sit('a3', '2024-07-01')] },
      { listingId: 'l1' },
    ),
    forOwner(
      application('4', { ...invited, startDate: '2024-06-01' }, 'a1'),
      application('1', { startDate: '2024-06-01' }),
      application('2', { ...invited, startDate: '2024-08-01' }),
    ),
  );
  // For `a1` the application takes precedence, although the invitation comes first in the reply.
  // The order is by start date, latest first, and not the order of the reply.
  expect(selectors.app.getOwnerListingAvailableSitterOpenAssignments(state, 'l1', 'p1')).toMatchObject([
    { id: 'a2', applicationType: 'invitation' },
    { id: 'a1', applicationType: 'application' },
  ]);
  // Only the sit for which this sitter has neither applied nor been invited is left.
  expect(selectors.app.getOwnerListingOpenAssignmentsForSitter(state, 'l1', 'p1')).toMatchObject([
    { id: 'a3' },
  ]);
});

/*
 * Makes requests of a signed-in client fail and checks what follows: no error message for loads
 * sent without progress, and another try for loads whose reply was lost. Each test builds its own
 * pair, signs in and only then sets up the failure, because the sign-in has to get through. The
 * retries are judged by `isWorthRetrying`, which turns true once a reply is lost and false once a
 * later try succeeds.
 */
import { actions } from '../../../actions/actions';
import { type Load, mountedLoads } from '../../../actions/mountedLoads';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { marketplaceForTests } from '../../../testing/marketplace';

const { owner, sitter, search, scenes } = actions.app;
const { createOwnerAndSitter, control } = marketplaceForTests();

test('a load that a task sends without showing progress fails without an error message', async () => {
  const pair = createOwnerAndSitter();
  const client = await pair.signIn('owner');
  const sitIds = { assignmentId: pair.sit.id, listingId: pair.home.id };
  const searchPayload = { data: { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE } };
  const loads = [
    owner.loadListing({ data: { id: pair.home.id } }),
    owner.loadApplication({ data: { id: '1', ...sitIds } }),
    owner.loadAssignmentApplications({ id: pair.sit.id, data: sitIds }),
    owner.loadNewConversation({ data: { contactId: pair.sitter.id } }),
    owner.loadPastAssignments(),
    sitter.loadApplication({ data: { id: '1' } }),
    sitter.loadApplicationsWithMessages(),
    sitter.loadConfirmedAssignments(),
    sitter.loadInvitations(),
    sitter.loadPastAssignments(),
    sitter.loadSitterOwnerApplications({ data: { id: pair.sitter.id } }),
    sitter.loadSitterOwnerInvitations({ data: { id: pair.sitter.id } }),
    search.searchListings(searchPayload),
    search.searchProfiles(searchPayload),
    search.searchFavouriteListings({ data: { page: 1 } }),
    search.searchFavouriteProfiles({ data: { page: 1 } }),
    search.searchSavedYourListingProfiles({ data: { page: 1 } }),
    search.loadSavedSearchFilters(),
    scenes.accountAllMembershipPlans.load(),
  ];
  control().fail({ path: '/api/*', effect: 'fail' });
  const countErrors = () => selectors.app.getApp(client.state()).error.count;
  const withError: string[] = [];
  for (const load of loads) {
    // Compared load by load, so an error of one load isn't blamed on those after it. Collecting
    // the types lets a single run name all offenders.
    const before = countErrors();
    await client.perform({ ...load, ...WITHOUT_PROGRESS });
    await client.settled();
    if (countErrors() > before) withError.push(load.type);
  }
  expect(withError).toEqual([]);
});

test.each([
  ['if it is the first one', false],
  ['if it has succeeded before', true],
])('a load that loses its reply online is soon sent again, %s', async (_when, hasLoaded) => {
  const pair = createOwnerAndSitter();
  pair.make.invitation(pair.sit, pair.sitter);
  const client = await pair.signIn('sitter');
  const load = sitter.loadInvitations();
  const source = { getLoads: (isWanted = (_load: Load) => true) => [load].filter(isWanted) };
  // `reloadOnce` repeats just what `getSceneLoads` finds, so the load must be registered as if a
  // component had mounted it.
  mountedLoads.add(source);
  if (hasLoaded) await client.perform(load);
  control().fail({ path: '*/invitations/', effect: 'fail', times: 1 });
  // Taken before the spy is installed. Otherwise `soon` would call itself without end.
  const { setTimeout: wait } = globalThis;
  // Skips just the 2.5 s that `retryLostLoads` waits after a lost load. At 0 ms, the one-minute
  // limit in `reloadOnce` could win its race against the reload.
  const soon = (run: () => void, ms?: number) => wait(run, ms === 2500 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(soon as typeof setTimeout);
  const { isWorthRetrying } = selectors.app;
  client.store.dispatch(load);
  // Waits for true first, because false may also hold before the reply is lost.
  await client.until(() => isWorthRetrying(client.state(), load));
  await client.until(() => !isWorthRetrying(client.state(), load));
  // `mountedLoads` is shared by the tests of this file, so the load mustn't stay registered.
  mountedLoads.delete(source);
});

test('past sits whose reply was lost are loaded again with the confirmed sits', async () => {
  const client = await createOwnerAndSitter().signIn('sitter');
  const load = sitter.loadConfirmedAssignments();
  await client.perform(load);
  control().fail({ path: '*/confirmed/past/', effect: 'fail', times: 1 });
  // A lost reply for the past sits alone makes the whole load worth retrying. `times: 1` is then
  // used up, so the next try gets through.
  await client.perform({ ...load, ...WITHOUT_PROGRESS });
  expect(selectors.app.isWorthRetrying(client.state(), load)).toBe(true);
  await client.perform({ ...load, ...WITHOUT_PROGRESS });
  expect(selectors.app.isWorthRetrying(client.state(), load)).toBe(false);
});

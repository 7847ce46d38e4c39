import { actions } from '../../../actions/actions';
import { type Load, mountedLoads } from '../../../actions/mountedLoads';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { marketplaceForTests } from '../../../testing/marketplace';

const { owner, sitter, search, scenes } = actions.app;
const { createOwnerAndSitter, control } = marketplaceForTests();

test('what a task asks for by itself fails without a word', async () => {
  const pair = createOwnerAndSitter();
  const client = await pair.signIn('owner');
  const ofSit = { assignmentId: pair.sit.id, listingId: pair.home.id };
  const ofSearch = { data: { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE } };
  const loads = [
    owner.loadListing({ data: { id: pair.home.id } }),
    owner.loadApplication({ data: { id: '1', ...ofSit } }),
    owner.loadAssignmentApplications({ id: pair.sit.id, data: ofSit }),
    owner.loadNewConversation({ data: { contactId: pair.sitter.id } }),
    owner.loadPastAssignments(),
    sitter.loadApplication({ data: { id: '1' } }),
    sitter.loadApplicationsWithMessages(),
    sitter.loadConfirmedAssignments(),
    sitter.loadInvitations(),
    sitter.loadPastAssignments(),
    sitter.loadSitterOwnerApplications({ data: { id: pair.sitter.id } }),
    sitter.loadSitterOwnerInvitations({ data: { id: pair.sitter.id } }),
    search.searchListings(ofSearch),
    search.searchProfiles(ofSearch),
    search.searchFavouriteListings({ data: { page: 1 } }),
    search.searchFavouriteProfiles({ data: { page: 1 } }),
    search.searchSavedYourListingProfiles({ data: { page: 1 } }),
    search.loadSavedSearchFilters(),
    scenes.accountAllMembershipPlans.load(),
  ];
  control().fail({ path: '/api/*', effect: 'fail' });
  const countErrors = () => selectors.app.getApp(client.state()).error.count;
  const told: string[] = [];
  for (const load of loads) {
    const before = countErrors();
    await client.perform({ ...load, ...WITHOUT_PROGRESS });
    await client.settled();
    if (countErrors() > before) told.push(load.type);
  }
  expect(told).toEqual([]);
});

test.each([
  ['for the first time', false],
  ['once more', true],
])('an answer that is lost on a good line %s is soon asked for by itself', async (_when, hasLoaded) => {
  const pair = createOwnerAndSitter();
  pair.make.invitation(pair.sit, pair.sitter);
  const client = await pair.signIn('sitter');
  const load = sitter.loadInvitations();
  const part = { getLoads: (isWanted = (_load: Load) => true) => [load].filter(isWanted) };
  mountedLoads.add(part);
  if (hasLoaded) await client.perform(load);
  control().fail({ path: '*/invitations/', effect: 'fail', times: 1 });
  const { setTimeout: wait } = globalThis;
  const soon = (run: () => void, ms?: number) => wait(run, ms === 2500 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(soon as typeof setTimeout);
  const { isWorthRetrying } = selectors.app;
  client.store.dispatch(load);
  await client.until(() => isWorthRetrying(client.state(), load));
  await client.until(() => !isWorthRetrying(client.state(), load));
  mountedLoads.delete(part);
});

test('past sits that are lost on the way are asked for again with the sits to come', async () => {
  const client = await createOwnerAndSitter().signIn('sitter');
  const load = sitter.loadConfirmedAssignments();
  await client.perform(load);
  control().fail({ path: '*/confirmed/past/', effect: 'fail', times: 1 });
  await client.perform({ ...load, ...WITHOUT_PROGRESS });
  expect(selectors.app.isWorthRetrying(client.state(), load)).toBe(true);
  await client.perform({ ...load, ...WITHOUT_PROGRESS });
  expect(selectors.app.isWorthRetrying(client.state(), load)).toBe(false);
});

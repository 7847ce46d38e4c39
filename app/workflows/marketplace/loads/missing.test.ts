import { actions } from '../../../actions/actions';
import { QUIETLY } from '../../../actions/requests/quietly';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { marketplaceForTests } from '../../../testing/marketplace';

const { owner, sitter, search } = actions.app;
const { meet, control } = marketplaceForTests();

test('what a task asks for by itself fails without a word', async () => {
  const pair = meet();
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
  ];
  control().fail({ path: '/api/*', effect: 'fail' });
  const countErrors = () => selectors.app.getApp(client.state()).error.count;
  const told: string[] = [];
  for (const load of loads) {
    const before = countErrors();
    await client.perform({ ...load, ...QUIETLY });
    await client.settled();
    if (countErrors() > before) told.push(load.type);
  }
  expect(told).toEqual([]);
});

test('past sits that are lost on the way are asked for again with the sits to come', async () => {
  const client = await meet().signIn('sitter');
  const load = sitter.loadConfirmedAssignments();
  await client.perform(load);
  control().fail({ path: '*/confirmed/past/', effect: 'fail', times: 1 });
  await client.perform({ ...load, ...QUIETLY });
  expect(selectors.app.isLost(client.state(), load)).toBe(true);
  await client.perform({ ...load, ...QUIETLY });
  expect(selectors.app.isLost(client.state(), load)).toBe(false);
});

/*
 * Runs the owner's pages for homes against a marketplace made for tests and compares what the
 * screen, the stack and the requests show. A test usually makes its records, shows a scene as
 * their owner, waits until the app has settled and only then looks. The clients are shared by the
 * tests here, while each test makes its own records. The test of the separate pets load needs no
 * marketplace, as it begins with loads that have already succeeded.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { success } from '../../testing/stateAfter';
import { texts } from '../../texts/texts';

const clients = marketplaceForTests();

const press = (text: string) => userEvent.press(screen.getByText(text));

test('the listing of the chosen home replaces the page with the choice, and each listing shows its own pets', async () => {
  const { owner, make, home } = clients.createOwnerAndSitter();
  const second = make.listing(owner, { town: 'Ludlow', pets: [make.pet('horse', 'Clover')] });
  const app = await showScene('Listings', {}, { clients, member: owner.settings.email });
  await press('My home in Ludlow');
  await app.settled();
  // The list is no longer in the stack, so the way back from a listing leads to the dashboard and
  // not to the choice.
  expect(app.stack()).toEqual(['Dashboard', 'Listing']);
  expect(screen.getByText('Clover')).toBeOnTheScreen();

  await app.dispatch(actions.app.navigation.navigate({ scene: 'Listing', params: { id: home.id } }));
  await app.settled();
  // The order counts: the pressed home comes first, then the one reached by navigation. The
  // comparison is exact, so a repeated or a missing load of pets fails the test as well.
  expect(clients.requests().filter((request) => request.endsWith('/pets/'))).toEqual(
    [second, home].map(({ id }) => expect.stringContaining(`/listings/${id}/pets/`)),
  );
  await press('Pixel');
  expect(screen.getByText('My food guide')).toBeOnTheScreen();
});

test('the last-minute label stays when the open dates have loaded, and edits appear after returning', async () => {
  const { owner, make, home } = clients.createOwnerAndSitter();
  make.sit(home, { from: 3, to: 5 });
  const app = await showScene('Listing', { id: home.id }, { clients, member: owner.settings.email });
  await app.settled();
  expect(screen.getByText('LAST MIN')).toBeOnTheScreen();
  await app.dispatch(
    actions.api.owner.loadListingOpenAssignments({
      forceReload: true,
      data: { id: home.id, listingId: home.id },
    }),
  );
  await app.settled();
  // After this load, the listing holds its open assignments as plain strings, and the label must
  // still be found from them.
  expect(selectors.getListing(app.state(), home.id)?.openAssignments).toEqual([
    expect.any(String),
    expect.any(String),
  ]);
  expect(screen.getByText('LAST MIN')).toBeOnTheScreen();

  await press('Edit');
  // These edits go straight into the marketplace's records while another page is on top, so the
  // app can learn of them only by loading again.
  home.title = 'A new title';
  home.pets[0].name = 'Pixie';
  // The page loads its own listing, even if the list of all listings fails.
  clients.control().fail({ path: '/api/v3/owner/listings/', effect: 'fail' });
  await app.dispatch(actions.app.navigation.back());
  await app.settled();
  expect(screen.getByText('A new title')).toBeOnTheScreen();
  expect(screen.getByText('Pixie')).toBeOnTheScreen();
});

test('the pets show even if the listing lacks them, because they have a load of their own', async () => {
  const { loadListing, loadListingPets } = settings.owner;
  // The listing's reply has no pets, so Clover can come only from the second reply, which is tied
  // to the listing by listingId.
  const after = [
    success(loadListing, { id: '1', title: 'Barn' }, { id: '1' }),
    success(loadListingPets, [{ id: '2', name: 'Clover' }], { listingId: '1' }),
  ];
  await showScene('Listing', { id: '1' }, { after });
  expect(screen.getByText('Clover')).toBeOnTheScreen();
});

test('the details show the texts that exist, and say so if there are none', async () => {
  const { owner, home } = clients.createOwnerAndSitter();
  // The three long texts are empty and one attraction is left, so a single heading remains. The
  // message about missing details still appears beside it: an attraction alone doesn't count as a
  // text.
  Object.assign(home, { home: '', features: '', responsibilities: '', localAttractions: ['countryside'] });
  const params = { id: home.id, homeAndLocation: true, responsibilities: true };
  const app = await showScene('ListingDetails', params, { clients, member: owner.settings.email });
  await app.settled();
  expect(screen.getAllByRole('header').map(({ children }) => children.join())).toEqual(['Facts & features']);
  expect(screen.getByText('Country Side')).toBeOnTheScreen();
  expect(screen.getByText(texts.text.noListingDetails)).toBeOnTheScreen();
});

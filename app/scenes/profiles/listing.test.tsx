/*
 * Checks the pages of a home and of a pet as sitters and owners see them, including slow, failed
 * and incomplete replies. Most tests open the home through one helper, then press or navigate as a
 * member would and wait for the app to settle. Replies are held back or refused through the
 * control of the shared clients. A few tests skip the marketplace and give the pet or the outcome
 * of a load directly.
 */
import { act, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { Image } from 'react-native';
import { actions, settings } from '../../actions/actions';
import { glyphs } from '../../design/icon/glyphs';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { outcome } from '../../testing/stateAfter';
import { texts } from '../../texts/texts';

const clients = marketplaceForTests();

/**
 * A failure that is set before this call already applies to the page's first load; one that is set
 * afterwards meets only later requests.
 */
async function openListing() {
  const cast = clients.createOwnerAndSitter();
  const app = await showScene(
    'SitterOwnerListing',
    { id: cast.home.id },
    { clients, member: cast.sitter.settings.email },
  );
  await app.settled();
  return { ...cast, app };
}

test('a sitter can add a listing to the favourites, and open its photos, texts and pets', async () => {
  // Reports 320 by 240 for any photo through the callback, without fetching an image.
  jest.spyOn(Image, 'getSize').mockImplementation(async (_address, onSize) => onSize?.(320, 240));
  const { app, home } = await openListing();
  const goBack = () => app.dispatch(actions.app.navigation.back());
  expect(screen.getByText(home.title)).toBeOnTheScreen();
  expect(screen.getByText('Location')).toBeOnTheScreen();
  // The link appears only for a home with past assignments, and this one has none.
  expect(screen.queryByText('Feedbacks & sitters')).toBeNull();

  await userEvent.press(screen.getByLabelText('Add to favourites'));
  await app.settled();
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();

  await userEvent.press(screen.getByLabelText(/^Photo 2 of/));
  // The label counts photos from one and the params from zero, so photo 2 has index 1.
  expect([app.scene(), app.params().index]).toEqual(['ImageGallery', 1]);
  await goBack();

  await userEvent.press(screen.getByText('Home & location'));
  await app.settled();
  expect(screen.getByText(home.home)).toBeOnTheScreen();
  // Only the part that was pressed is shown, although the listing has both texts.
  expect(screen.queryByText(home.responsibilities)).toBeNull();
  await goBack();

  await userEvent.press(screen.getByText('Pixel'));
  expect(screen.getByText('My vet’s details')).toBeOnTheScreen();
});

test('a heart shows the last of three quick presses, whichever replies have arrived', async () => {
  const { app } = await openListing();
  // Each call returns the function that lets its stalled requests go on, so the test chooses when
  // the replies to POST and DELETE arrive.
  const [adding, removing] = (['POST', 'DELETE'] as const).map((method) =>
    clients.control().fail({ method, path: '/api/v3/sitter/favourites/*', effect: 'stall' }),
  );
  const isSent = (method: string) => clients.sent('/favourites/').some((entry) => entry.method === method);
  for (const name of ['Add to', 'Remove from', 'Add to']) {
    await userEvent.press(screen.getByLabelText(`${name} favourites`));
  }
  // No reply has arrived yet, so the heart already follows the last press: add, remove, add leaves
  // a favourite.
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();
  await act(adding);
  await waitFor(() => expect(isSent('DELETE')).toBe(true));
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();
  // The second POST is stalled before the DELETE is released. Otherwise its reply could come
  // before the label is checked, and the state in between would go untested.
  const release = clients
    .control()
    .fail({ method: 'POST', path: '/api/v3/sitter/favourites/*', effect: 'stall' });
  await act(removing);
  // The first POST is in the list too, so isSent('POST') would be true from the start. Only the
  // last entry tells that another one has followed the DELETE.
  await waitFor(() => expect(clients.sent('/favourites/').at(-1)?.method).toBe('POST'));
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();
  release();
  await app.settled();
  expect(screen.getByLabelText('Remove from favourites')).toBeOnTheScreen();
});

test('the page and the one above it stay visible while the listing reloads', async () => {
  const { app, home } = await openListing();
  await userEvent.press(screen.getByText('Responsibilities'));
  // The stall is set after the first load, so the page already has a listing to show while the
  // reload hangs.
  clients.control().fail({ path: '/api/*/search/listings/*/', effect: 'stall' });
  await app.dispatch(actions.api.search.loadListing({ forceReload: true, data: { id: home.id } }));
  expect(screen.getByText(texts.title.responsibilities)).toBeOnTheScreen();
  await userEvent.press(screen.getByLabelText('Back'));
  expect(screen.getByText(home.title)).toBeOnTheScreen();
  // Lets the stalled reload go on before the test waits for the app to settle.
  clients.control().failures.turnAllOff();
  await app.settled();
});

test('an owner sees neither the heart nor the dates', async () => {
  const { home, make } = clients.createOwnerAndSitter();
  // This is another owner, not the one who has the home, so what is missing depends on the kind of
  // member and not on whose home it is.
  const member = make.owner({ name: 'Ida Hart' }).settings.email;
  const app = await showScene('SitterOwnerListing', { id: home.id }, { clients, member });
  await app.settled();
  // The icon appears only after the listing is ready, which proves that the heart and the dates
  // aren't just still loading.
  expect(screen.getByLabelText('Share')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Add to favourites')).toBeNull();
  expect(screen.queryByText('View date')).toBeNull();
});

test('a home without coordinates has no map, and an animal of an unknown kind has a paw as its icon', async () => {
  const { make, owner, sitter } = clients.createOwnerAndSitter();
  const { id } = make.listing(owner, { hasCoordinates: false, pets: [make.pet('yak', 'Sir Fluff')] });
  const app = await showScene('SitterOwnerListing', { id }, { clients, member: sitter.settings.email });
  await app.settled();
  expect(screen.queryByText('Location')).toBeNull();
  // An unknown kind is named by its slug. The icon is a character of a font and hidden from
  // accessibility, so the query has to include hidden elements.
  const animals = within(screen.getByRole('img', { name: 'yak: 1' }));
  expect(
    animals.getByText(String.fromCodePoint(glyphs.paw), { includeHiddenElements: true }),
  ).toBeOnTheScreen();
});

test.each([
  ['that fails to load offers "Try again"', 500, texts.button.tryAgain],
  ['that no longer exists says so', 404, texts.error.notAvailable],
])('a listing %s, and can be left', async (_, status, message) => {
  clients.control().fail({ path: '/api/*/search/listings/*/', effect: 'refuse', status });
  const { app } = await openListing();
  expect(screen.getByText(message)).toBeOnTheScreen();
  // Only the 500 offers another try; for a 404, the page says that the listing is gone and has no
  // such button.
  expect(screen.queryAllByText(texts.button.tryAgain)).toHaveLength(status === 500 ? 1 : 0);
  await userEvent.press(screen.getByLabelText('Back'));
  expect(app.stack()).not.toContain('SitterOwnerListing');
});

test('a listing that is opened again does not show the last failure while it loads', async () => {
  const app = await showScene(
    'SitterOwnerListing',
    { id: '5' },
    { after: [outcome(settings.search.loadListing, 'FAILURE', { id: '5' })] },
  );
  // The new outcome carries the very action that the page sent on opening, so it belongs to the
  // page's own load and not just to one with the same id.
  const [action] = app.dispatched(actions.api.search.loadListing);
  await app.dispatch({ ...outcome(settings.search.loadListing, 'REQUESTED', { id: '5' }), action });
  expect(screen.queryByText(texts.button.tryAgain)).toBeNull();
});

test.each([
  ['SitterOwnerListingPet', true],
  ['OwnerListingPet', false],
] as const)('%s shows traits, known or not, and the vet: %s', async (scene, hasVet) => {
  // Without a listingId, the page loads nothing and shows these params alone. Of the two traits,
  // "worried" has a text, "Anxious", while "regal" has none and appears as it is.
  const veterinaryInformation = { phoneNumber: '01632 960 245' };
  await showScene(scene, {
    id: '1',
    name: 'Pixel',
    personality: ['worried', 'regal'],
    veterinaryInformation,
  });
  expect(screen.getByText('Anxious')).toBeOnTheScreen();
  expect(screen.getByText('regal')).toBeOnTheScreen();
  expect(Boolean(screen.queryByText('01632 960 245'))).toBe(hasVet);
});

test('a vet without contact details has no heading', async () => {
  // A name alone is no way to reach the vet, so neither the contact nor its heading is shown.
  const veterinaryInformation = { name: 'Old Mill', phoneNumber: '', hasAccount: false };
  await showScene('SitterOwnerListingPet', { id: '1', name: 'Pixel', veterinaryInformation });
  expect(screen.queryByText(texts.scene.pet.title.vetDetails)).toBeNull();
});

test('a pet without a name keeps the heading with which its page was opened from a sit', async () => {
  const { home, sitter } = clients.createOwnerAndSitter();
  const [pet] = home.pets;
  Object.assign(pet, { name: '', description: 'Sleeps all day' });
  const params = { id: pet.id, name: 'cat', listingId: home.id };
  const app = await showScene('SitterOwnerListingPet', params, { clients, member: sitter.settings.email });
  await app.settled();
  // The description exists only in the loaded record, so this shows that the pet with the empty
  // name has arrived and the heading was tested against it.
  expect(screen.getByText('Sleeps all day')).toBeOnTheScreen();
  // The name stands both in the picture header and in the title below, and a query for a single
  // match would throw.
  expect(screen.queryAllByText('cat')).not.toEqual([]);
});

/*
 * Drives the sitter and owner profile scenes through a simulated marketplace, pressing what a
 * member would press and then checking the screen, the navigation stack or the requests sent.
 * Tests prepare the records first, show a scene as a given member, and wait for the app to settle
 * before they look at loaded data. The mosaic test is the exception: it renders the gallery alone
 * and reads the dispatched actions.
 */
import { render, screen, userEvent, within } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { actions } from '../../actions/actions';
import type { NavigateAction } from '../../actions/app/navigation';
import { webPages } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { startClient } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { ProfileGallery } from './profile/ProfileGallery';

/**
 * Shared by the tests below, which each create their own owner and sitter in it if they show a
 * scene.
 */
const clients = marketplaceForTests();

/** A sitter's profile as an owner sees it. `approved` has an entry for each of the owner's listings. */
async function openProfile({
  approved = [true],
  expiresIn = 200 as number | null,
  params = {},
  given = (_: ReturnType<typeof clients.createOwnerAndSitter>) => {},
} = {}) {
  const cast = clients.createOwnerAndSitter();
  // Has to run before the scene is shown, so that the profile is loaded with the changes already
  // made to it.
  given(cast);
  const owner = cast.make.owner({ name: 'Ida Hart', expiresIn });
  // Towns go by position: `approved: [false, true]` makes an unapproved home in York and an
  // approved one in Bath. There are two towns, so a third home would get an undefined one.
  const homes = approved.map((isApproved, position) =>
    cast.make.listing(owner, { isApproved, town: ['York', 'Bath'][position] }),
  );
  // The viewer is the owner made here, whose listings and membership the test controls, not the
  // owner who comes with the cast.
  const app = await showScene(
    'OwnerSitterProfile',
    { id: cast.profileId, ...params },
    { clients, member: owner.settings.email },
  );
  await app.settled();
  return { ...cast, homes, app };
}

/**
 * `getByText` throws unless exactly one element matches, so a press also proves that the text is
 * on screen once.
 */
const press = (text: string) => userEvent.press(screen.getByText(text));

describe('"Invite to sit"', () => {
  test('opens the dates of the only approved listing', async () => {
    const { app, homes, profileId } = await openProfile();
    await press('Invite to sit');
    await app.settled();
    expect(app.scene()).toBe('InvitationAssignmentsSelect');
    expect(app.params()).toMatchObject({ profileId, listingId: homes[0].id });
  });

  // Both homes are offered, although one is unapproved. Choosing York gives a message and leaves
  // the list open, which is why Bath can be pressed after 'Got it'.
  test('asks which of two homes, rejects the one that is not live, and replaces the list of homes with the dates', async () => {
    const { app, homes, profileId } = await openProfile({ approved: [false, true] });
    await press('Invite to sit');
    await press('My home in York');
    expect(screen.getByText('We’ll let you know when your listing is live')).toBeOnTheScreen();
    await press('Got it');
    await press('My home in Bath');
    await app.settled();
    // The list of homes must not remain between these two, or going back from the dates would lead
    // to it instead of the profile.
    expect(app.stack().slice(-2)).toEqual(['OwnerSitterProfile', 'InvitationAssignmentsSelect']);
    expect(app.params()).toMatchObject({ profileId, listingId: homes[1].id });
  });

  test('explains that the listing must be approved first', async () => {
    const { app } = await openProfile({ approved: [false] });
    await press('Invite to sit');
    expect(screen.getByText('You can chat to the sitter as soon as your listing is live')).toBeOnTheScreen();
    // The message is a modal within the profile, so no navigation may have taken place.
    expect(app.scene()).toBe('OwnerSitterProfile');
  });

  // The boolean tells whether the membership offer is expected instead of the invitation. It is
  // true only for the owner without an expiry date; in the other two cases neither button is
  // shown.
  test.each<[string, Parameters<typeof openProfile>[0], boolean]>([
    ['the invitation is being written', { params: { disableInvitation: true } }, false],
    [
      'the sitter is inactive',
      { given: ({ sitter }) => void Object.assign(sitter.membership, { expiryDate: '2020-01-01' }) },
      false,
    ],
    ['the owner has never paid', { expiresIn: null }, true],
  ])('is missing when %s', async (_, setting, offersMembership) => {
    await openProfile(setting);
    // The travelling section does not depend on the content of the profile. Finding it proves that
    // the details were rendered, without which the absence of the button would mean nothing.
    expect(screen.getByText('Travelling')).toBeOnTheScreen();
    expect(screen.queryByText('Invite to sit')).toBeNull();
    expect(Boolean(screen.queryByText('Get membership to invite'))).toBe(offersMembership);
  });
});

test.each([
  [12, false],
  [13, true],
])('of %d preferred countries some are hidden at first: %s', async (length, hidesSome) => {
  // The names begin in lower case but are looked up as 'Land', so the test also covers the
  // correction of their case.
  const countries = Array.from({ length }, (_, n) => ({
    countryName: `land ${n}`,
    countrySlug: `land-${n}`,
  }));
  await openProfile({ given: ({ profile }) => void Object.assign(profile, { countries }) });
  // Both rows expect 12 here: a list of 12 is complete and has no link, while a list of 13 holds
  // one back until 'more' is pressed.
  expect(screen.getAllByText(/^Land /)).toHaveLength(12);
  expect(Boolean(screen.queryByText('more'))).toBe(hidesSome);
  if (hidesSome) await press('more');
  expect(screen.getAllByText(/^Land /)).toHaveLength(length);
});

// Indexes count the avatar as 0 if there is one. With it, five photos show items 0 to 3; without
// it, the same five show just the wide picture at index 2. An avatar alone has no mosaic row at
// all, hence the empty list.
test.each([
  [true, 0, []],
  [true, 1, [0, 1]],
  [true, 2, [0, 1, 2]],
  [true, 5, [0, 1, 2, 3]],
  [false, 5, [2]],
])('with avatar %s and %d photos the mosaic opens the viewer at %j', async (hasAvatar, length, opened) => {
  const photos = Array.from({ length }, (_, n) => ({ id: `${n}`, publicId: `photo-${n}` }));
  const client = startClient({ withWorkflows: false });
  await render(
    <Provider store={client.store}>
      <ProfileGallery sitterAvatarPhoto={hasAvatar ? { publicId: 'avatar' } : undefined} photos={photos} />
    </Provider>,
  );
  // `queryAll` returns an empty array where `getAll` would throw, as needed for the avatar without
  // photos.
  for (const picture of screen.queryAllByLabelText(/^Photo \d/)) await userEvent.press(picture);
  await press(`View all images (${length + Number(hasAvatar)})`);
  // Actions without an index become an empty array and vanish. `??` is needed because `||` would
  // also drop the valid index 0.
  const indexes = client.seen.flatMap((action) => (action as NavigateAction).params?.index ?? []);
  // The last 0 comes from the 'View all images' button, which opens the viewer at the first item.
  expect(indexes).toEqual([...opened, 0]);
});

test('the sitter and an owner see the same days as free, busy or taken by a sit', async () => {
  const { make, home, owner, sitter, profile, profileId } = clients.createOwnerAndSitter();
  // Both sits overlap the free period from 2 to 12 set below, and that period also contains a busy
  // one from 6 to 7. The calendars therefore have to resolve the overlaps in the same way for both
  // roles.
  make.sit(home, { from: -1, to: 3, sitter });
  make.sit(home, { from: 9, to: 10, sitter });
  profile.availabilities = [make.period(2, 12), make.period(6, 7, false), make.period(15, 16, false)];
  async function showDays(scene: 'SitterProfile' | 'OwnerSitterProfile', { settings }: typeof owner) {
    const app = await showScene(scene, { id: profileId }, { clients, member: settings.email });
    await app.settled();
    await press('View');
    // Label and style are compared together, so a day that reads the same but looks different
    // fails the test. Flattening makes styles comparable however they were nested.
    const days = screen
      .getAllByLabelText(/ (un)?available/)
      .map(({ props }) => [props['aria-label'], StyleSheet.flatten(props.style)]);
    // Unmounted so that the first scene is gone before the second one is shown.
    await screen.unmount();
    return days;
  }
  const days = await showDays('OwnerSitterProfile', owner);
  // Guards against two calendars that are equal merely because neither marks a day as taken.
  expect(days.join()).toContain('unavailable');
  expect(await showDays('SitterProfile', sitter)).toEqual(days);
});

test('busy periods among a sitter’s own availabilities are crossed out', async () => {
  const { sitter, profile, make } = clients.createOwnerAndSitter();
  // Days 5 and 6 are the two matches expected below. The period is made busy through its
  // `available` field, not through the third argument of `make.period`.
  profile.availabilities = [make.period(1, 3), Object.assign(make.period(5, 6), { available: false })];
  const app = await showScene('SitterProfile', {}, { clients, member: sitter.settings.email });
  await app.settled();
  await press('View');
  expect(screen.getAllByLabelText(/ unavailable/)).toHaveLength(2);
});

test('only sent references count, and the calendar is reloaded after a visit to the website', async () => {
  const { sitter, profile, make } = clients.createOwnerAndSitter();
  // The second reference has no sending date, so the Reviews button must show 1 and not 2.
  profile.references = [make.reference(1), make.reference(2, { sentAt: undefined })];
  const { clock } = clients.control();
  profile.availabilities = [{ id: '1', startDate: clock.day(3), endDate: clock.day(5), isAvailable: true }];
  const app = await showScene('SitterProfile', {}, { clients, member: sitter.settings.email });
  await app.settled();
  expect(within(screen.getByRole('button', { name: /Reviews/ })).getByText('1')).toBeOnTheScreen();

  await press('View');
  // More than one 'Edit' is on screen while the calendar is open, hence the index.
  await userEvent.press(screen.getAllByText('Edit')[1]);
  expect(app.params().pageDetails).toBe(webPages.DASHBOARD);
  // Added while the web page is open, so the app can learn of it only by loading the
  // availabilities again.
  profile.availabilities.push(make.period(4, 4, false));
  // Forgets the earlier requests, so that the count of one below covers just the reload after
  // going back.
  clients.control().requests.clear();
  await userEvent.press(screen.getByLabelText('Back'));
  await app.settled();
  expect(screen.getByLabelText(/ unavailable/)).toBeOnTheScreen();
  expect(clients.sent('availabilit')).toHaveLength(1);

  // A refused reload must not wipe what is already in the store: the two periods loaded before are
  // still there afterwards.
  clients.control().fail({ path: '*/availabilities/', effect: 'refuse', status: 403 });
  await app.dispatch(actions.api.sitter.loadAvailabilities({ forceReload: true }));
  await app.settled();
  expect(selectors.getSitterProfileAvailabilities(app.store.getState())).toHaveLength(2);
});

// 204 and 200 come with an empty body here, so a successful reply without a profile has to lead to
// the same page as the refusals.
test.each([404, 400, 403, 204, 200])(
  'a sitter without a profile can write one, also if the server replies with %d',
  async (status) => {
    const { sitter } = clients.createOwnerAndSitter();
    const stopFailing = clients
      .control()
      .fail({ path: '*/sitter/profile/', effect: 'refuse', status, body: '' });
    const app = await showScene('SitterProfile', {}, { clients, member: sitter.settings.email });
    await app.settled();
    await press('Edit profile');
    expect(app.params().pageDetails).toBe(webPages.ACCOUNTS_PROFILE_EDIT);
    // From here on the server returns the profile, so going back has to load it anew for the
    // travelling section to appear.
    stopFailing();
    await app.dispatch(actions.app.navigation.back());
    await app.settled();
    expect(screen.getByText('Travelling')).toBeOnTheScreen();
  },
);

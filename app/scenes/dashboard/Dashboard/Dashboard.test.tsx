/*
 * Runs the home screen against a simulated marketplace. A test makes members, listings and sits
 * through `clients.control()`, opens the screen and checks what it shows. Records for the first
 * load have to be made before the screen opens; a later change to them reaches the app only
 * through another load. Failures are set up per path, before or after the first load, depending on
 * whether the screen should already have content. The tests about absences use `showHomeToLeave`,
 * which adds control of the clock and of the app's state.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { newListing } from '../../../../sandbox/marketplace/newRecords';
import { actions } from '../../../actions/actions';
import { markAllOutdated } from '../../../actions/mountedLoads';
import { Icon } from '../../../design/Icon';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { reloadAfterAbsence, reloadOnReturn } from '../../../shell/listeners/absences';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { DateRangeListItem } from '../../../widgets/DateRangeListItem';

const clients = clientsForTests('quiet');
/**
 * `showHome` signs in with the address that belongs to this name, so the member whose home screen
 * is tested has to be made with it.
 */
const ADA = { name: 'Ada Moss' };
/**
 * A listing counts as published unless a test makes it with these overrides.
 */
const UNPUBLISHED = { isApproved: false, publishedDate: undefined };

/**
 * Waits for the app to settle, so that a test starts from the result of the first load and not
 * from its loader.
 */
async function showHome() {
  const app = await showScene('Dashboard', {}, { clients, member: 'ada.moss@example.com' });
  await app.settled();
  return app;
}

/**
 * Adds a profile and returns the member, who can then be given to `make.sit` or
 * `make.application`.
 */
function makeSitter(name: string) {
  const { make } = clients.control();
  const sitter = make.sitter({ name });
  make.profile(sitter);
  return sitter;
}

test.each([false, true])(
  'an owner is asked to add dates only while there are none (has dates: %s)',
  async (hasDates) => {
    const { make } = clients.control();
    const listing = make.listing(make.owner(ADA));
    if (hasDates) make.sit(listing, { from: 10, to: 12 });
    await showHome();
    // The comparison is true if the text is absent, so it has to equal `hasDates`.
    expect(screen.queryByText(/^Going away\? Add your dates/) === null).toBe(hasDates);
  },
);

test.each([true, false])('only private dates are called "Private dates": %s', async (isPrivate) => {
  const { make } = clients.control();
  make.sit(make.listing(make.owner(ADA)), { from: 10, to: 12, isPrivate });
  await showHome();
  expect(screen.queryAllByText('Private dates')).toHaveLength(isPrivate ? 2 : 0);
});

describe('an owner whose listing is not published', () => {
  // The columns after the text are `inReview`, `hasDates` and `mayAddDates`. The two texts about
  // the review begin alike, so their patterns run on to the word where they part.
  test.each([
    ['Your listing isn’t quite ready', false, false, false],
    [/^Once we’ve reviewed your listing, add dates/, true, false, true],
    [/^Once we’ve reviewed your listing, it will be published/, true, true, true],
  ])('sees "%s"', async (text, inReview, hasDates, mayAddDates) => {
    const { make } = clients.control();
    const listing = make.listing(make.owner(ADA), { ...UNPUBLISHED, inReview });
    if (hasDates) make.sit(listing, { from: 10, to: 12 });
    await showHome();
    expect(screen.getByText(text)).toBeTruthy();
    // The button is absent exactly when the listing is in review, hence the comparison with
    // `inReview`.
    expect(screen.queryByText('Complete your listing') === null).toBe(inReview);
    expect(screen.queryByText('Add dates') !== null).toBe(mayAddDates);
    expect(screen.queryByText('Pending') !== null).toBe(hasDates);
  });

  test('is asked to create the listing while it is empty, even if they are also a sitter without sits', async () => {
    const { make, marketplace } = clients.control();
    const member = make.combined({ ...ADA, hasPhoto: false });
    make.profile(member);
    const listing = newListing(marketplace, member.id);
    const app = await showHome();
    expect(screen.queryByText('No sits confirmed yet!')).toBeNull();

    await userEvent.press(screen.getByText('Create your listing'));
    // The listing exists although it is empty, so the button leads to its own edit page. In the
    // next test the owner has no listing whose id could be used.
    expect(app.params()).toMatchObject({ pageDetails: webPages.getEditListing(listing.id) });
  });

  test('opens the dashboard of the website if there is no listing to edit', async () => {
    clients.control().make.owner(ADA);
    const app = await showHome();
    await userEvent.press(screen.getByText('Complete your listing'));
    expect(app.params()).toMatchObject({ pageDetails: webPages.DASHBOARD });
  });
});

test('a listing that fails to load is not treated as incomplete', async () => {
  const { make } = clients.control();
  const { id: listingId } = make.listing(make.owner(ADA));
  // Only this path is refused. The other lists still load, so the screen has to tell a listing
  // that failed to load from one that needs work.
  const stopFailing = clients.control().fail({ path: '*/owner/listings/', effect: 'refuse', status: 500 });
  const app = await showHome();
  // When an owner invites a sitter, only the dates of the listing are loaded.
  await app.dispatch(actions.api.owner.loadListingOpenAssignments({ data: { listingId } }));
  await app.settled();
  // The pattern covers every variant of the prompt, since the text or the button of each contains
  // the word "listing".
  expect(screen.queryByText(/listing/)).toBeNull();
  stopFailing();
  await userEvent.press(screen.getByText('Try again'));
  await app.settled();
  expect(screen.getByText(/^Going away\? Add your dates/)).toBeTruthy();
});

test('"Try again" keeps the cards that have loaded', async () => {
  const { make } = clients.control();
  const listing = make.listing(make.owner(ADA));
  make.sit(listing, { from: 5, to: 7, sitter: makeSitter('Gus Reed') });
  // Only the open sits fail to load. The confirmed sit with Gus comes from another list, so its
  // card is there from the start.
  const path = '*/owner/assignments/open/';
  const stopFailing = clients.control().fail({ path, effect: 'refuse', status: 500 });
  const app = await showHome();
  expect(screen.getByText('Gus')).toBeOnTheScreen();
  stopFailing();
  // The same path now answers late instead of failing, which leaves time to look at the screen
  // during the retry.
  clients.control().fail({ path, effect: 'late', delay: 200 });
  await userEvent.press(screen.getByText('Try again'));
  // These two checks must run before `settled`, while the late answer is still on its way.
  expect(screen.getByText('Gus')).toBeOnTheScreen();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await app.settled();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test.each([
  ['the home screen', actions.app.sitter.loadConfirmedAssignments()],
  ['another page', actions.api.sitter.loadConfirmedAssignments({ forceReload: true })],
])('"Try again" works for a sitter without sits after a failed load by %s', async (_when, load) => {
  makeSitter(ADA.name);
  const app = await showHome();
  // Set up after the home screen has loaded, so the load that fails is the one dispatched below
  // and not the first.
  const stopFailing = clients.control().fail({ path: '*/confirmed/', effect: 'fail' });
  await app.dispatch(load);
  await app.settled();
  stopFailing();
  await userEvent.press(screen.getByText('Try again'));
  await app.settled();
  expect(screen.getByText('No sits confirmed yet!')).toBeTruthy();
});

test('a sit that is called off disappears from the carousel at once', async () => {
  const { make } = clients.control();
  const listing = make.listing(make.owner(ADA));
  make.sit(listing, { from: 5, to: 7, sitter: makeSitter('Gus Reed') });
  const calledOff = make.sit(listing, { from: 15, to: 17, sitter: makeSitter('Ivy Bell') });
  const app = await showHome();
  // The nearest sit comes first.
  expect(screen.getAllByText(/^(Gus|Ivy)$/).map(({ children }) => children[0])).toEqual(['Gus', 'Ivy']);

  // Changes the record in the marketplace itself. The app learns of it through the load that
  // follows.
  calledOff.isDeleted = true;
  await app.dispatch(actions.api.owner.loadConfirmedAssignments({ forceReload: true, shadowUpdate: true }));
  await app.settled();
  expect(screen.queryByText('Ivy')).toBeNull();

  // `getByLabelText` throws if several elements match, so this also shows that one card is left.
  await userEvent.press(screen.getByLabelText(/^Message the sitter/));
  expect(app.scene()).toBe('Conversation');
  expect(app.params()).toMatchObject({ contactType: 'sitter', listingId: listing.id });
  await app.settled();
});

test('the card of an application opens the conversation with the owner of that home', async () => {
  const { make } = clients.control();
  const sitter = makeSitter(ADA.name);
  // `place` is 0 for Cleo and 1 for Bea, so their sits run from day 10 to 12 and from day 20 to
  // 22. `home` is the second listing, Bea's.
  const [, home] = ['Cleo Ward', 'Bea Holt'].map((name, place) => {
    const listing = make.listing(make.owner({ name }));
    make.application(make.sit(listing, { from: 10 + 10 * place, to: 12 + 10 * place }), sitter);
    return listing;
  });
  const app = await showHome();
  // Index 1 is the later sit. Pressing the second card and not the first shows that a card passes
  // on its own listing.
  await userEvent.press(screen.getAllByLabelText(/^Conversation, \d/)[1]);
  await app.settled();
  expect(screen.getByText('Bea')).toBeVisible();
  expect(app.params()).toMatchObject({ contactType: 'owner', sitterId: sitter.id, listingId: home.id });
});

test('a sitter who withdraws their only application sees the text for newcomers again', async () => {
  const { make } = clients.control();
  const sit = make.sit(make.listing(make.owner({ name: 'Bea Holt' })), { from: 10, to: 12 });
  const { id } = make.application(sit, makeSitter(ADA.name));
  const app = await showHome();
  expect(screen.getByText('Your applications')).toBeTruthy();

  await app.dispatch(actions.api.sitter.cancelApplication({ data: { id } }));
  await app.settled();
  // The screen isn't opened again in between: an application list that becomes empty has to switch
  // it from the carousels to this text.
  expect(screen.getByText('No sits confirmed yet!')).toBeTruthy();
});

test('a sitter sees the notifications button, even if a listing from their time as an owner is in the store', async () => {
  const { make, marketplace } = clients.control();
  const member = make.combined({ ...ADA, hasPhoto: false });
  make.profile(member);
  newListing(marketplace, member.id);
  make.sit(make.listing(make.owner({ name: 'Bea Holt' })), { from: 5, to: 7, sitter: member });
  const app = await showHome();
  // As a combined member with an empty listing, Ada doesn't get the button, although she has a
  // confirmed sit.
  expect(screen.queryByLabelText(/^Notifications/)).toBeNull();

  // Only the membership is replaced. Ada keeps her id, and with it the listing that the store
  // already holds.
  member.membership = makeSitter('Gus Reed').membership;
  await app.dispatch(actions.api.account.load({ forceReload: true }));
  await app.settled();
  await app.dispatch(actions.app.navigation.reset('Dashboard'));
  await app.settled();
  expect(screen.getByLabelText(/^Notifications/)).toBeTruthy();
});

test('an owner who returns from the website as a combined member is not left with a loader', async () => {
  const { make } = clients.control();
  const member = make.owner(ADA);
  make.sit(make.listing(member), { from: 10, to: 12 });
  // Bea is made only for her combined membership, which Ada receives further down.
  const { membership } = make.combined({ name: 'Bea Holt' });
  // Day -1 is yesterday, so the membership has expired when the screen opens.
  member.membership.expiryDate = clients.control().clock.day(-1);
  const app = await showHome();
  await userEvent.press(screen.getByText('Manage my membership'));

  // The membership changes while the website is open, so the app still holds the old one until
  // "Back" is pressed.
  member.membership = membership;
  make.profile(member);
  await userEvent.press(screen.getByLabelText('Back'));
  await app.settled();
  expect(screen.getByText('MY DATES')).toBeTruthy();
});

test('a member with an unknown type of membership sees a prompt instead of an empty screen', async () => {
  const { membership } = clients.control().make.owner(ADA);
  // `Object.assign` lets the test set a value that a plain assignment would check against the
  // field's type.
  Object.assign(membership, { membershipType: 'petsitter' });
  await showHome();
  expect(screen.getByText('Complete your listing')).toBeTruthy();
});

test('a failed reload keeps the content on screen', async () => {
  const { make } = clients.control();
  make.sit(make.listing(make.owner(ADA)), { from: 10, to: 12 });
  const app = await showHome();
  // Covers the requests of the owner's side, but only after the first load has filled the screen.
  clients.control().fail({ path: '*/owner/*', effect: 'refuse', status: 500 });
  await app.dispatch(actions.api.owner.loadOpenAssignments({ forceReload: true, shadowUpdate: true }));
  await app.settled();
  expect(screen.getByText('MY DATES')).toBeTruthy();
});

test.each([
  ['MY DATES', true],
  ['Your listing isn’t quite ready', false],
])('opened again after news, it shows no error over "%s" if the reloads fail', async (text, isPublished) => {
  const { make } = clients.control();
  const listing = make.listing(make.owner(ADA), isPublished ? {} : UNPUBLISHED);
  if (isPublished) make.sit(listing, { from: 10, to: 12 });
  const app = await showHome();
  // Outdated data is requested again when the scene opens. The recorded requests are cleared next,
  // so that the count below includes only the reloads.
  markAllOutdated('other');
  clients.control().requests.clear();
  clients.control().fail({ path: '/api/*', effect: 'fail' });
  await app.dispatch(actions.app.navigation.reset('Dashboard'));
  await app.settled();
  // Without this check the test would also pass if nothing had been reloaded. The error count then
  // shows that the failures stayed silent.
  expect(clients.requests().length).toBeGreaterThan(3);
  expect(selectors.app.getApp(app.state()).error.count).toBe(0);
  expect(screen.getByText(text)).toBeTruthy();
});

/**
 * Opens the home screen. `leaveFor` puts the app in the background for some seconds, and returns the requests for the
 * owner's lists that follow.
 */
async function showHomeToLeave() {
  // The spy must be in place before listeners are added, because `changeAppState` finds them in
  // its recorded calls. `mockClear` drops those of earlier tests.
  const listen = jest.spyOn(AppState, 'addEventListener');
  listen.mockClear();
  const app = await showHome();
  reloadOnReturn(app.store);
  // Keeps the clock from before `leaveFor` replaces `Date.now`. A replacement that called
  // `Date.now` itself would never return.
  const now = Date.now.bind(Date);
  const { requests } = clients.control();
  // Empties the record of requests, runs the steps and waits for the app, so the result holds only
  // what the steps have caused.
  const settle = async (steps: () => unknown) => {
    requests.clear();
    await act(async () => void steps());
    await app.settled();
    return clients.requests().filter((request) => request.includes('/owner/'));
  };
  const changeAppState = (state: AppStateStatus) => () => {
    for (const [, listener] of listen.mock.calls) listener(state);
  };
  // The clock moves between the two changes of state, and `seconds` counts from the real time, not
  // from the previous call. After `leaveFor(20)`, a call with 60 goes to the background at 20 and
  // returns at 60, an absence of about 40 seconds.
  async function leaveFor(seconds: number) {
    await settle(changeAppState('background'));
    jest.spyOn(Date, 'now').mockImplementation(() => now() + 1000 * seconds);
    return settle(changeAppState('active'));
  }
  return { ...app, settle, leaveFor };
}

test('a return to the app after half a minute reloads the lists, while the content stays on screen', async () => {
  const { make } = clients.control();
  make.sit(make.listing(make.owner(ADA)), { from: 10, to: 12 });
  const { leaveFor } = await showHomeToLeave();
  expect(await leaveFor(20)).toEqual([]);
  // Written as a sum because the first 20 seconds are already on the clock: the second absence
  // lasts 40.
  expect(await leaveFor(20 + 40)).toHaveLength(4);
  expect(screen.getByText('MY DATES')).toBeTruthy();
});

test('a return to the app re-renders only the cards whose sits have changed', async () => {
  const { make, clock } = clients.control();
  const member = make.combined(ADA);
  make.profile(member);
  const [home, other] = [make.listing(member), make.listing(make.owner({ name: 'Bea Holt' }))];
  const [gus, ivy] = ['Gus Reed', 'Ivy Bell'].map(makeSitter);
  // `open` is the first of the two sits, from day 10 to 12. With the three below, there are cards
  // for days 10, 20, 30, 40 and 50.
  const [open] = [10, 20].map((from) => make.sit(home, { from, to: from + 2 }));
  make.sit(home, { from: 30, to: 32, sitter: gus });
  make.sit(home, { from: 40, to: 42, sitter: ivy });
  make.sit(other, { from: 50, to: 52, sitter: member });
  const { leaveFor } = await showHomeToLeave();
  // Every card contains at least one icon.
  const icons = jest.spyOn(Icon.prototype, 'render');
  // A spy on the prototype sees the renders of all instances, including those mounted before it
  // was set.
  const dates = jest.spyOn(DateRangeListItem.prototype, 'render');
  await leaveFor(40);
  // Nothing has changed in the marketplace, so the reloaded records must not cause a render.
  expect(icons).not.toHaveBeenCalled();

  // The application concerns the sit of day 10, and the message comes from Gus, whose sit starts
  // on day 30. The cards of days 20, 40 and 50 have to stay untouched.
  make.application(open, makeSitter('Tom Hill'));
  make.message(member, gus, { by: 'sitter', body: 'Hello' });
  await leaveFor(40 + 40);
  // `contexts` holds the `this` of each call, here the component, whose start date tells which
  // card it belongs to. The sets ignore repeated renders of the same card.
  const renderedDates = (dates.mock.contexts as DateRangeListItem[]).map(({ props }) => props.startDate);
  expect(new Set(renderedDates)).toEqual(new Set([clock.day(10), clock.day(30)]));
});

test('on a new day the countdowns change at once, and the sits once there is a connection', async () => {
  const { make, clock } = clients.control();
  const listing = make.listing(make.owner({ name: 'Bea Holt' }));
  const sitter = makeSitter(ADA.name);
  // This sit ends today, and the next one starts in 5 days.
  make.sit(listing, { from: -3, to: 0, sitter });
  make.sit(listing, { from: 5, to: 7, sitter });
  const { store, dispatch, settle, leaveFor } = await showHomeToLeave();
  expect(screen.getByText('Ends today')).toBeTruthy();

  const setConnection = (isConnected: boolean) =>
    actions.app.updateConnectionStatus({ data: { isConnected } });
  // Without a connection the lists can't be reloaded, so the new countdown has to come from the
  // clock alone. The absence lasts until noon of the next day, which turns 5 days into 4.
  await dispatch(setConnection(false));
  // The sandbox runs in this process, so the date changes for it as well.
  await leaveFor((Date.parse(`${clock.day(1)}T12:00:00`) - Date.now()) / 1000);
  expect(screen.getByText('Starts in 4 days')).toBeTruthy();
  await dispatch(setConnection(true));
  // Once reloaded, the sit that ended on day 0 lies in the past: it leaves the current sits, and
  // the link to past ones appears.
  await settle(() => reloadAfterAbsence(store, Date.now()));
  expect(screen.queryByText('Current Sit')).toBeNull();
  expect(screen.getByText('View all past sits')).toBeTruthy();
});

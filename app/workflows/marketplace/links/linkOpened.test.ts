/*
 * Sends links through the shell's own listener to a client of the test server, then checks the
 * scene, the requests and the applied promo codes. `running` signs a member in and clears the
 * request log, and `listen` returns the function that taps a link. Tests that start signed out or
 * with a launch link call `start` and `listen` themselves. The waiting link is kept in
 * `AppConfig`, which the clients share.
 */
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { webPages } from '../../../model/webPages';
import { links } from '../../../platform/links';
import { selectors } from '../../../selectors/selectors';
import { receiveLinks } from '../../../shell/listeners/deepLinks';
import { type Client, clientsForTests } from '../../../testing/client';
import { texts } from '../../../texts/texts';

const { start, control, requests } = clientsForTests();
const { app } = actions;

const SITE = 'https://kindlewick.example';
const listingId = () => control().marketplace.listings.where(({ isApproved }) => isApproved)[0].id;
const listingLink = () =>
  `${SITE}/house-and-pet-sitting-assignments/portugal/lisbon/l/${listingId()}/?from=mail`;
/**
 * `linkOpened` sets this to null when it follows a link. After the reset below it is undefined, so
 * a null here shows that a link was really taken out.
 */
const pendingLink = () => AppConfig.launchOptions?.linkingUrl;

beforeEach(() => {
  // This is module state that outlives a test. A link left in it could be followed in the next
  // one.
  AppConfig.launchOptions = null;
});

/** Connects the shell's listener, as the app does when it first renders. Returns a function that taps a link. */
function listen(client: Client, launchLink: string | null = null) {
  jest.spyOn(links, 'getLaunchURL').mockResolvedValue(launchLink);
  const subscribe = jest.spyOn(links, 'subscribe');
  receiveLinks(client.store);
  // The spy also keeps the subscriptions of earlier clients. The last one belongs to the client
  // that has just been connected.
  const [[listener]] = subscribe.mock.calls.slice(-1);
  return async (url: string) => {
    listener({ url });
    await client.settled();
  };
}

async function running(name: string) {
  const client = await start();
  await client.signIn(`${name}@example.com`);
  // Drops the requests of the sign-in, so that `requests()` shows just what the links cause.
  control().requests.clear();
  return { client, tap: listen(client) };
}

test('a link to a listing loads and opens it, but does nothing while that listing is on top', async () => {
  const { client, tap } = await running('sitter');
  await tap(listingLink());
  expect([client.scene(), client.params()]).toEqual([
    'SitterOwnerListing',
    { id: listingId(), transition: 'fadeSlide' },
  ]);
  expect(selectors.getSearchListing(client.state(), listingId())).toMatchObject({ id: listingId() });
  expect(pendingLink()).toBeNull();

  const { navigation } = client.state();
  await tap(listingLink());
  // `toBe` compares identity: the second tap must leave the very same navigation state, and the
  // count of requests stays at 1.
  expect(client.state().navigation).toBe(navigation);
  expect(requests()).toHaveLength(1);
});

test('a link to a profile opens it without loading it, and replaces the open profile of another sitter', async () => {
  const { client, tap } = await running('owner');
  await tap(`${SITE}/house-and-pet-sitters/l/7`);
  // The first address has no country and the second has one. Both are read, and 812 takes the
  // place of 7 instead of being stacked on it.
  await tap(`${SITE}/house-and-pet-sitters/brazil/l/812/`);
  expect([client.stack(), client.params().id, requests()]).toEqual([
    ['Dashboard', 'OwnerSitterProfile'],
    '812',
    [],
  ]);
});

test('a link to a listing that a web page covers opens it again on top', async () => {
  const { client, tap } = await running('combined');
  await tap(listingLink());
  client.store.dispatch(openWebPage(webPages.ACCOUNTS_PROFILE_EDIT));
  // The first press finds the web page on top and opens the listing over it. The second finds that
  // listing on top and stops, so the stack is the same after both.
  for (const _press of ['first', 'second']) {
    await tap(listingLink());
    expect(client.stack()).toEqual(['Dashboard', 'SitterOwnerListing', 'WebView', 'SitterOwnerListing']);
  }
});

test('other links, and those without an id, open nothing', async () => {
  const { client, tap } = await running('combined');
  for (const path of [
    'blog/l/7',
    'house-and-pet-sitters/brazil/',
    'house-and-pet-sitting-assignments/l/x7',
  ]) {
    await tap(`${SITE}/${path}`);
  }
  expect([client.stack(), requests()]).toEqual([['Dashboard'], []]);
});

// The columns are the member, the query, the promo code that is applied, the final scene and the
// titles of the popups. The code ends before a hyphen, so `NO-SUCH` is applied as `NO`. The
// invalid code still leads to the plans, while a full member stays on the dashboard.
test.each([
  ['partial-owner', '?promo=PAWS25&from=mail', 'PAWS25', 'AccountAllMembershipPlans', []],
  [
    'partial-owner',
    '?promo=NO-SUCH',
    'NO',
    'AccountAllMembershipPlans',
    [texts.popup.promoCodeInvalid.title],
  ],
  ['partial-owner', '', undefined, 'AccountAllMembershipPlans', []],
  ['owner', '', undefined, 'Dashboard', []],
])(
  '%s opens the link to complete the membership with the query "%s"',
  async (name, query, promoCode, scene, popups) => {
    const { client, tap } = await running(name);
    await tap(`${SITE}/accounts/profile/complete/${query}`);
    expect(client.dispatched(app.account.applyPromoCode).map(({ data }) => data)).toEqual(
      promoCode ? [{ promoCode, currencyCode: 'GBP' }] : [],
    );
    expect(client.scene()).toBe(scene);
    expect(client.popups().map(({ title }) => title)).toEqual(popups);
  },
);

test('a link that has opened nothing is not followed again for the next member', async () => {
  const { client, tap } = await running('owner');
  // The promo code is applied, but no scene opens for a full member. The link must be gone even
  // so, or the next member's start would apply the code a second time.
  await tap(`${SITE}/accounts/profile/complete/?promo=PAWS25`);
  await client.perform(app.logout());
  await client.settled();
  await client.signIn('partial-owner@example.com');
  expect([client.dispatched(app.account.applyPromoCode).length, client.stack()]).toEqual([1, ['Search']]);
});

test('the link that launched the app opens once, on top of the member’s first scene', async () => {
  // This first client only leaves a signed-in sitter behind. The second one starts as the app does
  // after a restart, without a sign-in of its own.
  await running('sitter');
  const client = await start();
  listen(client, listingLink());
  await client.open();
  expect([client.flow(), client.stack()]).toEqual([
    'AppSitterRoot',
    ['SitterSearchListings', 'SitterOwnerListing'],
  ]);
  expect([client.dispatched(actions.api.search.loadListing).length, pendingLink()]).toEqual([1, null]);
});

test('a link waits for the sign-in and for the agreements, even while a web page covers these', async () => {
  const client = await start();
  const tap = listen(client);
  await client.open();
  // Nobody is signed in yet, so the link stays in the launch options.
  await tap(listingLink());
  expect(client.flow()).toBe('SignUpRoot');

  await client.signIn('agreements@example.com');
  await tap(listingLink());
  expect(client.scene()).toBe('PoliciesAgreements');
  client.store.dispatch(openWebPage(webPages.DASHBOARD));
  await tap(listingLink());
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'WebView']);

  // `startFlow` dispatches the waiting link again. It was tapped three times, yet the listing is
  // on the stack once.
  await client.perform(app.startFlow());
  expect(client.stack()).toEqual(['Dashboard', 'SitterOwnerListing']);
});

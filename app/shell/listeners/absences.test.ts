import type { UnknownAction } from 'redux';
import { actions, settings } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { type Load, mountedLoads } from '../../actions/mountedLoads';
import { getLastRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import { webPages } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { type Client, dispatchAndSettle } from '../../testing/client';
import { marketplaceForTests } from '../../testing/marketplace';
import { success } from '../../testing/stateAfter';
import { reloadAfterAbsence, reloadUncoveredScenes } from './absences';

const { owner } = actions.api;
const { back, modalPush } = actions.app.navigation;

const { createOwnerAndSitter, sent, control } = marketplaceForTests();

afterEach(() => mountedLoads.clear());

/**
 * Signs in an owner. `requestsDuring` runs steps, `requestsAfter` dispatches actions. Both return the paths that were requested
 * meanwhile, without "/api/v3/".
 */
async function open() {
  const { signIn, ...pair } = createOwnerAndSitter();
  const client = await signIn('owner');
  reloadUncoveredScenes(client.store);
  const requestsDuring = async (steps: () => unknown) => {
    control().requests.clear();
    await steps();
    await client.settled();
    return sent('/api/v3/').map(({ path }) => path.slice('/api/v3/'.length));
  };
  return {
    ...pair,
    client,
    requestsDuring,
    requestsAfter: (...steps: UnknownAction[]) => requestsDuring(() => dispatchAndSettle(client, ...steps)),
  };
}

const topKey = ({ state }: Client) => getLastRouteInActiveFlowScene(state().navigation)?.key;

/** Mounts loads in the scene on top, and sends them. */
async function mountLoads(client: Client, loads: readonly Load[]) {
  mountedLoads.add({ scene: topKey(client), getLoads: (isWanted = () => true) => loads.filter(isWanted) });
  await dispatchAndSettle(client, ...loads);
}

async function payOnSite(client: Client) {
  await dispatchAndSettle(client, openWebPage(webPages.EXPLORE_PLANS));
  const payment = { data: { previousPlan: { expiryDate: '2020-01-01' } }, callerScene: topKey(client) };
  await client.perform(actions.app.reloadAfterPaymentInWebView(payment));
}

/** The paths that reload the account and the member's own records, for a member who is both owner and sitter. */
const MEMBER_PATHS = ['account/', 'owner/listings/', 'sitter/profile/'];

test('after a visit to the website the scene on top reloads, and a covered scene when it is uncovered', async () => {
  const { client, home, sit, requestsAfter } = await open();
  await mountLoads(client, [owner.loadAssignment({ data: { id: sit.id, listingId: home.id } })]);
  await requestsAfter(modalPush({ scene: 'Notifications' }));
  await mountLoads(client, [owner.loadListingPets({ data: { listingId: home.id } }), owner.loadListings()]);

  const plan = (membershipType: string) => success(settings.account.loadMembership, { membershipType });
  await requestsAfter(plan('homeowner'), openWebPage(webPages.DASHBOARD), plan('combined'));
  expect((await requestsAfter(back())).sort()).toEqual(
    [...MEMBER_PATHS, `owner/listings/${home.id}/pets/`].sort(),
  );
  expect(await requestsAfter(back())).toEqual([`owner/assignments/${sit.id}/`]);
  await requestsAfter(modalPush({ scene: 'Notifications' }));
  expect(await requestsAfter(back())).toEqual([]);
});

test('after a visit to the website a list that the server has rejected is requested again, though other lists are not', async () => {
  const { client, home, requestsAfter } = await open();
  const list = owner.loadListingPets({ data: { listingId: home.id } });
  mountedLoads.add({ scene: topKey(client), getLoads: (isWanted) => (isWanted?.(list) ? [list] : []) });
  const stopFailing = control().fail({ path: '*/pets/', effect: 'refuse', status: 403 });
  await dispatchAndSettle(client, list);
  stopFailing();
  await requestsAfter(openWebPage(webPages.DASHBOARD));
  expect(await requestsAfter(back())).toContain(`owner/listings/${home.id}/pets/`);
});

test.each([
  ['it has no records of the member', webPages.TERMS_AND_CONDITIONS, back()],
  ['the session has ended there', webPages.DASHBOARD, actions.app.logout()],
])('nothing is reloaded after a page of the website if %s', async (_why, page, leaving) => {
  const { client, requestsAfter } = await open();
  await mountLoads(client, [owner.loadListings()]);
  await requestsAfter(openWebPage(page));
  expect((await requestsAfter(leaving)).filter((path) => path !== 'account/app/')).toEqual([]);
});

test.each([
  [
    'uncovered',
    0,
    (client: Client) => dispatchAndSettle(client, modalPush({ scene: 'Notifications' }), back()),
  ],
  [
    'on top when the member returns or the phone is back online',
    1,
    ({ store }: Client) => reloadAfterAbsence(store, Date.now()),
  ],
  ['uncovered by a payment', 1, payOnSite],
])(
  'once its scene is %s, a failed load is repeated until it succeeds, and a rejected one %d times',
  async (_when, times, show) => {
    const { client, home, sit, requestsDuring } = await open();
    const failingPath = `owner/listings/${home.id}/pets/`;
    const rejectedPath = `owner/assignments/${sit.id}/`;
    const replyWith = (path: string, status: number) =>
      control().fail({ path: `/api/v3/${path}`, effect: 'refuse', status });
    const stopFailing = replyWith(failingPath, 500);
    replyWith(rejectedPath, 403);
    const pets = owner.loadListingPets({ data: { listingId: home.id } });
    await mountLoads(client, [
      pets,
      owner.loadAssignment({ data: { id: sit.id, listingId: home.id } }),
      owner.loadListings(),
    ]);
    const requestedPaths = async (steps: () => unknown) =>
      (await requestsDuring(steps)).filter((path) => [failingPath, rejectedPath].includes(path));
    // Loads that have failed less than 10 s ago wait until another request gets through.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11_000);
    const first = await requestedPaths(() => show(client));
    expect(first).toContain(failingPath);
    expect(first.filter((path) => path === rejectedPath)).toHaveLength(times);
    stopFailing();
    const { setTimeout: wait } = globalThis;
    // 2500 ms is the first pause of `retryWithBackoff`.
    const shortTimeout = (run: () => void, ms?: number) => wait(run, ms === 2500 ? 0 : ms);
    jest.spyOn(globalThis, 'setTimeout').mockImplementation(shortTimeout as typeof setTimeout);
    await client.until(() => selectors.app.getProgress(client.state(), pets).hasSucceeded);
    expect(
      await requestedPaths(() => dispatchAndSettle(client, modalPush({ scene: 'Notifications' }), back())),
    ).toEqual([]);
  },
);

test('the scene on top reloads after more than 30 s away, and after more than 10 s if it shows the plans', async () => {
  const { client, requestsDuring, requestsAfter } = await open();
  await mountLoads(client, [owner.loadOpenAssignments()]);
  const requestedPaths = async (seconds: number) =>
    (await requestsDuring(() => reloadAfterAbsence(client.store, Date.now() - 1000 * seconds))).filter(
      (path) => /open/.test(path),
    );
  expect(await requestedPaths(25)).toEqual([]);
  expect(await requestedPaths(31)).toEqual(['owner/assignments/open/']);

  await requestsAfter(openWebPage(webPages.EXPLORE_PLANS));
  await mountLoads(client, [owner.loadOpenAssignments()]);
  expect(await requestedPaths(11)).toEqual(['owner/assignments/open/']);
});

test('after a longer absence, missed messages are requested first in a conversation, and last on other pages', async () => {
  const { client, showThread, requestsDuring } = await open();
  async function getFirstRequest() {
    await mountLoads(client, [owner.loadOpenAssignments()]);
    const { length } = client.seen;
    await requestsDuring(() => reloadAfterAbsence(client.store, Date.now() - 31_000));
    const requested = [settings.messages.load, settings.owner.loadOpenAssignments].map(
      (row) => row.REQUESTED,
    );
    return client.seen.slice(length).find(({ type }) => requested.includes(type))?.type;
  }
  expect(await getFirstRequest()).toBe(settings.owner.loadOpenAssignments.REQUESTED);
  showThread(client, 'owner');
  expect(await getFirstRequest()).toBe(settings.messages.load.REQUESTED);
});

test("after a longer absence the owner's sits with new messages reload, because these may have been read on another device", async () => {
  const { client, owner: ada, sitter, sit, requestsDuring } = await open();
  const { make, marketplace } = control();
  make.application(sit, sitter);
  make.message(ada, sitter, { by: 'sitter', body: 'Hello' });
  const hasNews = () => selectors.app.hasOwnerNewNotifications(client.state());
  const countSitLoads = async () => {
    const paths = await requestsDuring(() => reloadAfterAbsence(client.store, Date.now() - 31_000));
    return paths.filter((path) => /assignments/.test(path)).length;
  };
  expect(await countSitLoads()).toBe(0);
  await dispatchAndSettle(client, owner.loadOpenAssignments({ forceReload: true }));
  expect(hasNews()).toBe(true);
  for (const message of marketplace.messages.where(() => true)) message.isRead = true;
  const stopFailing = control().fail({ path: '/api/v3/owner/assignments/*', effect: 'fail' });
  await countSitLoads();
  expect(hasNews()).toBe(true);
  stopFailing();
  await client.until(() => !hasNews());
  await client.settled();
  expect(await countSitLoads()).toBe(0);
});

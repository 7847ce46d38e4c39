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

/** An owner on her first scene. Each step gives the paths that were asked for, without the common beginning. */
async function open() {
  const { signIn, ...pair } = createOwnerAndSitter();
  const client = await signIn('owner');
  reloadUncoveredScenes(client.store);
  const collectRequests = async (steps: () => unknown) => {
    control().requests.clear();
    await steps();
    await client.settled();
    return sent('/api/v3/').map(({ path }) => path.slice('/api/v3/'.length));
  };
  return {
    ...pair,
    client,
    take: collectRequests,
    after: (...steps: UnknownAction[]) => collectRequests(() => dispatchAndSettle(client, ...steps)),
  };
}

const topKey = ({ state }: Client) => getLastRouteInActiveFlowScene(state().navigation)?.key;

/** What the scene on top loads as it is drawn. */
async function mountLoads(client: Client, loads: readonly Load[], staleAfter?: number) {
  mountedLoads.add({
    scene: topKey(client),
    staleAfter,
    getLoads: (isWanted = () => true) => loads.filter(isWanted),
  });
  await dispatchAndSettle(client, ...loads);
}

async function payOnSite(client: Client) {
  await dispatchAndSettle(client, openWebPage(webPages.EXPLORE_PLANS));
  const payment = { data: { previousPlan: { expiryDate: '2020-01-01' } }, callerScene: topKey(client) };
  await client.perform(actions.app.reloadAfterPaymentInWebView(payment));
}

/** Whoever is by then an owner and a sitter is known by these. */
const OF_MEMBER = ['account/', 'owner/listings/', 'sitter/profile/'];

test('back from the site, what shows is loaded again, and a covered scene once it is uncovered', async () => {
  const { client, home, sit, after } = await open();
  await mountLoads(client, [owner.loadAssignment({ data: { id: sit.id, listingId: home.id } })]);
  await after(modalPush({ scene: 'Notifications' }));
  await mountLoads(client, [owner.loadListingPets({ data: { listingId: home.id } }), owner.loadListings()]);

  const plan = (membershipType: string) => success(settings.account.loadMembership, { membershipType });
  await after(plan('homeowner'), openWebPage(webPages.DASHBOARD), plan('combined'));
  expect((await after(back())).sort()).toEqual([...OF_MEMBER, `owner/listings/${home.id}/pets/`].sort());
  expect(await after(back())).toEqual([`owner/assignments/${sit.id}/`]);
  await after(modalPush({ scene: 'Notifications' }));
  expect(await after(back())).toEqual([]);
});

test('back from the site, a list that loads by itself is asked for again if it had been refused', async () => {
  const { client, home, after } = await open();
  const list = owner.loadListingPets({ data: { listingId: home.id } });
  mountedLoads.add({ scene: topKey(client), getLoads: (isWanted) => (isWanted?.(list) ? [list] : []) });
  const stopFailing = control().fail({ path: '*/pets/', effect: 'refuse', status: 403 });
  await dispatchAndSettle(client, list);
  stopFailing();
  await after(openWebPage(webPages.DASHBOARD));
  expect(await after(back())).toContain(`owner/listings/${home.id}/pets/`);
});

test.each([
  ['it says only what holds for all', webPages.TERMS_AND_CONDITIONS, back()],
  ['the session ended there', webPages.DASHBOARD, actions.app.logout()],
])('nothing is loaded after a page of the site if %s', async (_why, page, leaving) => {
  const { client, after } = await open();
  await mountLoads(client, [owner.loadListings()]);
  await after(openWebPage(page));
  expect((await after(leaving)).filter((path) => path !== 'account/app/')).toEqual([]);
});

test.each([
  [
    'uncovered',
    0,
    (client: Client) => dispatchAndSettle(client, modalPush({ scene: 'Notifications' }), back()),
  ],
  [
    'shown when the member or the line returns',
    1,
    ({ store }: Client) => reloadAfterAbsence(store, Date.now()),
  ],
  ['uncovered by a payment', 1, payOnSite],
])(
  'what is lost is asked for until it comes once its scene is %s, what is refused %d times',
  async (_when, times, show) => {
    const { client, home, sit, take } = await open();
    const lost = `owner/listings/${home.id}/pets/`;
    const refused = `owner/assignments/${sit.id}/`;
    const refuse = (path: string, status: number) =>
      control().fail({ path: `/api/v3/${path}`, effect: 'refuse', status });
    const stopFailing = refuse(lost, 500);
    refuse(refused, 403);
    const pets = owner.loadListingPets({ data: { listingId: home.id } });
    await mountLoads(client, [
      pets,
      owner.loadAssignment({ data: { id: sit.id, listingId: home.id } }),
      owner.loadListings(),
    ]);
    const requestedPaths = async (steps: () => unknown) =>
      (await take(steps)).filter((path) => [lost, refused].includes(path));
    const first = await requestedPaths(() => show(client));
    expect(first).toContain(lost);
    expect(first.filter((path) => path === refused)).toHaveLength(times);
    stopFailing();
    const { setTimeout: wait } = globalThis;
    const shortTimeout = (run: () => void, ms?: number) => wait(run, ms === 5000 ? 0 : ms);
    jest.spyOn(globalThis, 'setTimeout').mockImplementation(shortTimeout as typeof setTimeout);
    await client.until(() => selectors.app.getProgress(client.state(), pets).hasSucceeded);
    expect(
      await requestedPaths(() => dispatchAndSettle(client, modalPush({ scene: 'Notifications' }), back())),
    ).toEqual([]);
  },
);

test('what is to be fresh is loaded again after a longer absence', async () => {
  const { client, take } = await open();
  await mountLoads(client, [owner.loadOpenAssignments({ forceReload: true })], 30);
  const requestedPaths = async (seconds: number) =>
    (await take(() => reloadAfterAbsence(client.store, Date.now() - 1000 * seconds))).filter((path) =>
      /open/.test(path),
    );
  expect(await requestedPaths(25)).toEqual([]);
  expect(await requestedPaths(31)).toEqual(['owner/assignments/open/']);
});

test('after a longer absence an owner whose dates have news hears that they were read on another phone', async () => {
  const { client, owner: ada, sitter, sit, take } = await open();
  const { make, marketplace } = control();
  make.application(sit, sitter);
  make.message(ada, sitter, { by: 'sitter', body: 'Hello' });
  const hasNews = () => selectors.app.hasOwnerNewNotifications(client.state());
  const requestedPaths = async () => {
    const paths = await take(() => reloadAfterAbsence(client.store, Date.now() - 31_000));
    return paths.filter((path) => /assignments/.test(path)).length;
  };
  expect(await requestedPaths()).toBe(0);
  await dispatchAndSettle(client, owner.loadOpenAssignments({ forceReload: true }));
  expect(hasNews()).toBe(true);
  for (const message of marketplace.messages.where(() => true)) message.isRead = true;
  const stopFailing = control().fail({ path: '/api/v3/owner/assignments/*', effect: 'fail' });
  await requestedPaths();
  expect(hasNews()).toBe(true);
  stopFailing();
  await client.until(() => !hasNews());
  await client.settled();
  expect(await requestedPaths()).toBe(0);
});

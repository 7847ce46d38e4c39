import { plansQuery } from '../../model/plansQuery';
import { selectors } from '../../selectors/selectors';
import { clientsForTests, delayReplies } from '../../testing/client';
import { actions } from '../actions';

const { start, control, requests } = clientsForTests();
const { plans, search } = actions.api;

const typed = (text: string) => search.loadPlaces({ filters: { search: text }, forceReload: true });
const nearest = search.loadNearest({ filters: { lat: 35, lon: 135.7 }, forceReload: true });

test.each([
  ['/locis/v1/predictions', typed('B')],
  ['/locis/v1/nearest', nearest],
])('places from %s are ignored if they arrive after those of a later search', async (path, earlier) => {
  const client = await start();
  const release = await delayReplies({ client, control }, { path }, earlier);
  await client.request(typed('Brist'));
  await release();
  expect(selectors.getSearchPlaces(client.state())[0]).toMatchObject({ name: 'Bristol' });
  expect(selectors.app.getProgress(client.state(), earlier).hasEnded).toBe(true);
});

test('a record keeps the data of the latest request if an earlier reply arrives after it', async () => {
  const client = await start();
  await client.signIn('owner@example.com');
  const load = actions.api.account.load({ forceReload: true });
  const late = { path: '/api/v3/account/', effect: 'late' } as const;
  const release = await delayReplies({ client, control }, late, load);
  const member = control().marketplace.memberByEmail('owner@example.com');
  Object.assign(member?.settings ?? {}, { firstName: 'Adele' });
  await client.request({ ...load });
  await release();
  expect(selectors.getAccountSettings(client.state()).firstName).toBe('Adele');
  expect(selectors.app.getProgress(client.state(), load).hasSucceeded).toBe(true);
});

test('plans show the prices of the currency that was picked last', async () => {
  const client = await start();
  const load = (currency: string) => plans.load({ filters: plansQuery(currency), forceReload: true });
  const release = await delayReplies({ client, control }, { path: '/api/v3/plans/' }, load('USD'));
  await client.request(load('EUR'));
  await release();
  expect(selectors.getPlans(client.state())[0].currencyCode).toBe('EUR');
});

describe('a change of currency while an earlier one is in flight', () => {
  const path = '/api/v3/account/membership-plan/incomplete/';
  const { account } = actions.api;
  const pick = (currencyCode: string) =>
    account.updateIncompleteMembershipPlan({ data: { currencyCode }, forceReload: true });

  async function pickTwice() {
    const client = await start();
    await client.signIn('partial-sitter@example.com');
    const release = await delayReplies({ client, control }, { path }, pick('USD'));
    client.store.dispatch(pick('EUR'));
    // Time for the second change to arrive, if it didn't wait for the first.
    await client.request(account.loadSettings({ forceReload: true }));
    return { client, release };
  }

  test('decides which currency the server stores', async () => {
    const { client, release } = await pickTwice();
    await release();
    const chosenPlan = await client.request(account.loadIncompleteMembershipPlan({ forceReload: true }));
    expect(chosenPlan?.data).toMatchObject({ currencyCode: 'EUR' });
  });

  test('is not sent after a logout', async () => {
    const { client, release } = await pickTwice();
    client.store.dispatch(actions.app.logout());
    await release();
    expect(requests().filter((request) => request === `PUT ${path}`)).toHaveLength(1);
  });
});

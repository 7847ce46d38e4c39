import { plansQuery } from '../../model/plansQuery';
import { selectors } from '../../selectors/selectors';
import { answerLate, clientsForTests } from '../../testing/client';
import { actions } from '../actions';

const { start, control } = clientsForTests();
const { plans, search } = actions.api;

const typed = (text: string) => search.loadPlaces({ filters: { search: text }, forceReload: true });
const nearest = search.loadNearest({ filters: { lat: 35, lon: 135.7 }, forceReload: true });

test.each([
  ['/locis/v1/predictions', typed('B')],
  ['/locis/v1/nearest', nearest],
])('places from %s that come after those of a later question are dropped', async (path, earlier) => {
  const client = await start();
  const answer = await answerLate({ client, control }, { path }, earlier);
  await client.request(typed('Brist'));
  await answer();
  expect(selectors.getSearchPlaces(client.state())).toMatchObject([{ name: 'Bristol' }]);
  expect(selectors.app.getProgress(client.state(), earlier).hasEnded).toBe(true);
});

test('the currency picked last prices the plans', async () => {
  const client = await start();
  const load = (currency: string) => plans.load({ filters: plansQuery(currency), forceReload: true });
  const answer = await answerLate({ client, control }, { path: '/api/v3/plans/' }, load('USD'));
  await client.request(load('EUR'));
  await answer();
  expect(selectors.getPlans(client.state())[0].currencyCode).toBe('EUR');
});

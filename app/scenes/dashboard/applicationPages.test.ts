/*
 * Checks that a sitter's paged list of applications stays complete when records enter or leave it
 * by another way than paging. Each test loads the first page against a test marketplace, disturbs
 * the list, loads further, and compares the ids shown with the order of creation.
 */
import { actions } from '../../actions/actions';
import { createNextPageLoad } from '../../actions/requests/nextPage';
import { selectors } from '../../selectors/selectors';
import { marketplaceForTests } from '../../testing/marketplace';
import { loadApplications } from './applicationPages';
import { getDashboardLoads } from './Dashboard/loads';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { api } = actions;

/** A sitter has applied for 25 sits, one a week, and has loaded the first ten applications. */
async function manyApplications() {
  const { make, home, sitter, signIn } = createOwnerAndSitter();
  const applications = Array.from({ length: 25 }, (_, week) =>
    make.application(make.sit(home, { from: 7 * week + 20, to: 7 * week + 23 }), sitter),
  );
  const client = await signIn('sitter');
  // Reads the store anew at each call, so the same function serves before and after a load.
  const shown = () =>
    selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted(client.state()).map(({ id }) => id);
  const nextPage = () =>
    client.request(
      createNextPageLoad(loadApplications(), selectors.getSitterApplicationsCursor(client.state()) ?? ''),
    );
  await client.request(loadApplications());
  return { make, home, client, applications, ids: applications.map(({ id }) => id), shown, nextPage };
}

test('loading a single application of a later page does not make the next pages skip those before it', async () => {
  const { client, ids, shown, nextPage } = await manyApplications();
  // The twentieth application belongs to the second page, so eleven are shown with a gap before
  // the last. Two more pages of ten must still fetch the nine in between and end at 25.
  await client.request(api.sitter.loadApplication({ data: { id: ids[19] } }));
  expect(shown()).toEqual([...ids.slice(0, 10), ids[19]]);
  await nextPage();
  await nextPage();
  expect(shown()).toEqual(ids);
});

test('a new application for a distant sit does not make the next pages skip any', async () => {
  const { make, home, client, ids, shown, nextPage } = await manyApplications();
  // The last of the 25 sits starts on day 188, so one from day 400 sorts behind them all.
  const { id: assignmentId } = make.sit(home, { from: 400, to: 405 });
  await client.request(api.sitter.createApplication({ data: { assignmentId, message: 'Hello' } }));
  await nextPage();
  await nextPage();
  expect(shown()).toEqual([...ids, expect.any(String)]);
});

test('a declined application disappears when the home screen loads again, and the others stay', async () => {
  const { client, applications, ids, shown, nextPage } = await manyApplications();
  await nextPage();
  applications[14].hasOwnerDeclined = true;
  control().requests.clear();
  for (const load of getDashboardLoads(client.state())) client.store.dispatch(load);
  await client.settled();
  // Twenty were shown before the reload. Without the declined one, the list is filled up again to
  // twenty by the twenty-first, `ids[20]`.
  expect(shown()).toEqual(ids.slice(0, 21).filter((id) => id !== ids[14]));
});

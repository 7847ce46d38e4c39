import { actions } from '../../actions/actions';
import { NAVIGATE } from '../../actions/app/navigation';
import { answerLate } from '../../testing/client';
import { marketplaceForTests, openFlow, openPages } from '../../testing/marketplace';

const { meet, control } = marketplaceForTests();
const { back } = actions.app.navigation;

/** The owner declines on the last page of a flow, and the answer waits until it is called for. */
async function decline() {
  const { make, sit, home, newSitter, signIn } = meet();
  const { id } = make.application(sit, newSitter('Max Lane'));
  const client = await signIn('owner');
  const callerScene = openFlow(client);
  const data = { id, assignmentId: sit.id, listingId: home.id, callerScene };
  const path = `/api/v3/owner/listings/${home.id}/assignments/${sit.id}/applications/${id}/`;
  const answer = await answerLate(
    { client, control },
    { path },
    actions.api.owner.declineOpenAssignmentApplication({ data, sentFrom: 'last-page' }),
  );
  return { client, answer };
}

test('an answer closes the flow whose page is on show', async () => {
  const { client, answer } = await decline();
  await answer();
  expect(openPages(client)).toEqual([]);
});

test('an answer to a page that was covered meanwhile leads nobody away, and closes it on return', async () => {
  const { client, answer } = await decline();
  client.store.dispatch({ type: NAVIGATE, routeName: 'PastAssignments', key: 'cover' });
  await answer();
  expect([client.scene(), openPages(client)]).toEqual(['PastAssignments', ['flow', 'last-page']]);
  expect(client.toasts()).toEqual(['Application declined']);
  client.store.dispatch(back('cover'));
  expect(openPages(client)).toEqual([]);
});

test('an answer closes what is left of its flow, and nothing else', async () => {
  const { client, answer } = await decline();
  client.store.dispatch(back('last-page'));
  await answer();
  expect(openPages(client)).toEqual([]);

  const other = await decline();
  other.client.store.dispatch(back('flow'));
  other.client.store.dispatch({ type: NAVIGATE, routeName: 'PastAssignments', key: 'other' });
  await other.answer();
  expect(other.client.scene()).toBe('PastAssignments');
});

import { actions } from '../../actions/actions';
import { NAVIGATE } from '../../actions/app/navigation';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { delayReplies } from '../../testing/client';
import { marketplaceForTests, openFlow } from '../../testing/marketplace';
import { texts } from '../../texts/texts';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { back } = actions.app.navigation;

/** The owner declines on the last page of a flow, and the answer waits until it is called for. */
async function decline() {
  const { make, sit, home, newSitter, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, newSitter('Max Lane'));
  const client = await signIn('owner');
  const callerScene = openFlow(client);
  const data = { id, assignmentId: sit.id, listingId: home.id };
  const path = `/api/v3/owner/listings/${home.id}/assignments/${sit.id}/applications/${id}/`;
  const answer = await delayReplies(
    { client, control },
    { path },
    actions.api.owner.declineOpenAssignmentApplication({ data, callerScene }),
  );
  return { client, answer };
}

const open = (key: string, callerScene?: string) => ({
  type: NAVIGATE,
  routeName: 'PastAssignments',
  key,
  params: { callerScene },
});

test.each([
  ['whose last page is on show', [], []],
  ['whose first page the member has gone back to', [back('last-page')], []],
  ['that the member has gone back in, and on again', [back('last-page'), open('again', 'flow')], []],
  ['under another page, which stays', [open('cover')], ['cover']],
  ['that the member has left for another page', [back('flow'), open('other')], ['other']],
])('an answer closes the flow %s', async (_, moves, remaining) => {
  const { client, answer } = await decline();
  for (const move of moves) client.store.dispatch(move);
  await answer();
  const [, ...pages] = getActiveFlowRoot(client.state().navigation).flowScene.routes;
  expect(pages.map(({ key }) => key)).toEqual(remaining);
  expect(client.toasts()).toEqual([texts.toast.applicationDeclined]);
});

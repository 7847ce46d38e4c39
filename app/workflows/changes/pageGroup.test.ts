import { actions } from '../../actions/actions';
import { NAVIGATE } from '../../actions/app/navigation';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { delayReplies } from '../../testing/client';
import { marketplaceForTests, openPageGroup } from '../../testing/marketplace';
import { texts } from '../../texts/texts';

const { createOwnerAndSitter, control } = marketplaceForTests();
const { back } = actions.app.navigation;

/**
 * Declines an application on the last of two pages that belong together. Returns the function that delivers the
 * server's reply.
 */
async function decline() {
  const { make, sit, home, newSitter, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, newSitter('Max Lane'));
  const client = await signIn('owner');
  const callerScene = openPageGroup(client);
  const data = { id, assignmentId: sit.id, listingId: home.id };
  const path = `/api/v3/owner/listings/${home.id}/assignments/${sit.id}/applications/${id}/`;
  const deliverReply = await delayReplies(
    { client, control },
    { path },
    actions.api.owner.declineOpenAssignmentApplication({ data, callerScene }),
  );
  return { client, deliverReply };
}

const open = (key: string, callerScene?: string) => ({
  type: NAVIGATE,
  routeName: 'PastAssignments',
  key,
  params: { callerScene },
});

test.each([
  ['while its last page is on top', [], []],
  ['after the member has gone back to its first page', [back('last-page')], []],
  ['after the member has gone back and forward again', [back('last-page'), open('again', 'flow')], []],
  ['below another page, which stays open', [open('cover')], ['cover']],
  ['but not the page that the member has opened after leaving it', [back('flow'), open('other')], ['other']],
])('a success closes the pages that sent the change %s', async (_, moves, remaining) => {
  const { client, deliverReply } = await decline();
  for (const move of moves) client.store.dispatch(move);
  await deliverReply();
  const [, ...pages] = getActiveFlowRoot(client.state().navigation).flowScene.routes;
  expect(pages.map(({ key }) => key)).toEqual(remaining);
  expect(client.toasts()).toEqual([texts.toast.applicationDeclined]);
});

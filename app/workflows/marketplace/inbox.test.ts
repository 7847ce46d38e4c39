import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { marketplaceForTests } from '../../testing/marketplace';

const { api, app } = actions;
const { meet, sent, control } = marketplaceForTests();

/** Ada talks with Gus and Ida as an owner, and with Ida as a sitter too. */
async function inbox() {
  const { make, owner: ada, sitter: gus, sit, home, newSitter, signIn } = meet();
  const ida = make.combined({ name: 'Ida Finch' });
  make.profile(ida);
  make.listing(ida);
  make.profile(ada);
  make.message(ada, gus, { by: 'sitter', body: 'Gus', minutesAgo: 1 });
  make.message(ada, ida, { by: 'sitter', body: 'Ida the sitter', minutesAgo: 2 });
  make.message(ida, ada, { by: 'owner', body: 'Ida the owner', minutesAgo: 3 });
  const client = await signIn('owner');
  await client.perform(app.messages.loadInbox());
  const rows = () => selectors.getInboxMessages(client.state());
  const archived = () => selectors.getArchivedMessages(client.state());
  const lists = () => [rows(), archived()].map((list) => list.map(({ body }) => body));
  const move = async (action: Parameters<typeof client.perform>[0]) => {
    await client.perform(action);
    await client.settled();
  };
  return { client, make, sit, home, newSitter, rows, archived, lists, move };
}

const ALL = ['Gus', 'Ida the sitter', 'Ida the owner'];

it('moves a mixed selection by one request for each side, there and back and there again', async () => {
  const { client, rows, archived, lists, move } = await inbox();
  const [gus, ida] = rows().map(({ contactId }) => contactId);
  await move(app.messages.archiveMessages({ data: rows() }));
  expect(
    sent('/conversations/')
      .map(({ path, body }) => [path, body])
      .sort(),
  ).toEqual([
    ['/api/v3/owner/conversations/batch/', { contactIds: [gus, ida], hasHomeownerArchived: true }],
    [`/api/v3/sitter/conversations/${ida}/`, { contactId: ida, hasHousesitterArchived: true }],
  ]);
  expect(lists()).toEqual([[], ALL]);
  await move(app.messages.unarchiveMessages({ data: archived() }));
  expect(lists()).toEqual([ALL, []]);
  await move(app.messages.archiveMessages({ data: rows().slice(2) }));
  expect(lists()).toEqual([ALL.slice(0, 2), ALL.slice(2)]);
  expect(client.toasts()).toEqual(['Archived', 'Unarchived', 'Archived']);
});

it('says "Archived" neither of nothing nor of what the server refused', async () => {
  const { client, rows, lists, move } = await inbox();
  await move(app.messages.archiveMessages({ data: [] }));
  expect(sent('/conversations/')).toEqual([]);
  control().fail({ path: '*/sitter/conversations/*', effect: 'refuse' });
  await move(app.messages.archiveMessages({ data: rows() }));
  expect([client.toasts(), lists()]).toEqual([[], [ALL.slice(2), ALL.slice(0, 2)]]);
});

it('loads the inbox again only after the member has written, and without a loading state', async () => {
  const { client, make, sit, home, newSitter, rows } = await inbox();
  const show = () => client.perform(app.messages.loadInbox());
  await show();
  expect(sent('/messages/').map(({ query }) => query)).toEqual([{ limit: '12', group_by_membership: '1' }]);

  const { id } = make.application(sit, newSitter('Max Lane'), { message: null });
  await client.request(
    api.owner.declineOpenAssignmentApplication({ data: { id, assignmentId: sit.id, listingId: home.id } }),
  );
  await client.settled();
  control().fail({ path: '*/messages/', effect: 'refuse', times: 1 });
  const failing = show();
  expect(selectors.app.getProgress(client.state(), api.messages.load()).hasSucceeded).toBe(true);
  await failing;
  await show();
  await show();
  expect([rows()[0].type, sent('/messages/').length]).toEqual(['application-declined', 3]);
});

it('shows that it is loading the first time, also when the member has written before', async () => {
  const client = await meet().signIn('owner');
  client.store.dispatch(app.messages.markInboxStale());
  client.store.dispatch(app.messages.loadInbox());
  expect(selectors.app.getProgress(client.state(), api.messages.load()).isRunning).toBe(true);
});

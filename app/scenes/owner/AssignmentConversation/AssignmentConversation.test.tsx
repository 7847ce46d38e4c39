import { act, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import type { SceneTarget } from '../../../model/navigation/params';
import { actionSheet } from '../../../platform/actionSheet';
import { selectors } from '../../../selectors/selectors';
import { reloadAfterAbsence } from '../../../shell/listeners/absences';
import { loseReplyOnce } from '../../../testing/client';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { texts } from '../../../texts/texts';

const clients = marketplaceForTests();

type Pair = ReturnType<typeof clients.createOwnerAndSitter>;

async function open({ owner, home }: Pair, sit: { id: string }) {
  const params = { assignmentId: sit.id, listingId: home.id };
  const app = await showScene('AssignmentConversation', params, { clients, member: owner.settings.email });
  await app.settled();
  return app;
}

afterEach(() => jest.restoreAllMocks());

test('a row shows the latest message of its conversation, and opens it', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, owner, sitter, sit } = pair;
  make.application(sit, sitter, { message: 'May I?' });
  make.message(owner, sitter, { by: 'sitter', body: 'First', minutesAgo: 5 });
  const app = await open(pair, sit);
  expect(screen.getByText('1 applicant')).toBeVisible();
  expect(screen.getByText('First')).toBeVisible();

  make.message(owner, sitter, { by: 'sitter', body: 'Second' });
  await app.dispatch(actions.app.owner.loadNewConversation({ data: { contactId: sitter.id } }));
  await userEvent.press(await screen.findByText('Second'));
  await app.settled();
  expect(app.params()).toMatchObject({ contactType: 'sitter', ownerId: owner.id, sitterId: sitter.id });
});

test('the number of applicants matches the rows, also after a new application or an absence', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, owner, home, sit, sitter, newSitter } = pair;
  make.application(sit, sitter);
  const app = await showScene('Dashboard', {}, { clients, member: owner.settings.email });
  await app.settled();
  make.application(sit, newSitter('Ivy Lowe'));
  const params = { assignmentId: sit.id, listingId: home.id };
  await app.dispatch(actions.app.navigation.modal({ scene: 'AssignmentConversation', params }));
  await app.settled();
  expect(screen.getByText('Ivy')).toBeVisible();
  expect(screen.getByText('2 applicants')).toBeVisible();

  make.application(sit, newSitter('Joe Park'));
  await act(async () => reloadAfterAbsence(app.store, Date.now() - 31_000));
  await app.settled();
  expect(screen.getByText('Joe')).toBeVisible();
  expect(screen.getByText('3 applicants')).toBeVisible();
});

test('the rows are up to date after the owner has moved the dates and invited a sitter in a conversation above', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, owner, home, sit, sitter, newSitter } = pair;
  make.application(sit, sitter);
  const invited = newSitter('Ivy Lowe');
  const app = await open(pair, sit);
  pair.showThread(app, 'owner');
  await app.settled();
  const { clock, marketplace } = clients.control();
  const dates = { startDate: clock.day(20), endDate: clock.day(27) };
  await act(async () => {
    await app.request(
      actions.api.owner.updateListingOpenAssignment({ data: { id: sit.id, listingId: home.id, ...dates } }),
    );
  });
  const profileId = marketplace.profileOf(invited.id)?.id ?? '';
  const parties = { ownerId: owner.id, sitterId: invited.id, profileId, listingId: home.id };
  await app.dispatch(actions.app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
  await app.dispatch(actions.app.owner.createInvitation({ data: parties }));
  await app.settled();
  while (app.scene() !== 'AssignmentConversation') await app.dispatch(actions.app.navigation.back());
  await app.settled();
  expect(screen.getByText('Ivy')).toBeVisible();
  expect(screen.getByText(/^Edited dates/)).toBeVisible();
});

test('after an absence, the times of unchanged messages are updated', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, owner, sitter, sit } = pair;
  make.application(sit, sitter);
  make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 3 });
  const app = await open(pair, sit);
  expect(screen.getByText('3 minutes ago')).toBeVisible();
  const leftAt = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(leftAt + 600_000);
  await act(async () => reloadAfterAbsence(app.store, leftAt));
  await app.settled();
  expect(screen.getByText('13 minutes ago')).toBeVisible();
});

test('a long press archives a conversation with a request of its own, but never that of the confirmed sitter', async () => {
  const confirm = jest.spyOn(actionSheet, 'confirm').mockResolvedValue(true);
  const pair = clients.createOwnerAndSitter();
  const sit = pair.make.sit(pair.home, { from: 30, to: 35, sitter: pair.sitter });
  const others = ['Ivy Lowe', 'Joe Park'].map(pair.newSitter);
  for (const other of others) pair.make.application(sit, other);
  const app = await open(pair, sit);

  await userEvent.longPress(screen.getByText('Gus'));
  expect(confirm).not.toHaveBeenCalled();
  await userEvent.longPress(screen.getByText('Ivy'));
  await userEvent.longPress(screen.getByText('Joe'));
  await app.settled();
  expect(app.dispatched(actions.api.owner.archiveConversations)).toMatchObject(
    others.map(({ id }) => ({ data: { contactId: id } })),
  );
  expect(screen.queryByText(/^(Ivy|Joe)$/)).toBeNull();
  expect(screen.getByText('Confirmed')).toBeVisible();
  expect(screen.queryByText('Pause applications')).toBeNull();
});

test('if all applicants are archived, the page does not say that there are none', async () => {
  jest.spyOn(actionSheet, 'confirm').mockResolvedValue(true);
  const pair = clients.createOwnerAndSitter();
  pair.make.application(pair.sit, pair.sitter);
  const app = await open(pair, pair.sit);
  await userEvent.longPress(screen.getByText('Gus'));
  await app.settled();
  expect(screen.queryByText('Gus')).toBeNull();
  expect(screen.getByText('1 applicant')).toBeVisible();
  expect(screen.queryByText(/^There are no applicants yet/)).toBeNull();
});

test.each([
  ['the page of their dates', ['AssignmentConversation', 'Conversation']],
  ['the inbox', ['Conversation']],
] as const)(
  'dates are no longer marked as unread after their message was read through %s',
  async (_by, way) => {
    const { make, owner, home, sit, sitter, profileId } = clients.createOwnerAndSitter();
    make.application(sit, sitter, { message: 'May I?' });
    const app = await showScene('Dashboard', {}, { clients, member: owner.settings.email });
    await app.settled();
    const hasNews = () => selectors.app.hasOwnerNewNotifications(app.state());
    expect([hasNews(), screen.queryAllByLabelText('Unread').length]).toEqual([true, 1]);

    const ids = {
      assignmentId: sit.id,
      listingId: home.id,
      ownerId: owner.id,
      sitterId: sitter.id,
      profileId,
    };
    for (const scene of way) {
      const target = { scene, params: { ...ids, contactType: 'sitter' } } as SceneTarget;
      await app.dispatch(actions.app.navigation.navigateTo(target));
      await app.settled();
    }
    for (const _scene of way) await app.dispatch(actions.app.navigation.back());
    await app.settled();
    expect([hasNews(), screen.queryAllByLabelText('Unread').length]).toEqual([false, 0]);
  },
);

test('dates keep their unread mark until the applicants have loaded', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, sit, sitter } = pair;
  make.application(sit, sitter);
  const stopFailing = clients.control().fail({ path: '*/applications/', effect: 'refuse', status: 503 });
  const app = await open(pair, sit);
  const count = () => selectors.getOwnerAssignment(app.state(), sit.id).newMessagesCount;
  expect(count()).toBe(1);
  stopFailing();
  await userEvent.press(screen.getByText('Try again'));
  await app.settled();
  expect(count()).toBe(0);
});

test('deleted dates have no number of applicants, and no button to pause', async () => {
  const pair = clients.createOwnerAndSitter();
  pair.make.application(pair.sit, pair.sitter);
  pair.sit.isDeleted = true;
  await open(pair, pair.sit);
  expect(screen.getByText('Gus')).toBeVisible();
  expect(screen.queryByText(/applicant|Pause/)).toBeNull();
});

test('a failed pause can be tried again', async () => {
  const pair = clients.createOwnerAndSitter();
  const app = await open(pair, pair.sit);
  clients.control().fail({ path: '*/assignments/open/*', method: 'PUT', effect: 'refuse', times: 1 });
  for (const _ of ['refused', 'accepted']) {
    await userEvent.press(screen.getByText('Pause applications'));
    await app.settled();
  }
  expect(app.toasts()).toEqual(['There was an error with your request: 400', texts.toast.datesPause]);
  expect(screen.getByText('Unpause applications')).toBeVisible();
});

test.each([
  ['has not arrived yet', false],
  ['was lost, even if its delivery check fails', true],
])('a pause does not undo a change of the dates whose reply %s', async (_when, isLost) => {
  const pair = clients.createOwnerAndSitter();
  const { sit, home } = pair;
  const app = await open(pair, sit);
  const control = clients.control();
  const data = {
    id: sit.id,
    listingId: home.id,
    startDate: control.clock.day(20),
    endDate: control.clock.day(27),
  };
  const failDeliveryCheck = () =>
    control.fail({ path: '*/owner/assignments/*', method: 'GET', effect: 'fail', times: 1 });
  const release = isLost
    ? loseReplyOnce(failDeliveryCheck)
    : control.fail({ path: '*/assignments/open/*', method: 'PUT', effect: 'stall', times: 1 });
  await app.dispatch(actions.api.owner.updateListingOpenAssignment({ data }));
  if (isLost) await app.settled();
  await userEvent.press(screen.getByText('Pause applications'));
  release?.();
  await app.settled();
  expect(sit).toMatchObject({ startDate: data.startDate, endDate: data.endDate, isReviewing: true });
});

test('dates that no longer exist cannot be paused, and the page says so', async () => {
  await open(clients.createOwnerAndSitter(), { id: '999999' });
  expect(screen.getByText(/^Sorry, this isn’t available/)).toBeVisible();
  expect(screen.queryByText('Pause applications')).toBeNull();
});

test('open dates without applicants show some advice', async () => {
  const pair = clients.createOwnerAndSitter();
  await open(pair, pair.sit);
  expect(screen.getByText('0 applicants')).toBeVisible();
  expect(screen.getByText(/^There are no applicants yet/)).toBeVisible();
});

test('if only the applicants load, and not their dates, there is neither a number nor a button to pause', async () => {
  const { make, owner, home, sitter } = clients.createOwnerAndSitter();
  const app = await showScene('PastSitters', {}, { clients, member: owner.settings.email });
  await app.settled();
  const sit = make.sit(home, { from: 30, to: 35 });
  make.application(sit, sitter);
  clients.control().fail({ path: '*/owner/assignments/*', effect: 'refuse' });
  const params = { assignmentId: sit.id, listingId: home.id };
  await app.dispatch(actions.app.navigation.modal({ scene: 'AssignmentConversation', params }));
  await app.settled();
  expect(screen.getByText('Gus')).toBeVisible();
  expect(screen.queryByText(/applicants$|^Pause/)).toBeNull();
});

test('dates that begin today open their page, and without a sitter there is no congratulation', async () => {
  const pair = clients.createOwnerAndSitter();
  const app = await open(pair, pair.make.sit(pair.home, { from: 0, to: 3 }));
  expect(screen.queryByText('Edit')).toBeNull();
  await userEvent.press(screen.getByLabelText('See this sit'));
  await app.settled();
  expect(screen.getByText('Help & information')).toBeVisible();
  expect(screen.queryByText(/Congratulations/)).toBeNull();
});

import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../../actions/actions';
import { trackTap } from '../../../actions/everyday';
import { selectors } from '../../../selectors/selectors';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { outcome, success } from '../../../testing/stateAfter';

const clients = clientsForTests('quiet');
const { load, clearNotification } = actions.api.notifications;
const results = [
  { id: '2', userId: '20', type: 'owner-add-dates' },
  { id: '1', userId: '10', type: 'system-appupdate' },
];
const showList = (hasMore: boolean) =>
  showScene('Notifications', {}, { after: [success(settings.notifications.load, { results, hasMore })] });

test.each([true, false])(
  '"Clear all" clears every row, after requesting the next page if there is one (%s)',
  async (hasMore) => {
    const app = await showList(hasMore);
    const before = app.seen.length;
    await userEvent.press(screen.getByText('Clear all'));
    const page = {
      data: { startingAfter: '1' },
      filters: { limit: 10, order_by: '-send_date', startingAfter: '1' },
    };
    expect(app.seen.slice(before)).toMatchObject([
      ...(hasMore ? [load({ ...page, forceReload: true })] : []),
      trackTap('Clear All Notifications'),
      ...results.map(({ id, userId }) => clearNotification({ data: { id, userId } })),
    ]);

    await app.dispatch(outcome(settings.notifications.load, 'REQUESTED'));
    expect(screen.queryByText('Clear all')).toBeNull();
  },
);

test('a list that failed to load is not shown as empty', async () => {
  const app = await showScene('Notifications', {});
  await app.dispatch(outcome(settings.notifications.load, 'FAILURE'));
  expect(screen.queryByText(/all caught up/)).toBeNull();
  await userEvent.press(screen.getByText('Try again'));
  expect(app.dispatched(load)).toHaveLength(2);
});

test('a double press opens a notification once', async () => {
  const app = await showList(false);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await userEvent.press(screen.getByText('Going away?'));
  await userEvent.press(screen.getByText('Going away?'));
  now.mockRestore();
  expect(app.dispatched(actions.app.notifications.notificationReceived)).toMatchObject([
    { data: { ...results[0], state: 'NotificationsScene' } },
  ]);
});

test('a double press clears the list once', async () => {
  const app = await showList(false);
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await userEvent.press(screen.getByText('Clear all'));
  // Removing a row re-renders the button, which must not reset the guard against double presses.
  await app.dispatch(success(settings.notifications.clearNotification, { id: '1' }));
  await userEvent.press(screen.getByText('Clear all'));
  now.mockRestore();
  expect(app.dispatched(clearNotification)).toHaveLength(results.length);
});

test('opening the list while missed notifications load also removes read ones beyond the first page', async () => {
  const control = clients.control();
  for (let nth = 0; nth < 15; nth += 1)
    control.make.notification(control.member('owner'), 'system-tncupdate');
  const app = await showScene('Dashboard', {}, { clients, member: 'owner@example.com' });
  await app.dispatch(load({ forceReload: true, filters: { limit: 15 } }));
  await app.settled();
  const stored = () => selectors.getNotifications(app.state());
  control.marketplace.notifications.get(stored()[12].id).isRead = true;
  await app.dispatch(actions.app.notifications.catchUp());
  await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Notifications' }));
  await app.settled();
  expect(stored()).toHaveLength(14);

  await app.dispatch(actions.app.navigation.back());
  control.marketplace.notifications.get(stored()[12].id).isRead = true;
  control.fail({ path: '/api/v3/notifications/', effect: 'fail', times: 1 });
  await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'Notifications' }));
  await app.settled();
  await app.dispatch(actions.app.loadMissing({ data: {} }));
  await app.settled();
  expect(stored()).toHaveLength(13);
});

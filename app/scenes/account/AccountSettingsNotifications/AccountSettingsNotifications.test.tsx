import { screen, userEvent } from '@testing-library/react-native';
import type { Settings } from '../../../../sandbox/marketplace/records';
import { actions } from '../../../actions/actions';
import { clientsForTests, loseReplyOnce } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';

const clients = clientsForTests('quiet');

const SUBSCRIPTIONS = '/api/v3/account/notifications/subscriptions/';
const SETTINGS = '/api/v3/account/settings/';
const EMAILS = /^Emails including/;
const DAILY = 'Daily summary of all new properties in all countries';

const subscriptions = { messages: true, applicationUpdates: true, dailySits: false, recommendations: true };

async function show(settings: Partial<Settings> = {}, expiresIn: number | null = 100) {
  const member = clients.control().make.sitter({ name: 'Gus Reed', expiresIn, settings });
  if (expiresIn) Object.assign(member, { subscriptions: { ...subscriptions } });
  const app = await showScene('AccountSettingsNotifications', {}, { clients, member: member.settings.email });
  await app.settled();
  return app;
}

const toggle = (name: string | RegExp) => screen.getByRole('switch', { name });
const sentTo = (path: string) =>
  clients
    .control()
    .requests.entries()
    .filter((entry) => entry.method === 'PUT' && entry.path === path)
    .map(({ body }) => body);

test.each([
  [100, ['Message alerts', 'Sitting updates', 'Saved search alerts']],
  [null, ['Notifications & news']],
  [-30, []],
])(
  'a membership that ends in %s days has the right switches, in the order of the server',
  async (expiresIn, pushes) => {
    await show({}, expiresIn);
    const labels = screen
      .getAllByRole('switch')
      .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);
    expect(labels).toEqual([...pushes, expect.stringMatching(EMAILS)]);
  },
);

test('a switch sends the whole record; a rejected change is reported, undone and not sent with the next one', async () => {
  const app = await show();
  clients.control().fail({
    ...{ method: 'PUT', path: SUBSCRIPTIONS, times: 1 },
    ...{ effect: 'refuse', body: { messages: ['Not now.'] } },
  });
  await userEvent.press(toggle('Message alerts'));
  await app.settled();
  expect(toggle('Message alerts')).toBeChecked();
  expect(app.toasts()).toEqual(['There was an error with your request: messages: Not now.']);

  await userEvent.press(toggle('Sitting updates'));
  await app.settled();
  expect(toggle('Sitting updates')).not.toBeChecked();
  expect(sentTo(SUBSCRIPTIONS)).toEqual([
    { ...subscriptions, messages: false },
    { ...subscriptions, applicationUpdates: false },
  ]);
});

test('several switches in a row load the newest record once, and none undoes another', async () => {
  const app = await show();
  clients.control().requests.clear();
  const release = clients.control().fail({ path: '/api/v3/account/', effect: 'stall' });
  for (const name of ['Message alerts', 'Sitting updates', 'Saved search alerts'])
    await userEvent.press(toggle(name));
  release();
  await app.settled();
  expect(clients.requests()).toEqual(['GET /api/v3/account/', ...Array(3).fill(`PUT ${SUBSCRIPTIONS}`)]);
  expect(sentTo(SUBSCRIPTIONS).at(-1)).toEqual({
    ...subscriptions,
    messages: false,
    applicationUpdates: false,
    recommendations: false,
  });
});

test('a switch keeps the previous change, even if its reply had no body and the record could not be reloaded', async () => {
  const app = await show();
  const account = { method: 'GET', path: '/api/v3/account/', times: 1 };
  clients
    .control()
    .fail({ method: 'PUT', path: SUBSCRIPTIONS, effect: 'refuse', status: 200, body: '', carriesOut: true });
  clients.control().fail({ ...account, effect: 'fail' });
  const release = clients.control().fail({ ...account, effect: 'stall' });
  for (const name of ['Message alerts', 'Sitting updates']) await userEvent.press(toggle(name));
  release();
  await app.settled();
  expect(sentTo(SUBSCRIPTIONS).at(-1)).toEqual({
    ...subscriptions,
    messages: false,
    applicationUpdates: false,
  });
});

test.each(['Message alerts', EMAILS])('%s shows the value of the server after a lost reply', async (name) => {
  const app = await show({ hasAcceptedMarketingComms: true });
  loseReplyOnce();
  await userEvent.press(toggle(name));
  await app.settled();
  expect(toggle(name)).not.toBeChecked();
});

test('the switch for e-mails returns to the stored value each time that the server does not reply', async () => {
  const app = await show({ hasAcceptedMarketingComms: false });
  clients.neverReply(SETTINGS);
  for (const _attempt of [1, 2]) {
    await userEvent.press(toggle(EMAILS));
    await app.settled();
    expect(toggle(EMAILS)).not.toBeChecked();
  }
});

test('on, off and on again before the first reply sends three changes, of which the last counts', async () => {
  const app = await show({ hasAcceptedMarketingComms: false });
  const release = clients.control().fail({ path: SETTINGS, effect: 'stall' });
  for (const _press of [1, 2, 3]) await userEvent.press(toggle(EMAILS));
  release();
  await app.settled();
  expect(sentTo(SETTINGS)).toEqual([true, false, true].map((yes) => ({ hasAcceptedMarketingComms: yes })));
});

test('the page shows changes that were made on the website', async () => {
  const app = await show({ hasAcceptedMarketingComms: true });
  await app.dispatch(actions.app.navigation.back());
  const member = clients.control().marketplace.memberByEmail(app.state().api.account.settings.email ?? '');
  Object.assign(member?.settings ?? {}, { hasAcceptedMarketingComms: false });
  Object.assign(member?.subscriptions ?? {}, { messages: false });
  await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'AccountSettingsNotifications' }));
  expect(toggle(EMAILS)).toBeChecked();
  await app.settled();
  for (const name of [EMAILS, 'Message alerts']) expect(toggle(name)).not.toBeChecked();
});

test('the move to daily alerts asks for confirmation, sends nothing else, and can directly follow another change', async () => {
  const app = await show({ alerts: 'real', hasAcceptedMarketingComms: false });
  expect(screen.queryByText(DAILY)).toBeNull();
  await userEvent.press(toggle(EMAILS));
  await app.settled();

  await userEvent.press(screen.getByText(DAILY));
  expect(sentTo(SETTINGS)).toHaveLength(1);
  const release = clients.control().fail({ path: SETTINGS, effect: 'stall' });
  await userEvent.press(await screen.findByText('OK'));
  expect(screen.getByRole('radio', { name: DAILY })).toBeChecked();
  release();
  await app.settled();
  expect(sentTo(SETTINGS)[1]).toEqual({ alerts: 'daily' });
  expect(screen.queryByText(DAILY)).toBeNull();
});

import { screen, userEvent } from '@testing-library/react-native';
import { actions, settings } from '../../../actions/actions';
import { experiments } from '../../../platform/experiments';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';

const clients = clientsForTests('quiet');
const SETTINGS = '/api/v3/account/settings/';
const ANNA = { firstName: 'Anna', lastName: 'Moss', email: 'anna@example.com' };
const account = (phone: string | null) =>
  success(settings.account.load, { id: 7, settings: { ...ANNA, phone } });

const button = (name: string) => screen.getByRole('button', { name });
const enter = (label: string, text: string) =>
  userEvent.paste(screen.getByLabelText(new RegExp(`^${label}`)), text);

afterEach(() => jest.restoreAllMocks());

test('the details can be sent only if they are valid and have changed, also without a phone number', async () => {
  await showScene('AccountSettingsDetails', {}, { after: [account(null)] });
  expect(button('Update Details')).toBeDisabled();
  for (const unsendable of ['Moss', '']) {
    await enter('Surname', 'Mossop');
    expect(button('Update Details')).toBeEnabled();
    await enter('Surname', unsendable);
    expect(button('Update Details')).toBeDisabled();
  }
});

test('the form is filled when the account loads later', async () => {
  const app = await showScene('AccountSettingsDetails', {});
  await app.dispatch(account('0123'));
  expect(screen.getByLabelText('Phone number')).toHaveDisplayValue('0123');
});

test('a save sends only the changed fields; text that is typed before the reply is left for the next save', async () => {
  const { settings: stored } = clients.control().make.sitter({ name: 'Gus Reed' });
  const app = await showScene('AccountSettingsDetails', {}, { clients, member: stored.email });
  // The member has changed the phone number on the website. The server also trims texts.
  Object.assign(stored, { phone: '0123' });
  const release = clients.control().fail({ path: SETTINGS, effect: 'stall', times: 1 });
  await enter('Surname', 'Moss ');
  await userEvent.press(button('Update Details'));
  await enter('Name', 'Gusto');
  release();
  await app.settled();
  expect(stored).toMatchObject({ firstName: 'Gus', phone: '0123' });
  expect(button('Update Details')).toBeEnabled();

  await userEvent.press(button('Update Details'));
  await app.settled();
  expect(button('Update Details')).toBeDisabled();
  const saves = clients.control().requests.entries();
  expect(saves.flatMap(({ path, body }) => (path === SETTINGS ? [body] : []))).toEqual([
    { lastName: 'Moss ' },
    { firstName: 'Gusto' },
  ]);
});

test('passwords that differ in case are not sent', async () => {
  const app = await showScene('AccountSettingsDetails', {}, { after: [account('')] });
  await enter('Your password', 'biscuits');
  await enter('Confirm your password', 'Biscuits');
  await userEvent.press(button('Change password'));
  expect(app.toasts()).toEqual(["Passwords don't match"]);
  expect(app.dispatched(actions.app.account.changePassword)).toEqual([]);
});

test.each([
  ['is on', true, 1],
  ['is off', false, 0],
  ["can't be loaded", undefined, 1],
])('the deletion form is offered unless its feature flag is off: the flag %s', async (_what, isOn, count) => {
  jest
    .spyOn(experiments, 'isFeatureEnabled')
    .mockImplementation((flag, fallback = false) =>
      flag === 'app_delete_account_and_data' ? (isOn ?? fallback) : false,
    );
  await showScene('AccountSettingsDetails', {});
  expect(screen.queryAllByText('Delete account & data')).toHaveLength(count);
});

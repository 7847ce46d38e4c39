/*
 * Compares the objects that the navigation action creators return with the expected ones, and
 * counts how often they close the keyboard. The keyboard module is a mock, and the last test
 * switches `device.os` to see both platforms.
 */
import { device } from '../../platform/device';
import { dismissKeyboard } from '../../platform/keyboard';
import { actions } from '../actions';

// Jest moves this call above the imports, so the action creators get the mock too.
jest.mock('../../platform/keyboard', () => ({ dismissKeyboard: jest.fn() }));

const { navigation } = actions.app;
/**
 * Has a transition and a key of its own, so that each case shows whether a creator replaces the
 * first and where it puts the second.
 */
const to = { scene: 'Conversations', params: { section: 'archive', transition: 'fade' }, key: 'K' } as const;
const params = { section: 'archive' };

it.each([
  ['navigate', 'Navigation/NAVIGATE', { params: { ...params, transition: 'slideFromRight' } }],
  [
    'navigateReset',
    'Navigation/NAVIGATE',
    { params: { ...params, key: 'K', transition: 'slideFromRightReset' } },
  ],
  ['modalReset', 'Navigation/NAVIGATE', { params: { ...params, key: 'K', transition: 'fadeReset' } }],
  ['modalNavigate', 'Navigation/NAVIGATE', { params: { ...params, transition: 'fadeSlide' }, key: 'K' }],
  ['modalPush', 'Navigation/PUSH', { params: { ...params, transition: 'fadeSlide' } }],
  ['navigateTo', 'Navigation/NAVIGATE', { params: to.params, key: 'K' }],
] as const)('%s sets its transition, and puts the key where the navigator expects it', (name, type, rest) => {
  expect(navigation[name](to)).toEqual({ type, routeName: 'Conversations', ...rest });
});

it('lets only a popup choose its transition, and resets to one scene', () => {
  expect(navigation.popup({ title: 'Hi', transition: 'fade' })).toMatchObject({
    routeName: 'Popup',
    params: { title: 'Hi', transition: 'fade' },
  });
  expect(navigation.reset('Dashboard')).toEqual({
    type: 'Navigation/RESET',
    index: 0,
    actions: [{ type: 'Navigation/NAVIGATE', routeName: 'Dashboard', params: { transition: 'reset' } }],
  });
  expect(navigation.back('')).toEqual({ type: 'Navigation/BACK' });
});

it('closes the keyboard on Android only, and not for `modalPush`', () => {
  // A function, because the creators read `device.os` at the moment they build an action.
  const open = () => [navigation.modal(to), navigation.back(), navigation.modalPush(to)];
  // Drops calls from earlier tests, so that the counts below start at zero.
  jest.mocked(dismissKeyboard).mockClear();
  const os = jest.replaceProperty(device, 'os', 'ios');
  open();
  expect(dismissKeyboard).not.toHaveBeenCalled();
  os.replaceValue('android');
  open();
  // `modal` and `back` make one call each, `modalPush` makes none.
  expect(dismissKeyboard).toHaveBeenCalledTimes(2);
});

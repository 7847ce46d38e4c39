import { AppConfig, type LaunchOptions } from '../config/AppConfig';
import { pushNotifications } from '../platform/pushNotifications';
import { readLaunchOptions } from './launchOptions';

const launch = { payload: '{"type":"message"}', state: 'background' };

afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', launch, launch],
  ['android', launch, { payload: { type: 'message' }, state: 'background' }],
  ['android', { customKeys: '{cut' }, { customKeys: undefined }],
  ['android', {}, {}],
])('on %s the launch options are read from %j', (os, properties, expected) => {
  jest.replaceProperty(AppConfig, 'isIOS', os === 'ios');
  jest.replaceProperty(AppConfig.environment, 'debugOutput', false);
  expect(readLaunchOptions(properties as object as LaunchOptions)).toEqual(expected);
});

test('the launch options include the push that started the app', () => {
  jest.replaceProperty(AppConfig, 'isIOS', false);
  jest.spyOn(pushNotifications, 'takeLaunchNotification').mockReturnValue(launch);
  expect(readLaunchOptions({})).toEqual({ payload: { type: 'message' }, state: 'background' });
});

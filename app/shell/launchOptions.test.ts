import { AppConfig, type LaunchOptions } from '../config/AppConfig';
import { readLaunchOptions } from './launchOptions';

const launch = { payload: '{"type":"message"}', state: 'background' };

test.each([
  ['ios', launch, launch],
  ['android', launch, { payload: { type: 'message' }, state: 'background' }],
  ['android', { customKeys: '{cut' }, { customKeys: undefined }],
  ['android', {}, {}],
])('what opened the app on %s is read from %j', (os, properties, expected) => {
  jest.replaceProperty(AppConfig, 'isIOS', os === 'ios');
  jest.replaceProperty(AppConfig.environment, 'debugOutput', false);
  expect(readLaunchOptions(properties as object as LaunchOptions)).toEqual(expected);
  jest.restoreAllMocks();
});

import { NativeModules } from 'react-native';

test.each([
  ['an iPhone', 'unidentify', ['identify', 'unidentify']],
  ['an Android phone', 'setContactKey', ['setContactKey']],
])('%s is detached from its member by calling "%s"', (_phone, call, methods) => {
  const bridge = Object.fromEntries(methods.map((method) => [method, jest.fn()]));
  NativeModules.MarketingCloudBridge = bridge;
  jest.isolateModules(() => {
    const { marketingCloud } = require('.') as typeof import('.');
    marketingCloud.unidentify('POFF');
  });
  expect(bridge[call]?.mock.calls).toEqual([['POFF']]);
});

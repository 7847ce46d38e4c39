import { device } from '../device';
import * as phoneSheet from '../phoneSheet';
import { links } from './index';
import { openLink, openMap, phoneCall } from './open';

describe('links', () => {
  const canOpen = jest.spyOn(links, 'canOpenURL');
  const open = jest.spyOn(links, 'openURL');
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  beforeEach(() => jest.clearAllMocks());

  test.each([
    ['ios', 'maps:?address='],
    ['android', 'geo:0,0?q='],
  ] as const)('on %s an address written by another member is encoded', async (os, search) => {
    const phone = jest.replaceProperty(device, 'os', os);
    canOpen.mockResolvedValue(true);
    open.mockResolvedValue();
    await openMap('1 High Street & #2');
    phone.restore();
    expect(open).toHaveBeenCalledWith(`${search}1%20High%20Street%20%26%20%232`);
  });

  test.each([
    [
      'at once',
      () => {
        throw new Error('no browser');
      },
    ],
    ['later', () => Promise.reject(new Error('no browser'))],
  ])(
    'if opening a link fails %s, nothing is thrown, and only development builds log the URL',
    async (_, fails) => {
      canOpen.mockResolvedValue(true);
      open.mockImplementation(fails);
      await openLink('https://example.com');
      await new Promise(setImmediate);
      expect(log.mock.calls).toEqual([['The URL is invalid: https://example.com']]);

      const build = jest.replaceProperty(globalThis as { __DEV__?: boolean }, '__DEV__', false);
      await openLink('https://example.com');
      await new Promise(setImmediate);
      build.restore();
      expect(log).toHaveBeenCalledTimes(1);
    },
  );

  test('if `canOpenURL` fails, so does `openLink`', async () => {
    canOpen.mockRejectedValue(new Error('not allowed to ask'));
    await expect(openLink('maps:')).rejects.toThrow('not allowed to ask');
  });

  test('a link that the system can’t open is not opened', async () => {
    canOpen.mockResolvedValue(false);
    await openLink('tel:123');
    expect(open).not.toHaveBeenCalled();
  });

  test.each([
    'javascript:alert(1)//https:',
    'intent://scan/#Intent;end',
    'file:///etc/hosts',
    'kindlewick://inbox',
    'sms:123',
  ])('%s is not opened, although the system could', async (address) => {
    canOpen.mockResolvedValue(true);
    await openLink(address);
    expect(open).not.toHaveBeenCalled();
  });

  test('a browser opens an address on a web map, and shows the number before a call', async () => {
    canOpen.mockRestore();
    open.mockRestore();
    window.open = jest.fn();
    const showSheet = jest
      .spyOn(phoneSheet, 'showPhoneSheet')
      .mockResolvedValueOnce(null)
      .mockResolvedValue('call');
    await openMap('1 High Street & #2');
    await phoneCall('+442079460100', true);
    await phoneCall('+12025550110');
    await new Promise(setImmediate);
    expect(showSheet.mock.calls.map(([title]) => title)).toEqual(['+44 207 946 0100', '+1 202 555 0110']);
    expect(jest.mocked(window.open).mock.calls.map(([address]) => address)).toEqual([
      'https://www.openstreetmap.org/search?query=1%20High%20Street%20%26%20%232',
      'tel:+12025550110',
    ]);
  });
});

import { act, render, screen } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';
import { WebPage } from '.';

const mockDecide = jest.fn();
jest.mock('react-native-webview', () => {
  const shouldStartLoadWithLockIdentifier = (mayStart: boolean) => mockDecide(mayStart);
  require('react-native').NativeModules.RNCWebViewModule = { shouldStartLoadWithLockIdentifier };
  return jest.requireActual('react-native-webview');
});

const noop = () => undefined;
const page = (isFocused: boolean, opensAnyApp = true) => (
  <WebPage
    {...{ address: 'https://kindlewick.example', headers: {}, userAgent: '', isFocused, opensAnyApp }}
    onMessage={noop}
    onLoadEnd={noop}
    onLoadError={noop}
    onProcessEnd={noop}
  />
);

/** The phone's half of the page tells of something. */
const tell = (event: string, nativeEvent: object) =>
  act(() => {
    const [view] = screen.root?.children ?? [];
    if (typeof view === 'object') view.props[event]({ nativeEvent, persist: noop, isDefaultPrevented: noop });
  });

test('a page that is covered or left gives the keyboard back', async () => {
  const { Commands } = require('react-native-webview/lib/RNCWebViewNativeComponent');
  const inject = jest.spyOn(Commands, 'injectJavaScript').mockImplementation();
  const { rerender } = await render(page(false));
  await rerender(page(true));
  expect(inject).not.toHaveBeenCalled();
  await rerender(page(false));
  expect(inject.mock.calls).toEqual([[expect.anything(), expect.stringContaining('.blur()')]]);
});

describe('an address that a page leads to', () => {
  const open = jest.spyOn(Linking, 'openURL');
  beforeEach(() => {
    jest.clearAllMocks();
    Object.assign(AppState, { currentState: 'active' });
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
    open.mockRejectedValue(new Error('no such app'));
  });
  const lead = async (url: string) => {
    await tell('onShouldStartLoadWithRequest', { url, lockIdentifier: 1 });
    return [mockDecide.mock.lastCall?.[0] ? 'page' : '', ...open.mock.calls.flat()].join('');
  };

  test.each([
    ['https://bank.example/', 'page'],
    ['about:srcdoc', 'page'],
    ['blob:https://bank.example/1', 'page'],
    ['bankid:///?token=1', 'bankid:///?token=1'],
    ['tel:+442079460100', 'tel:+442079460100'],
    ['market://details?id=bank', 'market://details?id=bank'],
    ['Kindlewick://inbox', ''],
    ['intent://pay#Intent;scheme=kindlewick;end', ''],
    ['fb123://authorize', ''],
    ['file:///etc/hosts', ''],
  ])('%s opens in %j', async (url, place) => {
    await render(page(true));
    expect(await lead(url)).toBe(place);
  });

  test("opens no app from a stranger's page that this one doesn't open", async () => {
    await render(page(true, false));
    expect(await lead('bankid:')).toBe('');
    jest.mocked(Linking.canOpenURL).mockResolvedValue(true);
    expect(await lead('tel:123')).toBe('tel:123');
  });

  test('takes nobody away who is elsewhere', async () => {
    const { rerender } = await render(page(false));
    expect(await lead('bankid:')).toBe('');
    await rerender(page(true));
    Object.assign(AppState, { currentState: 'background' });
    expect(await lead('market://details?id=bank')).toBe('');
  });
});

test('a page that does not load says so in words', async () => {
  await render(page(true));
  await tell('onLoadingError', { domain: 'NSURLErrorDomain', code: -1009, description: 'offline' });
  expect(screen.getByText('This page could not be loaded.')).toBeTruthy();
  expect(screen.queryByText(/NSURL/)).toBeNull();
});

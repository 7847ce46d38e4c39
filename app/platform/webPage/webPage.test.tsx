import { act, render, screen } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';
import { WebPage } from '.';
import type { WebPageProps } from './types';

const mockDecide = jest.fn();
jest.mock('react-native-webview', () => {
  const shouldStartLoadWithLockIdentifier = (mayStart: boolean) => mockDecide(mayStart);
  require('react-native').NativeModules.RNCWebViewModule = { shouldStartLoadWithLockIdentifier };
  return jest.requireActual('react-native-webview');
});

const SITE = 'https://kindlewick.example';
const ADDRESS = `${SITE}/guide/`;
const noop = () => undefined;
const page = (isFocused: boolean, opensAnyApp = true, others: Partial<WebPageProps> = {}) => (
  <WebPage
    {...{ address: ADDRESS, headers: {}, userAgent: '', isFocused, opensAnyApp, isEditor: false, ...others }}
    onMessage={noop}
    onLoadEnd={noop}
    onLoadError={noop}
    onProcessEnd={noop}
  />
);

/** Sends an event of the native web view. */
const sendEvent = (event: string, nativeEvent: object) =>
  act(() => {
    const [view] = screen.root?.children ?? [];
    let isPrevented = false;
    const preventDefault = () => {
      isPrevented = true;
    };
    const methods = { persist: noop, preventDefault, isDefaultPrevented: () => isPrevented };
    if (typeof view === 'object') view.props[event]({ nativeEvent, ...methods });
  });

test('when a web page is covered or closed, its text field loses the focus', async () => {
  const { Commands } = require('react-native-webview/lib/RNCWebViewNativeComponent');
  const inject = jest.spyOn(Commands, 'injectJavaScript').mockImplementation();
  const { rerender } = await render(page(false));
  await rerender(page(true));
  expect(inject).not.toHaveBeenCalled();
  await rerender(page(false));
  expect(inject.mock.calls).toEqual([[expect.anything(), expect.stringContaining('.blur()')]]);
});

describe('a link on a page', () => {
  const open = jest.spyOn(Linking, 'openURL');
  beforeEach(() => {
    jest.clearAllMocks();
    Object.assign(AppState, { currentState: 'active' });
    jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
    open.mockRejectedValue(new Error('no such app'));
  });
  /** Returns "page" if the link opens in the web view, its URL if it opens another app, and "" if it opens nothing. */
  const followLink = async (url: string) => {
    await sendEvent('onShouldStartLoadWithRequest', { url, lockIdentifier: 1 });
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
  ])('%s opens %j', async (url, place) => {
    await render(page(true));
    expect(await followLink(url)).toBe(place);
  });

  test('without `opensAnyApp`, opens only what the phone reports as possible', async () => {
    await render(page(true, false));
    expect(await followLink('bankid:')).toBe('');
    jest.mocked(Linking.canOpenURL).mockResolvedValue(true);
    expect(await followLink('tel:123')).toBe('tel:123');
  });

  test('for a new tab opens the browser if the page is an editor, and otherwise loads in the page', async () => {
    const { rerender } = await render(page(true, true, { isEditor: true }));
    await sendEvent('onOpenWindow', { targetUrl: `${SITE}/preview/` });
    expect(open.mock.calls).toEqual([[`${SITE}/preview/`]]);
    const isLoadedInPage = () =>
      screen.container.queryAll((view) => view.props.hasOnOpenWindowEvent === false);
    expect(isLoadedInPage()).toHaveLength(0);
    await rerender(page(true));
    expect(isLoadedInPage()).toHaveLength(1);
  });

  test('opens no app while the page is covered or the app is in the background', async () => {
    const { rerender } = await render(page(false));
    expect(await followLink('bankid:')).toBe('');
    await rerender(page(true));
    Object.assign(AppState, { currentState: 'background' });
    expect(await followLink('market://details?id=bank')).toBe('');
  });
});

test.each([
  ['a page that fails to load is covered by a readable message', '', true, true],
  [
    'if the next page fails to load, the first one stays with what was typed',
    `${ADDRESS}?step=2`,
    true,
    false,
  ],
  ['a page with payments is covered, so that nothing is paid twice', ADDRESS, false, true],
  ['a page that was opened by a link is covered, because it may take payments', `${SITE}/plans/`, true, true],
])('%s', async (_rule, url, isFreeOfPayments, isCovered) => {
  const onNextPageError = jest.fn();
  await render(page(true, true, isFreeOfPayments ? { onNextPageError } : {}));
  await sendEvent('onLoadingError', { url, domain: 'NSURLErrorDomain', code: -1009, description: 'offline' });
  expect(screen.queryAllByText('This page could not be loaded.')).toHaveLength(isCovered ? 1 : 0);
  expect(onNextPageError).toHaveBeenCalledTimes(isCovered ? 0 : 1);
  expect(screen.queryByText(/NSURL/)).toBeNull();
});

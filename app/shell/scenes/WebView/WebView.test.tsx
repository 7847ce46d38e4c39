import { runInNewContext } from 'node:vm';
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { actions, settings } from '../../../actions/actions';
import { showToast } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { analytics } from '../../../config/analytics';
import { RouteContext } from '../../../hooks/useRoute';
import { webPages } from '../../../model/webPages';
import { backButton } from '../../../platform/backButton';
import { FAILURE } from '../../../platform/webPage/failure';
import type { WebPageProps } from '../../../platform/webPage/types';
import { createRootReducer } from '../../../store/root';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';
import { texts } from '../../../texts/texts';
import { reloadAfterAbsence } from '../../listeners/absences';
import { buildAccessTokenInterceptorInjection, getHeaders } from './siteAccess';
import { WebView } from './WebView';

const mockPage = jest.fn((_props: WebPageProps) => null);
jest.mock('../../../platform/webPage', () => ({ WebPage: (props: WebPageProps) => mockPage(props) }));

const SITE = 'https://kindlewick.example';
AppConfig.environment.siteUrl = SITE;

const clients = marketplaceForTests();

const route = { key: 'page', routeName: 'WebView' as const };
const home = { key: 'home', routeName: 'Dashboard' };

async function open(title = '', routes = [home, route], hideAppHeader = false, uri = `${SITE}/accounts/`) {
  const navigation = { index: 0, routes: [{ routes }] };
  const store = createStore(createRootReducer({ navigation: () => navigation }, true));
  store.dispatch({ type: settings.session.create.SUCCESS, data: { token: 'secret' } });
  const dispatch = jest.spyOn(store, 'dispatch');
  const onBackPress = jest.fn();
  const pageDetails = { uri, pageTitle: 'Dashboard', hideAppHeader };
  const params = { pageDetails, title, onBackPress };
  await render(
    <Provider store={store}>
      <RouteContext value={{ ...route, params }}>
        <WebView params={params} />
      </RouteContext>
    </Provider>,
  );
  const page = () => mockPage.mock.lastCall?.[0] as WebPageProps;
  const post = (message: unknown, origin = SITE) => {
    dispatch.mockClear();
    const text = typeof message === 'string' ? message : JSON.stringify(message);
    page().onMessage({ text, origin });
    return dispatch.mock.calls.map(([action]) => action);
  };
  return { onBackPress, page, pageDetails, post, store };
}

test('a page opens with the session token and its title, and is reported with its URL', async () => {
  const viewed = jest.spyOn(analytics, 'screen');
  const { page, pageDetails } = await open();
  expect(viewed.mock.calls).toEqual([['WebView', pageDetails]]);
  expect(screen.getByText('Dashboard')).toBeTruthy();
  expect(page().headers).toEqual(getHeaders(pageDetails.uri, 'secret'));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await act(() => page().onLoadEnd());
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test("the app's header is shown for a page with its own header until that has loaded, and if it fails", async () => {
  const { page } = await open('Edit', undefined, true);
  expect(screen.getByText('Edit')).toBeTruthy();
  await act(() => page().onLoadEnd());
  expect(screen.queryByText('Edit')).toBeNull();
  await act(() => page().onLoadError());
  expect(screen.getByText('Edit')).toBeTruthy();
});

test('if the next page fails to load, a toast says so, except on pages with payments', async () => {
  const { page, store } = await open();
  page().onNextPageError?.();
  expect(store.dispatch).toHaveBeenLastCalledWith(showToast(FAILURE));
  for (const { uri } of [
    webPages.EXPLORE_PLANS,
    webPages.EXPLORE_PLANS_NO_TABS,
    webPages.SORT_MY_MEMBERSHIP,
    webPages.MY_VERIFICATIONS,
  ]) {
    expect((await open('', undefined, false, uri)).page().onNextPageError).toBeUndefined();
  }
});

test('after a 401 the session is renewed and the page loaded once more', async () => {
  const { app } = actions;
  const { page, pageDetails, store } = await open();
  const renewals = () =>
    jest.mocked(store.dispatch).mock.calls.filter(([{ type }]) => type === app.renewSession().type);
  const refuse = () =>
    act(() => {
      page().onLoadError(401);
      page().onLoadEnd();
    });
  await refuse();
  expect(renewals()).toHaveLength(1);
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(page().headers).toEqual(getHeaders(pageDetails.uri, 'secret'));

  const opened = mockPage.mock.calls.length;
  await act(
    () => void store.dispatch({ type: settings.session.validate.SUCCESS, data: { token: 'renewed' } }),
  );
  expect(mockPage.mock.calls.length).toBeGreaterThan(opened);
  expect(page().headers).toEqual(getHeaders(pageDetails.uri, 'renewed'));
  await refuse();
  expect(renewals()).toHaveLength(1);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('a page whose process the phone has ended opens anew with the current token, and renews the session if that has expired', async () => {
  const { page, pageDetails, store } = await open();
  const renew = (token: string) =>
    act(() => void store.dispatch({ type: settings.session.validate.SUCCESS, data: { token } }));
  await act(() => page().onLoadError(401));
  await renew('renewed');
  await act(() => page().onLoadEnd());
  expect(screen.queryByRole('progressbar')).toBeNull();

  await renew('today');
  await act(() => page().onProcessEnd());
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(page().headers).toEqual(getHeaders(pageDetails.uri, 'today'));
  jest.mocked(store.dispatch).mockClear();
  await act(() => page().onLoadError(401));
  expect(store.dispatch).toHaveBeenCalledWith(actions.app.renewSession({ forceReload: true }));
});

test('messages from the site close the page, report a payment and track events; other sites are ignored', async () => {
  const { onBackPress, post } = await open('Renew');
  const { app } = actions;
  const event = { analyticsEventType: 'Order Completed', properties: {} };
  expect(post({ type: 'Track Analytics Event', payload: event })).toEqual([
    app.trackAnalyticsEvent({ data: { type: 'Order Completed', properties: {} } }),
  ]);
  expect(post('{')).toEqual([
    app.showToastMessage({ data: { message: texts.toast.errorParsingWebViewMessage } }),
  ]);
  for (const ignored of [null, 'null', 7, { type: 'Track Analytics Event' }, { type: 'Dance' }]) {
    expect(post(ignored)).toEqual([]);
  }
  for (const stranger of [`${SITE}.evil.example`, 'http://kindlewick.example', 'null', '']) {
    expect(post({ type: 'Close Webview' }, stranger)).toEqual([]);
  }
  expect(onBackPress).not.toHaveBeenCalled();
  expect(post({ type: 'Close Webview' })).toEqual([app.navigation.finish({ callerScene: 'page' })]);
  expect(onBackPress).toHaveBeenCalledTimes(1);
});

test('after a payment the page is disabled until the account has reloaded', async () => {
  const { page, post, store } = await open();
  await act(() => page().onLoadEnd());
  const payment = actions.app.reloadAfterPaymentInWebView({ data: { previousPlan: {} } });
  await act(() => void expect(post({ type: 'Reload After Payment' })).toMatchObject([payment]));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  const covered = screen.getByTestId('web-view:view.page', { includeHiddenElements: true });
  expect(covered).toHaveStyle({ pointerEvents: 'none' });
  expect(covered).toHaveProp('aria-hidden', true);
  await act(() => void store.dispatch({ ...payment, type: payment.statuses.DONE }));
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('after a payment the page with the plans is disabled, and closes after a pause in which it can report the payment', async () => {
  jest.useFakeTimers();
  const { page, post, store } = await open('', undefined, false, webPages.EXPLORE_PLANS.uri);
  const updatePlan = (plan: object) =>
    act(() => void store.dispatch(success(settings.account.loadMembership, plan)));
  const hasClosed = async () => {
    jest.mocked(store.dispatch).mockClear();
    await act(() => void jest.advanceTimersByTime(5000));
    return jest.mocked(store.dispatch).mock.calls.length > 0;
  };
  const { type } = actions.api.account.loadMembership();
  const membershipLoads = () =>
    jest.mocked(store.dispatch).mock.calls.filter(([action]) => action.type === type);
  expect(membershipLoads()).toHaveLength(1);
  // The membership is reloaded during the first minute, because the account shows payments with a delay.
  await act(() => void jest.advanceTimersByTime(30_000));
  expect(membershipLoads()).toHaveLength(4);
  await act(() => void jest.advanceTimersByTime(600_000));
  expect(membershipLoads().length).toBeLessThan(8);
  // The phone may end the page's process while the member pays in their bank's app.
  const before = membershipLoads().length;
  await act(() => page().onProcessEnd());
  expect(membershipLoads()).toHaveLength(before + 1);
  await act(() => page().onLoadEnd());
  await updatePlan({ membershipType: 'housesitter', tier: 'basic' });
  expect(screen.queryByRole('progressbar')).toBeNull();

  await updatePlan({ expiryDate: '2999-01-01' });
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(page().isFocused).toBe(false);
  const payment = actions.app.reloadAfterPaymentInWebView({ data: { previousPlan: {} } });
  await act(() => void expect(post({ type: 'Reload After Payment' })).toMatchObject([payment]));
  expect(await hasClosed()).toBe(false);
  await act(() => void store.dispatch({ ...payment, type: payment.statuses.DONE }));
  expect(await hasClosed()).toBe(true);
  jest.useRealTimers();
});

test('the page with the plans is disabled when the member returns after paying on another device', async () => {
  const { sitter } = clients.createOwnerAndSitter();
  const params = { pageDetails: webPages.EXPLORE_PLANS };
  const app = await showScene('WebView', params, { clients, member: sitter.settings.email });
  const isPageFocused = () => mockPage.mock.lastCall?.[0].isFocused;
  await act(() => mockPage.mock.lastCall?.[0].onLoadEnd());
  await app.settled();
  expect(isPageFocused()).toBe(true);
  sitter.membership.expiryDate = '2999-01-01';
  await act(async () => reloadAfterAbsence(app.store, Date.now() - 90_000));
  await app.settled();
  expect(isPageFocused()).toBe(false);
});

test.each([
  ['the plans are covered', webPages.EXPLORE_PLANS_NO_TABS, true],
  ['other pages are not covered', webPages.HELP_AND_SUPPORT, false],
])('while a payment is processed, %s', async (_what, { uri }, isCovered) => {
  const { page, store } = await open('', undefined, false, uri);
  await act(() => page().onLoadEnd());
  await act(
    () => void store.dispatch(actions.app.reloadAfterPaymentInWebView({ data: { previousPlan: {} } })),
  );
  expect(screen.queryAllByRole('progressbar')).toHaveLength(isCovered ? 1 : 0);
});

test.each([
  ['closes a page on top', [home, route], true],
  [
    "doesn't close a page below another scene",
    [home, route, { key: 'talk', routeName: 'Conversation' }],
    false,
  ],
])('the back button %s', async (_rule, routes, isClosed) => {
  const listen = jest.spyOn(backButton, 'listen').mockClear();
  const { onBackPress } = await open('', routes);
  expect(listen.mock.lastCall?.[0]() ?? false).toBe(isClosed);
  expect(onBackPress).toHaveBeenCalledTimes(isClosed ? 1 : 0);
});

test.each([
  ['on Android 9 the app makes room for the keyboard', { isAndroid: true, platformVersion: '28' }, 1],
  ['on Android 10 the web view resizes itself', { isAndroid: true, platformVersion: '29' }, 0],
  ['on an iPhone the web view resizes itself', { isAndroid: false, platformVersion: '18.0' }, 0],
])('%s', async (_rule, phone, count) => {
  const { isAndroid, platformVersion } = AppConfig;
  Object.assign(AppConfig, phone);
  await open();
  const rooms = () => screen.container.queryAll(({ props }) => props.style?.height === 300).length;
  expect(rooms()).toBe(0);
  await act(() => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300 } }));
  expect(rooms()).toBe(count);
  await act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
  expect(rooms()).toBe(0);
  Object.assign(AppConfig, { isAndroid, platformVersion });
});

test('only the site itself gets the session token', () => {
  const { jwtHeaderName } = AppConfig.environment;
  const names = (address: string, token = 'secret') => Object.keys(getHeaders(address, token));
  expect(names(`${SITE}/accounts/`)).toEqual(['Timezone-Offset', jwtHeaderName]);
  expect(names(`${SITE}/accounts/`, '')).toEqual(['Timezone-Offset']);
  for (const address of [
    `${SITE}.evil.example/`,
    `${SITE}@evil.example/`,
    'https://www.linkedin.com/in/ada',
  ]) {
    expect(names(address)).toEqual(['Timezone-Offset']);
  }
});

test("the access token of a test site is added only to the page's requests to that site", () => {
  const accessToken = 'Basic "</script>';
  const script = buildAccessTokenInterceptorInjection({ accessToken });
  expect(script).not.toContain('</script>');

  const sentFrom = (origin: string) => {
    const sent: (string | null)[] = [];
    class XMLHttpRequest {
      open() {}
      setRequestHeader = (_name: string, value: string) => sent.push(value);
    }
    const fetch = (request: Request | string) =>
      sent.push(typeof request === 'string' ? null : request.headers.get('Authorization'));
    const window = { origin, fetch };
    runInNewContext(script, { window, document: { baseURI: `${origin}/a/` }, XMLHttpRequest, URL, Request });
    for (const address of [`${SITE}/api/`, `${SITE}.evil.example/`]) {
      window.fetch(address);
      Reflect.apply(XMLHttpRequest.prototype.open, new XMLHttpRequest(), ['GET', address]);
    }
    return sent;
  };
  expect(sentFrom(SITE)).toEqual([accessToken, accessToken, null]);
  expect(sentFrom('https://evil.example')).toEqual([null, null]);
});

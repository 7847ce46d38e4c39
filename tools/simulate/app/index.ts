import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { actions } from '../../../app/actions/actions';
import { AppConfig, type LaunchOptions } from '../../../app/config/AppConfig';
import { followTimeZone } from '../../../app/platform/timeZone';
import { selectors } from '../../../app/selectors/selectors';
import { readLaunchOptions } from '../../../app/shell/launchOptions';
import { startListening } from '../../../app/shell/listeners/startListening';
import type { Answered, Asked } from '../types';
import { liveOnPages } from './pages';
import { shown, state, store } from './store';

declare const line: (asked: Asked) => Promise<Answered>;

const { ERR_BAD_REQUEST, ERR_NETWORK } = AxiosError;

axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const { method = 'get', url = '', data: body, timeout = 0 } = config;
  const headers = config.headers.toJSON() as Record<string, string>;
  const answer = await line({ method: method.toUpperCase(), url, headers, body, timeout });
  if (!answer) throw new AxiosError('Network Error', ERR_NETWORK, config);
  const response = { ...answer, statusText: '', headers: {}, config, request: null };
  if (answer.status < 300) return response;
  throw new AxiosError(
    `Request failed with status code ${answer.status}`,
    ERR_BAD_REQUEST,
    config,
    null,
    response,
  );
};

/** In the order of a phone's start; `pressed` is the notification that was pressed for it. */
export function start(pressed?: LaunchOptions) {
  followTimeZone();
  AppConfig.launchOptions = readLaunchOptions(pressed ?? {});
  store.dispatch(actions.app.init({ data: {} }));
  startListening(store);
  liveOnPages();
}

export const hearOfPayment = () =>
  store.dispatch(
    actions.app.reloadAfterPaymentInWebView({
      callerScene: shown()?.key,
      data: { previousPlan: selectors.getAccountCurrentMembershipPlan(state()) },
    }),
  );

export { agree, asksToSignIn, register, signIn, trySession } from './entrance';
export { finish } from './finish';
export { boxes, look, sight, underWay } from './sight';
export { take } from './steps';
export { dispatched, outcomes, state, whoIsInside } from './store';

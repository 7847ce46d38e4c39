/*
 * Runs the app's own code outside a phone. Requests that the app makes through axios go to
 * `sendOverNetwork`, whose replies are turned back into the responses and errors that axios
 * callers expect. `start` brings the app up through the shared store, and the functions exported
 * below then act on or read that same store.
 */
import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { actions } from '../../../app/actions/actions';
import { AppConfig, type LaunchOptions } from '../../../app/config/AppConfig';
import { watchTimeZone } from '../../../app/platform/timeZone';
import { selectors } from '../../../app/selectors/selectors';
import { readLaunchOptions } from '../../../app/shell/launchOptions';
import { startListening } from '../../../app/shell/listeners/startListening';
import type { PhoneReply, PhoneRequest } from '../types';
import { simulateOpenScenes } from './pages';
import { state, store, topScene } from './store';

declare const sendOverNetwork: (request: PhoneRequest) => Promise<PhoneReply>;

const { ERR_BAD_REQUEST, ERR_NETWORK } = AxiosError;

// No reply at all becomes a network error without a response. A status of 300 or more becomes an
// error that carries the response, so 404 and 500 both reach the app with their status and both
// have the code ERR_BAD_REQUEST.
axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const { method = 'get', url = '', data: body, timeout = 0 } = config;
  const headers = config.headers.toJSON() as Record<string, string>;
  const reply = await sendOverNetwork({ method: method.toUpperCase(), url, headers, body, timeout });
  if (!reply) throw new AxiosError('Network Error', ERR_NETWORK, config);
  const response = { ...reply, statusText: '', headers: {}, config, request: null };
  if (reply.status < 300) return response;
  throw new AxiosError(
    `Request failed with status code ${reply.status}`,
    ERR_BAD_REQUEST,
    config,
    null,
    response,
  );
};

/** Starts the app in the same order as on a phone. `pressed` is the notification that launched it. */
export function start(pressed?: LaunchOptions) {
  watchTimeZone();
  AppConfig.launchOptions = readLaunchOptions(pressed ?? {});
  store.dispatch(actions.app.init({ data: {} }));
  startListening(store);
  // Subscribes last, so scenes are first looked at after the next dispatch.
  simulateOpenScenes();
}

export const reloadAfterPayment = () =>
  store.dispatch(
    actions.app.reloadAfterPaymentInWebView({
      callerScene: topScene()?.key,
      data: { previousPlan: selectors.getAccountCurrentMembershipPlan(state()) },
    }),
  );

export { agree, asksToSignIn, checkSession, register, signIn } from './entrance';
export { getSendSteps } from './sendSteps';
export { getPending, getReloadSteps, getUnsent, visibleState } from './snapshot';
export { take } from './steps';
export { dispatched, outcomes, signedInMember, state } from './store';

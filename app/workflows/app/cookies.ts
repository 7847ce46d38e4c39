/*
 * Reads and clears the website's cookies. Both sagas put a SUCCESS only after the cookie calls
 * have resolved; a failure is reported and shown as a toast instead.
 */
import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { reportError } from '../../actions/requests/reportError';
import { AppConfig } from '../../config/AppConfig';
import { buildSetting } from '../../platform/buildSettings';
import { cookies } from '../../platform/cookies';
import { texts } from '../../texts/texts';
import { taskSucceeded } from '../taskActions';

/**
 * An empty build setting also falls back to the environment's site. The address is worked out at
 * each call, so a changed environment takes effect.
 */
const cookieSiteUrl = () => buildSetting('COOKIE_SITE_URL') || AppConfig.environment.siteUrl;
const SESSION_COOKIE = '_kwj';

/** Reads the website's cookies. */
export function* getCookies(action: AppAction) {
  try {
    const found = yield* call(cookies.getAll, cookieSiteUrl());
    yield* put(taskSucceeded(action, { cookies: found }));
  } catch (error) {
    reportError(error);
    yield* put(showToast(texts.toast.errorGettingCookies));
  }
}

export function* clearCookies(action: AppAction) {
  try {
    yield* call(cookies.clearAll);
    // This follows `clearAll` within the same `try`, so if it fails there is no SUCCESS, although
    // the first step is done.
    if (AppConfig.isIOS) yield* call(cookies.clearByName, cookieSiteUrl(), SESSION_COOKIE);
    yield* put(taskSucceeded(action));
  } catch (error) {
    reportError(error);
    yield* put(showToast(texts.toast.errorClearingCookies));
  }
}

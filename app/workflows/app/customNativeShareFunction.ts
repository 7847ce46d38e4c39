import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import type { Share } from '../../actions/app/base';
import { track } from '../../actions/everyday';
import { AppConfig } from '../../config/AppConfig';
import { shareSheet } from '../../platform/shareSheet';
import { taskSucceeded } from '../taskActions';

/**
 * Opens the phone's share sheet. There is a SUCCESS before the DONE only if the member has shared, not if they closed
 * the sheet.
 */
export function* customNativeShareFunction(action: AppAction<Share>) {
  const { subject, message, url, analyticsType, analyticsExtraProperties } = action.data;
  let method: string | undefined;
  try {
    method = yield* call(shareSheet.open, { subject, message, url });
  } catch (error) {
    // Usually, the member has closed the sheet.
    if (AppConfig.environment.debugOutput) console.log(error);
    return;
  }
  yield* put(track(analyticsType, { method, ...analyticsExtraProperties }));
  yield* put(taskSucceeded(action));
}

import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import type { Share } from '../../actions/app/base';
import { track } from '../../actions/everyday';
import { AppConfig } from '../../config/AppConfig';
import { shareSheet } from '../../platform/shareSheet';
import { taskSucceeded } from '../taskActions';

/** Opens the phone's share sheet. Its caller tells a share from a closed sheet by the SUCCESS before the DONE. */
export function* customNativeShareFunction(action: AppAction<Share>) {
  const { subject, message, url, analyticsType, analyticsExtraProperties } = action.data;
  let method: string | undefined;
  try {
    method = yield* call(shareSheet.open, { subject, message, url });
  } catch (error) {
    // Mostly a member who changed their mind.
    if (AppConfig.environment.debugOutput) console.log(error);
    return;
  }
  yield* put(track(analyticsType, { method, ...analyticsExtraProperties }));
  yield* put(taskSucceeded(action));
}

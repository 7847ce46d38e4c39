import { call, delay, put, race } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { location } from '../../platform/location';
import type { Position, PositionError } from '../../platform/location/types';
import { taskDone, taskSucceeded } from '../taskActions';

/** In ms. Lets the scene render before the phone's permission dialog covers it. */
const DELAY = 100;

/**
 * In ms. Callers wait no longer than this for the permission, and no longer than this for the position, because the
 * member may leave the permission dialog open.
 */
const CALLER_TIMEOUT = 5000;

type PositionResult = Position | { latitude: null; longitude: null; locationError: PositionError };

const readPosition = (): Promise<PositionResult> =>
  location.getPosition().catch((locationError: PositionError) => {
    const { code, message } = locationError;
    if (AppConfig.environment.debugOutput) console.log(`Position error. CODE:${code} MESSAGE:${message}`);
    return { latitude: null, longitude: null, locationError };
  });

/**
 * Waits for the result, but ends the action after `CALLER_TIMEOUT`, so that its callers go on. A later result is still
 * stored, for the next search.
 */
function* awaitResult<Result>(action: AppAction, result: Promise<Result>) {
  const { isLate } = yield* race({ inTime: call(() => result), isLate: delay(CALLER_TIMEOUT) });
  if (isLate) yield* put(taskDone(action));
  return yield* call(() => result);
}

/** Requests the phone's location. Ends without a SUCCESS if the member or the phone doesn't provide it. */
export function* getLocation(action: AppAction) {
  yield* delay(DELAY);
  if (yield* awaitResult(action, location.requestPermission())) {
    const position = yield* awaitResult(action, readPosition());
    yield* put(actions.app.updateLocation({ data: position }));
    if (position.latitude !== null) yield* put(taskSucceeded(action));
  }
}

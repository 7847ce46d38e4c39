import { call, delay, put, race } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { location } from '../../platform/location';
import type { Position, PositionError } from '../../platform/location/types';
import { taskDone, taskSucceeded } from '../taskActions';

/** The scene that asks is drawn before the phone's question covers it. */
const DELAY = 100;

/** Enough for a phone that may tell. A question that is left open holds nobody up for longer. */
const CALLER_TIMEOUT = 5000;

type PositionResult = Position | { latitude: null; longitude: null; locationError: PositionError };

const readPosition = (): Promise<PositionResult> =>
  location.getPosition().catch((locationError: PositionError) => {
    const { code, message } = locationError;
    if (AppConfig.environment.debugOutput) console.log(`Position error. CODE:${code} MESSAGE:${message}`);
    return { latitude: null, longitude: null, locationError };
  });

/** Whoever waits for the position is released in time. What comes later still counts for the next search. */
function* awaitResult<Result>(action: AppAction, result: Promise<Result>) {
  const { isLate } = yield* race({ given: call(() => result), isLate: delay(CALLER_TIMEOUT) });
  if (isLate) yield* put(taskDone(action));
  return yield* call(() => result);
}

/** Asks the phone where it is. Ends without a SUCCESS when the member or the phone doesn't tell. */
export function* getLocation(action: AppAction) {
  yield* delay(DELAY);
  if (yield* awaitResult(action, location.askPermission())) {
    const position = yield* awaitResult(action, readPosition());
    yield* put(actions.app.updateLocation({ data: position }));
    if (position.latitude !== null) yield* put(taskSucceeded(action));
  }
}

import { call, delay, put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { location } from '../../platform/location';
import type { Position, PositionError } from '../../platform/location/types';
import { succeeded } from '../taskActions';

/** The scene that asks is drawn before the phone's question covers it. */
const DELAY = 100;

type Answer = Position | { latitude: null; longitude: null; locationError: PositionError };

const readPosition = (): Promise<Answer> =>
  location.getPosition().catch((locationError: PositionError) => {
    const { code, message } = locationError;
    if (AppConfig.environment.debugOutput) console.log(`Position error. CODE:${code} MESSAGE:${message}`);
    return { latitude: null, longitude: null, locationError };
  });

/** Asks the phone where it is. Ends without a SUCCESS when the member or the phone doesn't tell. */
export function* getLocation(action: AppAction) {
  yield* delay(DELAY);
  if (yield* call(location.askPermission)) {
    const answer = yield* call(readPosition);
    yield* put(actions.app.updateLocation({ data: answer }));
    if (answer.latitude !== null) yield* put(succeeded(action));
  }
}

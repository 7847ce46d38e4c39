import { call, delay, put, race } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { AppConfig } from '../../config/AppConfig';
import { location } from '../../platform/location';
import type { Position, PositionError } from '../../platform/location/types';
import { done, succeeded } from '../taskActions';

/** The scene that asks is drawn before the phone's question covers it. */
const DELAY = 100;

/** Enough for a phone that may tell. A question that is left open holds nobody up for longer. */
const PATIENCE = 5000;

type Answer = Position | { latitude: null; longitude: null; locationError: PositionError };

const readPosition = (): Promise<Answer> =>
  location.getPosition().catch((locationError: PositionError) => {
    const { code, message } = locationError;
    if (AppConfig.environment.debugOutput) console.log(`Position error. CODE:${code} MESSAGE:${message}`);
    return { latitude: null, longitude: null, locationError };
  });

/** Whoever waits for the position is released in time. What comes later still counts for the next search. */
function* answerOf<Given>(action: AppAction, answer: Promise<Given>) {
  const { isLate } = yield* race({ given: call(() => answer), isLate: delay(PATIENCE) });
  if (isLate) yield* put(done(action));
  return yield* call(() => answer);
}

/** Asks the phone where it is. Ends without a SUCCESS when the member or the phone doesn't tell. */
export function* getLocation(action: AppAction) {
  yield* delay(DELAY);
  if (yield* answerOf(action, location.askPermission())) {
    const answer = yield* answerOf(action, readPosition());
    yield* put(actions.app.updateLocation({ data: answer }));
    if (answer.latitude !== null) yield* put(succeeded(action));
  }
}

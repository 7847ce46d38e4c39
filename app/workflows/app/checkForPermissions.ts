import { delay, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { marketingCloud } from '../../platform/marketingCloud';
import { selectors } from '../../selectors/selectors';

/** In ms. The member sees the first screen before the phone asks for permissions. */
const DELAY = 2500;

/**
 * Runs once for each member who enters their flow. Requests the phone's location, and registers the phone for the
 * member's push notifications.
 */
export function* checkForPermissions() {
  if (AppConfig.didCheckForPermissions) return;
  yield* delay(DELAY);
  yield* put(actions.app.getLocation());

  const { id } = yield* select(selectors.getAccountDetails);
  // The member has signed out during the delay. This must still run for the next member.
  if (!id) return;
  AppConfig.didCheckForPermissions = true;

  const isActingAsCustomer = yield* select(selectors.app.getOriginAuthenticationToken);
  if (isActingAsCustomer) return;
  const { marketingCloudUserPrefix = '' } = AppConfig.environment;
  const contactKey = `${marketingCloudUserPrefix}${id}`;
  if (AppConfig.isIOS) marketingCloud.identify(contactKey);
  else marketingCloud.setContactKey(contactKey);
}

import { delay, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { marketingCloud } from '../../platform/marketingCloud';
import { selectors } from '../../selectors/selectors';

/** The member sees the first screen before the phone asks anything. */
const DELAY = 2500;

/** Once for each member who enters their flow: asks where the phone is, and ties it to the member's pushes. */
export function* checkForPermissions() {
  if (AppConfig.didCheckForPermissions) return;
  yield* delay(DELAY);
  yield* put(actions.app.getLocation());

  const { id } = yield* select(selectors.getAccountDetails);
  // Signed out while waiting: the next member is still to be checked.
  if (!id) return;
  AppConfig.didCheckForPermissions = true;

  const isActingAsCustomer = yield* select(selectors.app.getOriginAuthenticationToken);
  if (isActingAsCustomer) return;
  const { marketingCloudUserPrefix = '' } = AppConfig.environment;
  const contactKey = `${marketingCloudUserPrefix}${id}`;
  if (AppConfig.isIOS) marketingCloud.identify(contactKey);
  else marketingCloud.setContactKey(contactKey);
}

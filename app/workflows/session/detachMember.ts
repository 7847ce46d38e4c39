import { AppConfig } from '../../config/AppConfig';
import { crashReporter } from '../../platform/crashReporter';
import { marketingCloud } from '../../platform/marketingCloud';
import { attempt } from '../attempt';

/**
 * Removes the member from crash reports, and unregisters the phone from their push notifications: otherwise the next person
 * would see them. The next sign-in registers the phone again.
 */
export function* detachMember() {
  yield* attempt(() => crashReporter.setUser(null));
  AppConfig.didCheckForPermissions = false;
  const { marketingCloudUserPrefix = '' } = AppConfig.environment;
  yield* attempt(() => marketingCloud.unidentify(`${marketingCloudUserPrefix}OFF`));
}

import { AppConfig } from '../../config/AppConfig';
import { marketingCloud } from '../../platform/marketingCloud';
import { attempt } from '../attempt';

/** Or the phone would go on showing the member's messages, whoever holds it by now. Who enters next ties it again. */
export function* untiePhone() {
  AppConfig.didCheckForPermissions = false;
  const { marketingCloudUserPrefix = '' } = AppConfig.environment;
  yield* attempt(() => marketingCloud.unidentify(`${marketingCloudUserPrefix}OFF`));
}

import { AppConfig } from '../../config/AppConfig';
import { marketingCloud } from '../../platform/marketingCloud';
import { attempt } from '../attempt';

/** Or the phone would go on showing the member's messages, whoever holds it by now. */
export function* untiePhone() {
  const { marketingCloudUserPrefix = '' } = AppConfig.environment;
  yield* attempt(() => marketingCloud.unidentify(`${marketingCloudUserPrefix}OFF`));
}

import { buildSetting } from '../buildSettings';
import { createExperiments } from './flagSource';

/** Both stores refuse an app that makes accounts and can't end them. */
const isEnabledWithoutService = (flag: string) =>
  flag === 'app_delete_account_and_data' && buildSetting('DELETE_ACCOUNT_AND_DATA_FORM_URL') !== '';

export const experiments = createExperiments(async (onChange) => {
  const sdkKey = buildSetting('OPTIMIZELY_SDK_KEY');
  if (!sdkKey) return { setUser: () => undefined, isFeatureEnabled: isEnabledWithoutService };
  // Phones have both encoders, but the kit's build for them doesn't load without this package.
  require('fast-text-encoding');
  const { createInstance, enums } = await import('@optimizely/react-sdk');
  const client = createInstance({ sdkKey, datafileOptions: { autoUpdate: true } });
  client.notificationCenter?.addNotificationListener(
    enums.NOTIFICATION_TYPES.OPTIMIZELY_CONFIG_UPDATE,
    onChange,
  );
  // The client is ready only for somebody; the app names the member as soon as it knows them.
  await client.setUser({ id: 'NA' });
  await client.onReady();
  return {
    setUser: (user) => void client.setUser(user).then(onChange),
    // Without its data the client calls every flag off.
    isFeatureEnabled: (flag) => (client.getOptimizelyConfig() ? client.isFeatureEnabled(flag) : undefined),
  };
});

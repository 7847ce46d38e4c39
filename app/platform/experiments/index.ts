import { buildSetting } from '../buildSettings';
import { createExperiments } from './flagSource';

/**
 * Account deletion is on even without the flag service, because both app stores reject apps that can create accounts but
 * not delete them.
 */
const isEnabledWithoutService = (flag: string) =>
  flag === 'app_delete_account_and_data' && buildSetting('DELETE_ACCOUNT_AND_DATA_FORM_URL') !== '';

export const experiments = createExperiments(async (onChange) => {
  const sdkKey = buildSetting('OPTIMIZELY_SDK_KEY');
  if (!sdkKey) return { setUser: () => undefined, isFeatureEnabled: isEnabledWithoutService };
  // Phones have text encoders, but the SDK's build for React Native doesn't load without this polyfill.
  require('fast-text-encoding');
  const { createInstance, enums } = await import('@optimizely/react-sdk');
  const client = createInstance({ sdkKey, datafileOptions: { autoUpdate: true } });
  client.notificationCenter?.addNotificationListener(
    enums.NOTIFICATION_TYPES.OPTIMIZELY_CONFIG_UPDATE,
    onChange,
  );
  // The client gets ready only after a user was set. The app sets the real one as soon as it knows the member.
  await client.setUser({ id: 'NA' });
  await client.onReady();
  return {
    // The client decides for the new user at once, so `onChange` isn't called again when it has finished loading them.
    setUser: (user) => void client.setUser(user),
    // Without its data file, the client would report every flag as off. With `undefined`, the caller's fallback counts.
    isFeatureEnabled: (flag) => (client.getOptimizelyConfig() ? client.isFeatureEnabled(flag) : undefined),
  };
});

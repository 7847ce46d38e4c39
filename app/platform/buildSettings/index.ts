import { requireNativeModule } from 'expo';
import type { ExpoConfig } from 'expo/config';
import { NativeModules } from 'react-native';
import { withMarketplaceDefaults } from './marketplaceDefaults';
import type { ReadBuildSetting } from './types';

/**
 * What the app itself was built with, which Android tells as a text. The `expoConfig` of `expo-constants` is that of whoever
 * has published the script, once one has come after the installation.
 */
const { manifest } = requireNativeModule<{ manifest?: string | ExpoConfig }>('ExponentConstants');
const config: ExpoConfig | undefined = typeof manifest === 'string' ? JSON.parse(manifest) : manifest;

/** Only a development build takes its script from an address; a released one carries it as a file. */
const bundleUrl: string | undefined = NativeModules.SourceCode?.getConstants?.().scriptURL;

const settings = withMarketplaceDefaults(config?.extra?.settings ?? {}, bundleUrl);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

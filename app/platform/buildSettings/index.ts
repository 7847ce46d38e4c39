import { requireNativeModule } from 'expo';
import type { ExpoConfig } from 'expo/config';
import { NativeModules } from 'react-native';
import { withMarketplaceDefaults } from './marketplaceDefaults';
import type { ReadBuildSetting } from './types';

/**
 * The config that the installed app was built with. Android returns it as JSON text. Not `expoConfig` of `expo-constants`:
 * after an over-the-air update, that is the config of the update.
 */
const { manifest } = requireNativeModule<{ manifest?: string | ExpoConfig }>('ExponentConstants');
const config: ExpoConfig | undefined = typeof manifest === 'string' ? JSON.parse(manifest) : manifest;

/** An http URL only in development builds. Release builds load their bundle from a file. */
const bundleUrl: string | undefined = NativeModules.SourceCode?.getConstants?.().scriptURL;

const settings = withMarketplaceDefaults(config?.extra?.settings ?? {}, bundleUrl);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

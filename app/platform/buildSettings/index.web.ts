import Constants from 'expo-constants';
import type { BuildSettings } from './keys';
import { withMarketplaceDefaults } from './marketplaceDefaults';
import type { ReadBuildSetting } from './types';

/** A page may define settings before the bundle runs. So one web build serves every journey. */
const pageSettings = (globalThis as { buildSettings?: BuildSettings }).buildSettings;

const settings = withMarketplaceDefaults(
  { ...Constants.expoConfig?.extra?.settings, ...pageSettings },
  globalThis.location?.origin,
);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

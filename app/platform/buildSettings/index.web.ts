import Constants from 'expo-constants';
import type { BuildSettings } from './keys';
import { withMarketplaceDefaults } from './marketplaceDefaults';
import type { ReadBuildSetting } from './types';

/** A page may set settings before the script starts: one built client then serves every journey. */
const pageSettings = (globalThis as { buildSettings?: BuildSettings }).buildSettings;

const settings = withMarketplaceDefaults(
  { ...Constants.expoConfig?.extra?.settings, ...pageSettings },
  globalThis.location?.origin,
);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

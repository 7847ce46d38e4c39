import Constants from 'expo-constants';
import type { BuildSettings } from './keys';
import { withOwnMarketplace } from './ownMarketplace';
import type { ReadBuildSetting } from './types';

/** A page may set settings before the script starts: one built client then serves every journey. */
const ofThePage = (globalThis as { buildSettings?: BuildSettings }).buildSettings;

const settings = withOwnMarketplace(
  { ...Constants.expoConfig?.extra?.settings, ...ofThePage },
  globalThis.location?.origin,
);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

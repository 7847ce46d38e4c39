import Constants from 'expo-constants';
import { NativeModules } from 'react-native';
import { withOwnMarketplace } from './ownMarketplace';
import type { ReadBuildSetting } from './types';

/** Only a development build takes its script from an address; a released one carries it as a file. */
const scriptAddress: string | undefined = NativeModules.SourceCode?.getConstants?.().scriptURL;

const settings = withOwnMarketplace(Constants.expoConfig?.extra?.settings ?? {}, scriptAddress);

export const buildSetting: ReadBuildSetting = (key) => settings[key] ?? '';

import 'tsx/cjs'; // lets this file import the app's own TypeScript
import type { ExpoConfig } from 'expo/config';
import { readBuildSettings } from './app/platform/buildSettings/keys';
import { version } from './package.json';

const settings = { BUILD_APP_VERSION: version, BUILD_REVISION_CODE: '1', ...readBuildSettings(process.env) };

const config: ExpoConfig = {
  name: 'Kindlewick',
  slug: 'kindlewick',
  version: settings.BUILD_APP_VERSION,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  web: { bundler: 'metro', output: 'single' },
  extra: { settings },
};

export default config;

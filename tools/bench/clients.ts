import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { version as expoVersion } from 'expo/package.json';

const ROOT = resolve(__dirname, '../..');

export const EMPTY_TEXT = 'Nothing here';

/** The measure for everything: what Expo and React Native cost by themselves. */
const emptyApp: Record<string, string> = {
  'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({
    expo: { name: 'Empty', slug: 'empty', web: { bundler: 'metro', output: 'single' } },
  }),
  'babel.config.js': `module.exports = (api) => (api.cache(true), { presets: ['babel-preset-expo'] });`,
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    const packages = ${JSON.stringify(join(ROOT, 'node_modules'))};
    module.exports = {
      ...config,
      watchFolders: [packages],
      resolver: { ...config.resolver, nodeModulesPaths: [packages] },
    };`,
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { Text, View } from 'react-native';
    registerRootComponent(() => <View><Text>${EMPTY_TEXT}</Text></View>);`,
};

function exportTo(project: string, output: string): string {
  const cli = join(ROOT, 'node_modules/expo/bin/cli');
  execFileSync(process.execPath, [cli, 'export', '--platform', 'web', '--output-dir', output], {
    cwd: project,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  return output;
}

/** Built once for each version of Expo, and kept. */
export function buildEmptyApp(): string {
  const folder = join(ROOT, 'build/bench', `empty-${expoVersion}`);
  const output = join(folder, 'web');
  if (existsSync(join(output, 'index.html'))) return output;
  mkdirSync(folder, { recursive: true });
  for (const [file, content] of Object.entries(emptyApp)) writeFileSync(join(folder, file), content);
  return exportTo(folder, output);
}

export const buildApp = () => exportTo(ROOT, join(ROOT, 'build/web'));

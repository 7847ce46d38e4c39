import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import type { BuildSettings } from '../../app/platform/buildSettings/keys';
import { copyConfiguration } from './configuration';

/** Runs the configuration's plugins like `expo prebuild`, but without writing files. */
async function introspect(settings: BuildSettings) {
  const command = [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json'];
  const { stdout } = await promisify(execFile)(process.execPath, command, {
    env: { ...process.env, EXPO_NO_DOTENV: '1', ...settings },
  });
  return JSON.parse(stdout);
}

const FOR_MEMBERS: BuildSettings = {
  ENVIRONMENT: 'production',
  WEBSITE_URL: 'www.example.com',
  SUPPORT_PHONES: 'default: 1',
  VET_PHONES: 'uk: 1',
};

test('the native projects have the settings that only matter on a phone', async () => {
  const { extra, _internal } = await introspect({
    ...FOR_MEMBERS,
    FACEBOOK_APP_ID: '1234',
    FACEBOOK_CLIENT_TOKEN: 'abcd',
    BASIC_API_AUTH: 'Basic abcd',
  });
  const { ios, android } = _internal.modResults;

  // Everybody who has the app can read its settings.
  expect(extra.settings).toMatchObject({ WEBSITE_URL: 'www.example.com' });
  expect(extra.settings).not.toHaveProperty('BASIC_API_AUTH');

  expect(ios.infoPlist).toMatchObject({
    UIApplicationSceneManifest: { UISceneConfigurations: expect.anything() },
    UIRequiresFullScreen: true,
    // Apple requires these texts for APIs that the libraries could use. Without them a web page can crash the app.
    NSMotionUsageDescription: expect.any(String),
    NSMicrophoneUsageDescription: expect.any(String),
    NSPhotoLibraryAddUsageDescription: expect.any(String),
  });
  // The app for iOS doesn't contain Facebook's SDK, and Apple would ask about any setting for tracking.
  expect(JSON.stringify(ios.infoPlist)).not.toMatch(/facebook|fb1234|SKAdNetwork/i);
  expect(JSON.stringify(android.manifest)).toContain('com.facebook.FacebookActivity');
  for (const permission of [
    'android.permission.SYSTEM_ALERT_WINDOW',
    'android.permission.RECORD_AUDIO',
    'com.google.android.gms.permission.AD_ID',
  ]) {
    expect(android.manifest.manifest['uses-permission']).toContainEqual({
      $: { 'android:name': permission, 'tools:node': 'remove' },
    });
  }
  const property = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
  expect(android.manifest.manifest.application[0]).toMatchObject({
    $: { 'android:resizeableActivity': 'false', 'android:allowBackup': 'false' },
    property: [{ $: { 'android:name': property, 'android:value': 'true' } }],
  });
  const storageSize = 'AsyncStorage_db_size_in_MB';
  for (const [key, value] of [
    [storageSize, '50'],
    ['org.gradle.jvmargs', expect.stringContaining('Metaspace')],
    ['expo.useOkHttp5', 'false'],
  ]) {
    expect(android.gradleProperties).toContainEqual(expect.objectContaining({ key, value }));
  }
  // The library reads the property by this name. If a new version renames it, only this test notices.
  const library = dirname(require.resolve('@react-native-async-storage/async-storage/package.json'));
  expect(readFileSync(join(library, 'android/config.gradle'), 'utf8')).toContain(`'${storageSize}'`);
  expect(android.strings.resources.string).toContainEqual({
    $: expect.objectContaining({ name: 'ExpoLocalization_supportsRTL' }),
    _: 'false',
  });
  // Expo writes this only if expo-system-ui is installed. Without it Android's native controls would follow the dark mode.
  expect(android.strings.resources.string).toContainEqual({
    $: expect.objectContaining({ name: 'expo_system_ui_user_interface_style' }),
    _: 'light',
  });
}, 120_000);

/** Paths of the site, and whether links to them open in the app. */
const PATHS = {
  '/accounts/profile/complete/': true,
  '/house-and-pet-sitters/l/3/': true,
  '/house-and-pet-sitters////l/3/': true,
  '/house-and-pet-sitters/london/l/3': true,
  '/house-and-pet-sitting-assignments/france/lille/l/3/': true,
  '/house-and-pet-sitting-assignments/united-kingdom/england/bristol/l/3/': true,
  '/': false,
  '/accounts/reset-password/': false,
  '/house-and-pet-sitters/': false,
  '/house-and-pet-sitters/london/': false,
  '/house-and-pet-sitting-assignments/united-kingdom/england/cornwall/': false,
};

test('links to a home or a sitter open in the app, but those to a list do not', async () => {
  const { ios, android } = (await introspect(FOR_MEMBERS))._internal.modResults;
  const filters = android.manifest.manifest.application[0].activity[0]['intent-filter'];
  const siteFilter = filters.find(({ $ }: { $?: object }) => $ && 'android:autoVerify' in $);
  const androidPatterns = siteFilter.data.map(({ $ }: { $: Record<string, string> }) => {
    // In a `pathPattern`, `.*` always ends where the character after it first occurs, even if the rest then doesn't match.
    const pattern = $['android:pathPattern']?.replace(/\.\*(.)/g, '[^$1]*$1');
    return pattern ? `${pattern}$` : $['android:pathPrefix'];
  });

  const [, siteFile] = /```json\n(.*?)```/s.exec(readFileSync('docs/build-for-members.md', 'utf8')) ?? [];
  const siteServices = JSON.parse(siteFile);
  const { components } = siteServices.applinks.details[0];
  const iosPatterns = components.map((page: { '/': string }) => `${page['/'].replaceAll('*', '.*')}$`);

  for (const patterns of [androidPatterns, iosPatterns]) {
    const isOpened = (path: string) => patterns.some((pattern: string) => RegExp(`^${pattern}`).test(path));
    expect(Object.fromEntries(Object.keys(PATHS).map((path) => [path, isOpened(path)]))).toEqual(PATHS);
  }
  // Links and saved passwords each need an entry in the app and in the site's file.
  expect(ios.entitlements['com.apple.developer.associated-domains']).toEqual(
    Object.keys(siteServices).map((service) => `${service}:www.example.com`),
  );
}, 120_000);

test('a build for members fails without real telephone numbers', async () => {
  const phones = { SUPPORT_PHONES: '', VET_PHONES: '' };
  await expect(introspect({ ...FOR_MEMBERS, ...phones })).rejects.toThrow('SUPPORT_PHONES');
}, 120_000);

test('the code of `androidCode.ts` is in the Android project, in the right order', async () => {
  const project = 'build/test/android';
  copyConfiguration(project);
  const command = [require.resolve('expo/bin/cli'), 'prebuild', project, '--no-install', '-p', 'android'];
  await promisify(execFile)(process.execPath, command, {
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', APP_BUNDLE_ID: 'com.example' },
  });
  const read = (name: string) =>
    readFileSync(`${project}/android/app/src/main/java/com/example/${name}.kt`, 'utf8');

  // Other plugins write into the same file, and the order matters.
  expect(read('MainActivity')).toMatch(
    /setIntent\(intent\).*registerOnActivity.*intent = Intent\(\).*super\.onCreate.*clearOnExitAnimationListener/s,
  );
  expect(read('MainApplication')).toMatch(/loadReactNative\(this\).*setCustomClientBuilder/s);
}, 120_000);

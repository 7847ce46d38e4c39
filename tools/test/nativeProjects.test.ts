import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

test('the native projects hold what no browser can miss', async () => {
  // Runs the configuration's plugins as `prebuild` does, but writes nothing.
  const command = [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json'];
  const { stdout } = await promisify(execFile)(process.execPath, command, {
    env: { ...process.env, EXPO_NO_DOTENV: '1' },
  });
  const { ios, android } = JSON.parse(stdout)._internal.modResults;

  expect(ios.infoPlist).toMatchObject({
    UIApplicationSceneManifest: { UISceneConfigurations: expect.anything() },
    UIRequiresFullScreen: true,
  });
  expect(android.manifest.manifest['uses-permission']).toContainEqual({
    $: { 'android:name': 'android.permission.SYSTEM_ALERT_WINDOW', 'tools:node': 'remove' },
  });
  const property = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
  expect(android.manifest.manifest.application[0]).toMatchObject({
    $: { 'android:resizeableActivity': 'false' },
    property: [{ $: { 'android:name': property, 'android:value': 'true' } }],
  });
  // The library's own name for it, which nobody else would miss.
  expect(android.gradleProperties).toContainEqual(
    expect.objectContaining({ key: 'AsyncStorage_db_size_in_MB', value: '50' }),
  );
  expect(android.strings.resources.string).toContainEqual({
    $: expect.objectContaining({ name: 'ExpoLocalization_supportsRTL' }),
    _: 'false',
  });
  // Written only while expo-system-ui is installed; without it Android's own controls follow the dark mode.
  expect(android.strings.resources.string).toContainEqual({
    $: expect.objectContaining({ name: 'expo_system_ui_user_interface_style' }),
    _: 'light',
  });
}, 120_000);

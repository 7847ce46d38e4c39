import 'tsx/cjs'; // lets this file import the app's own TypeScript
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';
import {
  withFacebookAppIdString,
  withFacebookManifest,
} from 'react-native-fbsdk-next/plugin/build/withFacebookAndroid';
import { withAndroidCode } from './androidCode';
import { readBuildSettings, unknownSettings } from './app/platform/buildSettings/keys';
import { version } from './package.json';

const envFile = existsSync('.env') ? parseEnv(readFileSync('.env', 'utf8')) : {};
for (const name of unknownSettings(Object.keys(envFile))) {
  console.warn(`.env: nothing reads the setting ${name}. See .env.example.`);
}
for (const [name, text = ''] of Object.entries(envFile)) {
  // Expo takes what follows a bare one for the name of another setting, and leaves it out.
  if (text.replace(/(?<!\\)\\\$/g, '').includes('$')) {
    throw new Error(`.env: in ${name}, write "\\$" for each "$".`);
  }
}

const settings = {
  BUILD_APP_VERSION: version,
  BUILD_REVISION_CODE: '1',
  APP_BUNDLE_ID: 'com.kindlewick.app',
  ...readBuildSettings(process.env),
};

const site = settings.WEBSITE_URL;
const environment = settings.ENVIRONMENT ?? settings.SOURCE_ENVIRONMENT;
const isPublic = environment === 'production' || environment === 'beta';
const isForMembers = site && environment === 'production';
if (isForMembers && !(settings.SUPPORT_PHONES && settings.VET_PHONES)) {
  throw new Error(
    'An app for members needs the settings SUPPORT_PHONES and VET_PHONES: it would show made-up telephone numbers.',
  );
}

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

/** A kit without its keys would stop the native build or the app. */
const keyedPlugins: Plugin[] = [];

if (settings.IOS_GOOGLE_CLIENT_ID) {
  const iosUrlScheme = settings.IOS_GOOGLE_CLIENT_ID.split('.').reverse().join('.');
  keyedPlugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
}

if (settings.GOOGLE_MAPS_KEY) {
  const { GOOGLE_MAPS_KEY: key } = settings;
  keyedPlugins.push(['react-native-maps', { iosGoogleMapsApiKey: key, androidGoogleMapsApiKey: key }]);
}

/** Installed apps run only scripts that carry the signature of the certificate they were built with. */
function scriptUpdates(): ExpoConfig['updates'] {
  const { SCRIPT_UPDATES_URL: url, SCRIPT_UPDATES_CERTIFICATE: codeSigningCertificate } = settings;
  if (!url) return { enabled: false };
  if (!codeSigningCertificate) {
    throw new Error('SCRIPT_UPDATES_URL needs the setting SCRIPT_UPDATES_CERTIFICATE beside it.');
  }
  return {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The app itself decides when to look. This is for one that ends before it could.
    checkAutomatically: 'ON_ERROR_RECOVERY',
  };
}

/**
 * The site's pages that have a scene. Any other link, such as the one for a new password, must stay with the browser.
 * iOS reads the same from the site itself.
 */
const LINKED_PATHS = [
  '/accounts/profile/complete/',
  '/house-and-pet-sitting-assignments/',
  '/house-and-pet-sitters/',
];

/** The Android half of the kit's own plugin: package.json leaves the kit out of iPhones. */
const withFacebookSignIn: ConfigPlugin = (expo) => {
  const { FACEBOOK_APP_ID: appID, FACEBOOK_CLIENT_TOKEN: clientToken } = settings;
  if (!appID) return expo;
  if (!clientToken) throw new Error('FACEBOOK_APP_ID needs the setting FACEBOOK_CLIENT_TOKEN beside it.');
  const options = {
    appID,
    clientToken,
    displayName: 'Kindlewick',
    scheme: `fb${appID}`,
    isAutoInitEnabled: false,
    autoLogAppEventsEnabled: false,
    advertiserIDCollectionEnabled: false,
  };
  return withFacebookManifest(withFacebookAppIdString(expo, options), options);
};

/** The app asks whether an address can be opened; for a kind that it hasn't declared, the phones say no. */
const OPENED_SCHEMES = {
  ios: ['tel', 'telprompt', 'mailto', 'maps'],
  android: ['tel', 'mailto', 'geo', 'http'],
};

/**
 * As `requireFullScreen` on an iPad: Android 16 turns a tablet whatever `orientation` says, and any phone may split its
 * screen. An app built for Android 17 is no longer heard on a tablet.
 */
const withoutSplitScreen: ConfigPlugin = (expo) =>
  withAndroidManifest(expo, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:resizeableActivity'] = 'false';
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    Object.assign(application, { property: [{ $: { 'android:name': name, 'android:value': 'true' } }] });
    return android;
  });

const withBuildProperties = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin<ExpoConfig>(
  [
    // Members with hundreds of applications reach the 6 MB that Android's storage takes by itself.
    { propName: 'AsyncStorage_db_size_in_MB', propValueGetter: () => '50' },
    // A release may need more than the 512 MB that the template grants for classes.
    { propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' },
    // With OkHttp 5, which Expo brings from SDK 59 on, `TakenConnections` would let each request after a pause fail.
    { propName: 'expo.useOkHttp5', propValueGetter: () => 'false' },
  ],
  'withBuildProperties',
);

/**
 * Facebook's kit asks for these, also without its key. Google refuses them where the owner truly says that the app uses no
 * advertising id.
 */
const ADVERTISING_PERMISSIONS = [
  'com.google.android.gms.permission.AD_ID',
  'android.permission.ACCESS_ADSERVICES_AD_ID',
  'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
  'android.permission.ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
  'android.permission.ACCESS_ADSERVICES_TOPICS',
];

const ARTWORK = './app/assets/generated/app';
const TEAL = '#00A69B';
const LOCATION_PURPOSE = 'Kindlewick shows you sits and sitters close to where you are.';

const config: ExpoConfig = {
  name: 'Kindlewick',
  slug: 'kindlewick',
  scheme: 'kindlewick',
  version: settings.BUILD_APP_VERSION,
  runtimeVersion: { policy: 'appVersion' },
  updates: scriptUpdates(),
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: `${ARTWORK}/icon.png`,
  ios: {
    bundleIdentifier: settings.APP_BUNDLE_ID,
    buildNumber: settings.BUILD_REVISION_CODE,
    supportsTablet: true,
    // The window is measured once, and an iPad that may share its screen turns whatever `orientation` says.
    requireFullScreen: true,
    usesAppleSignIn: true,
    infoPlist: {
      LSApplicationQueriesSchemes: OPENED_SCHEMES.ios,
      // Whoever saves a picture from a page of the site would end the app without this text.
      NSPhotoLibraryAddUsageDescription: 'Keep photos that you see on Kindlewick, such as one of your pet.',
    },
    associatedDomains: site ? [`applinks:${site}`] : undefined,
  },
  android: {
    adaptiveIcon: { foregroundImage: `${ARTWORK}/adaptive-foreground.png`, backgroundColor: TEAL },
    package: settings.APP_BUNDLE_ID,
    versionCode: Number(settings.BUILD_REVISION_CODE),
    // A backup holds little more than who has refused pushes or their location: they would never be asked anew.
    allowBackup: false,
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.RECORD_AUDIO',
      ...ADVERTISING_PERMISSIONS,
    ],
    intentFilters: site
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: LINKED_PATHS.map((pathPrefix) => ({ scheme: 'https', host: site, pathPrefix })),
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : undefined,
  },
  web: { bundler: 'metro', output: 'single', favicon: `${ARTWORK}/favicon.png` },
  plugins: [
    'expo-apple-authentication',
    [
      'expo-build-properties',
      {
        // Built with Xcode 27, an app without a scene manifest ends at launch.
        ios: { enableSceneSupport: true },
        android: {
          manifestQueries: {
            intent: OPENED_SCHEMES.android.map((scheme) => ({ action: 'VIEW', data: { scheme } })),
          },
        },
      },
    ],
    'expo-font',
    ['expo-localization', { supportsRTL: false }],
    'expo-notifications',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: `${ARTWORK}/splash.png`, imageWidth: 128, backgroundColor: TEAL }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_PURPOSE,
        locationAlwaysPermission: LOCATION_PURPOSE,
        locationAlwaysAndWhenInUsePermission: LOCATION_PURPOSE,
        // Nobody is ever asked, but Apple wants a text for all that the library could do.
        motionUsagePermission: 'Kindlewick never reads how you move.',
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission:
          'Choose photos to send to other members or to show on your profile, such as one of your pet.',
        cameraPermission:
          'Take photos to send to other members or to show on your profile, such as one of a pet in your care.',
        // Where a page of the site takes files, whoever records a video would end the app without this text.
        microphonePermission: 'Record the sound of a video that you take for your profile.',
      },
    ],
    ...keyedPlugins,
  ],
  // Anybody can read them in the app: the test sites' password stays out of those that don't use it.
  extra: { settings: isPublic ? { ...settings, BASIC_API_AUTH: undefined } : settings },
};

const plugins = [withoutSplitScreen, withBuildProperties, withFacebookSignIn, withAndroidCode];

export default plugins.reduce((expo, withPlugin) => withPlugin(expo), config);

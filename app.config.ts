import 'tsx/cjs'; // lets this file import the app's own TypeScript
import { existsSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
} from 'expo/config-plugins';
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
  // Expo reads the text after an unescaped "$" as the name of another setting, and drops it.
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
    'An app for members needs the settings SUPPORT_PHONES and VET_PHONES. Without them it would show fictional numbers.',
  );
}

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

/** Plugins of SDKs that need a key. Without it, the SDK would break the native build or crash the app. */
const keyedPlugins: Plugin[] = [];

if (settings.IOS_GOOGLE_CLIENT_ID) {
  const iosUrlScheme = settings.IOS_GOOGLE_CLIENT_ID.split('.').reverse().join('.');
  keyedPlugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }]);
}

const { GOOGLE_MAPS_KEY: androidGoogleMapsApiKey, IOS_GOOGLE_MAPS_KEY: iosGoogleMapsApiKey } = settings;
if (androidGoogleMapsApiKey || iosGoogleMapsApiKey) {
  keyedPlugins.push(['react-native-maps', { androidGoogleMapsApiKey, iosGoogleMapsApiKey }]);
}

/** Installed apps run only updates whose signature fits the certificate that the app was built with. */
function scriptUpdates(): ExpoConfig['updates'] {
  const { SCRIPT_UPDATES_URL: url, SCRIPT_UPDATES_CERTIFICATE: codeSigningCertificate } = settings;
  if (!url) return { enabled: false };
  if (!codeSigningCertificate) {
    throw new Error('SCRIPT_UPDATES_URL also needs the setting SCRIPT_UPDATES_CERTIFICATE.');
  }
  return {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The running app checks for updates itself. If it crashed at the start, Expo checks, so that an update can repair it.
    checkAutomatically: 'ON_ERROR_RECOVERY',
  };
}

/**
 * Pages of the site that open in the app on Android. All other links, such as those to a list of homes or for a new password,
 * must open in the browser. On iOS, a file on the site lists the same pages (`docs/build-for-members.md`).
 *
 * The URL of a home or a sitter has up to three places before `l/<id>`, such as a country and a town. Each number of places needs
 * its own pattern, because Android ends a `.*` at the next `/`.
 */
const LINKED_PAGES = [
  { pathPrefix: '/accounts/profile/complete/' },
  ...['', '.*/', '.*/.*/', '.*/.*/.*/'].flatMap((places) => [
    { pathPattern: `/house-and-pet-sitting-assignments/${places}l/.*` },
    { pathPattern: `/house-and-pet-sitters/${places}l/.*` },
  ]),
];

/** Uses only the Android part of the SDK's own plugin, because `package.json` excludes the SDK from iPhone builds. */
const withFacebookSignIn: ConfigPlugin = (expo) => {
  const { FACEBOOK_APP_ID: appID, FACEBOOK_CLIENT_TOKEN: clientToken } = settings;
  if (!appID) return expo;
  if (!clientToken) throw new Error('FACEBOOK_APP_ID also needs the setting FACEBOOK_CLIENT_TOKEN.');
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

/** The app checks with `canOpenURL` whether it can open a URL. For schemes that aren't declared, phones return false. */
const OPENED_SCHEMES = {
  ios: ['tel', 'telprompt', 'mailto', 'maps'],
  android: ['tel', 'mailto', 'geo', 'http'],
};

/**
 * Keeps Android from rotating the app and from splitting the screen, as `requireFullScreen` does on an iPad. Android 16
 * rotates apps on tablets whatever `orientation` says. Once the app is built for Android 17, tablets ignore these settings.
 */
const withoutSplitScreen: ConfigPlugin = (expo) =>
  withAndroidManifest(expo, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:resizeableActivity'] = 'false';
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    Object.assign(application, { property: [{ $: { 'android:name': name, 'android:value': 'true' } }] });
    return android;
  });

/**
 * From the permission for the camera, Google Play concludes that the app needs a rear camera with autofocus. It would hide the
 * app from devices without one, such as Chromebooks.
 */
const withOptionalCamera: ConfigPlugin = (expo) =>
  withAndroidManifest(expo, (android) => {
    const features = ['android.hardware.camera', 'android.hardware.camera.autofocus'];
    android.modResults.manifest['uses-feature'] = features.map((name) => ({
      $: { 'android:name': name, 'android:required': 'false' },
    }));
    return android;
  });

/** Attributes of the theme, with the version of Android's API that introduced them. */
const TURNED_OFF_IN_THEME = {
  // From Android 15 on, texts would be wrapped by the drawn width of their letters. React Native measures another width, so
  // the last letter could move to a second line, which is invisible (react-native#53286).
  'android:useBoundsForWidth': '35',
  // In dark mode, some phones would invert the app's colours, for example those by Xiaomi.
  'android:forceDarkAllowed': '29',
};

const withTheme: ConfigPlugin = (expo) =>
  withAndroidStyles(expo, (styles) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, targetApi] of Object.entries(TURNED_OFF_IN_THEME)) {
      const item = { add: true, parent, name, value: 'false', targetApi };
      AndroidConfig.Styles.assignStylesValue(styles.modResults, item);
    }
    return styles;
  });

const withBuildProperties = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin<ExpoConfig>(
  [
    // Members with hundreds of applications reach the 6 MB to which Android's storage is limited by default.
    { propName: 'AsyncStorage_db_size_in_MB', propValueGetter: () => '50' },
    // A release build may need more than the 512 MB that the template allows for classes.
    { propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m' },
    // From SDK 59 on, Expo uses OkHttp 5 by default. There, a request fails if `DeadConnectionCheck` closes its connection.
    { propName: 'expo.useOkHttp5', propValueGetter: () => 'false' },
  ],
  'withBuildProperties',
);

/**
 * Facebook's SDK adds these permissions to every build, even without its key. The app uses no advertising id, and the form in
 * Google's console must say so. Google then rejects builds with these permissions.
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
    // The app measures its window only once. If an iPad may split the screen, it also rotates the app, whatever `orientation`
    // says.
    requireFullScreen: true,
    usesAppleSignIn: true,
    infoPlist: {
      LSApplicationQueriesSchemes: OPENED_SCHEMES.ios,
      // Without this text, the app would crash when a member saves a picture from a page of the site.
      NSPhotoLibraryAddUsageDescription: 'Keep photos that you see on Kindlewick, such as one of your pet.',
    },
    associatedDomains: site ? [`applinks:${site}`, `webcredentials:${site}`] : undefined,
  },
  android: {
    adaptiveIcon: { foregroundImage: `${ARTWORK}/adaptive-foreground.png`, backgroundColor: TEAL },
    package: settings.APP_BUNDLE_ID,
    versionCode: Number(settings.BUILD_REVISION_CODE),
    // A backup would hold little more than refused permissions. A restored app would then never ask for them again.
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
            data: LINKED_PAGES.map((page) => ({ scheme: 'https', host: site, ...page })),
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
        // An app that is built with Xcode 27 crashes at launch if it has no scene manifest.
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
    // Android draws only the outline of a notification's icon. By default that is the app's icon, whose outline is a disc.
    ['expo-notifications', { icon: `${ARTWORK}/splash.png`, color: TEAL }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-splash-screen', { image: `${ARTWORK}/splash.png`, imageWidth: 128, backgroundColor: TEAL }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_PURPOSE,
        locationAlwaysPermission: LOCATION_PURPOSE,
        locationAlwaysAndWhenInUsePermission: LOCATION_PURPOSE,
        // Members never see this text, but Apple requires one for each protected API in the library.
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
        // Without this text, the app would crash when a member records a video for a page of the site.
        microphonePermission: 'Record the sound of a video that you take for your profile.',
      },
    ],
    ...keyedPlugins,
  ],
  // Everybody who has the app can read its settings. So public builds leave out the password of the test sites.
  extra: { settings: isPublic ? { ...settings, BASIC_API_AUTH: undefined } : settings },
};

const plugins = [
  withoutSplitScreen,
  withOptionalCamera,
  withTheme,
  withBuildProperties,
  withFacebookSignIn,
  withAndroidCode,
];

export default plugins.reduce((expo, withPlugin) => withPlugin(expo), config);

const { createHash } = require('node:crypto');
const { withSentryResolver } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');
require('tsx/cjs'); // lets this file read the app's own TypeScript
const { readBuildSettings } = require('./app/platform/buildSettings/keys');
const { version } = require('./package.json');

const config = getDefaultConfig(__dirname);

// The browser's bundle contains the build settings as text, so its cached modules are valid only for the same settings.
// They are read from the environment, because Expo may have evaluated `app.config.ts` before it loaded `.env`.
const settings = JSON.stringify([version, readBuildSettings(process.env)]);
config.cacheVersion = createHash('sha256').update(settings).digest('hex');

/**
 * These modules load their imports at once. They use them in inner loops, so lazy imports would cost thousands of look-ups
 * at each start. `redux-persist` is listed for phones only, because browsers get another build of it.
 */
const EAGER_MODULES = ['@noble/ciphers/chacha.js', '@redux-saga/core', 'redux-persist/lib/persistReducer'];
const blockList = Object.fromEntries(EAGER_MODULES.map((name) => [require.resolve(name), true]));

// Evaluates a module when it is first used, not when it is imported, so that a start runs only the code it needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

/** Replaces some modules in the bundle for browsers. */
function resolveForBrowser(name, importer) {
  // The widget gallery is a separate build. It replaces the app's root component.
  if (name === './app/shell/Kindlewick' && process.env.FIRST_PAGE === 'gallery')
    return './tools/gallery/Gallery';
  // The package's own build for browsers: the same code in one file instead of sixty.
  if (name === 'axios') return 'axios/dist/browser/axios.cjs';
  // The navigator's own file imports all of React Native for this one name.
  if (name === '../InteractionManager' && /@react-navigation[\\/]stack/.test(importer)) {
    return require.resolve('./app/shell/navigation/interactionManager.web.ts');
  }
  return name;
}

/**
 * Packages with one build for `require` and another for `import`. Here `require` gets the build for `import` too, so that only
 * one of them is bundled.
 */
const SINGLE_BUILD_PACKAGES = ['@sentry/core', 'redux'];

/**
 * `Animated` of react-native-web imports these lists. They would add 16 KB (compressed) to the browser's first bundle, although
 * only member scenes contain lists. Those scenes use `app/design/scrolling/AnimatedList.ts`.
 */
const UNUSED_IN_BROWSERS = ['./components/AnimatedFlatList', './components/AnimatedSectionList'];

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && UNUSED_IN_BROWSERS.includes(name)) return { type: 'empty' };
  return context.resolveRequest(
    SINGLE_BUILD_PACKAGES.includes(name) ? { ...context, isESMImport: true } : context,
    platform === 'web' ? resolveForBrowser(name, context.originModulePath) : name,
    platform,
  );
};

// `false` leaves out the crash reporter's session replay, which works only in browsers.
module.exports = withSentryResolver(config, false);

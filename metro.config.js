const { createHash } = require('node:crypto');
const { withSentryResolver } = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');
require('tsx/cjs'); // lets this file read the app's own TypeScript
const { readBuildSettings } = require('./app/platform/buildSettings/keys');
const { version } = require('./package.json');

const config = getDefaultConfig(__dirname);

// The browser's script holds the build settings as text, so a cached piece of it is good for these alone. Expo's own reading of
// the configuration may be older than those of `.env`.
const settings = JSON.stringify([version, readBuildSettings(process.env)]);
config.cacheVersion = createHash('sha256').update(settings).digest('hex');

/** In their inner loops these would look an import up thousands of times at a start. They import all at once instead. */
const EAGER_MODULES = ['@noble/ciphers/chacha.js', '@redux-saga/core', 'redux-persist/lib/persistReducer'];
const blockList = Object.fromEntries(EAGER_MODULES.map((name) => [require.resolve(name), true]));

// A module runs when something of it is first used, not when it is imported: a start runs only what it needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

/** What a browser gets in place of what the code names. */
function resolveForBrowser(name, importer) {
  // The gallery of widgets is a build of its own, and stands where the app has its first page.
  if (name === './app/shell/Kindlewick' && process.env.FIRST_PAGE === 'gallery')
    return './tools/gallery/Gallery';
  // The same code with less around it: the package's own build in one file, in place of sixty.
  if (name === 'axios') return 'axios/dist/browser/axios.cjs';
  // The navigator's own file imports, and so runs, all of React Native for this one name.
  if (name === '../InteractionManager' && /@react-navigation[\\/]stack/.test(importer)) {
    return require.resolve('./app/shell/navigation/interactionManager.web.ts');
  }
  return name;
}

/** Packages with two builds: whoever requires them gets what all others import, so that only this one is bundled. */
const SINGLE_BUILD_PACKAGES = ['@sentry/core', 'redux'];

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    SINGLE_BUILD_PACKAGES.includes(name) ? { ...context, isESMImport: true } : context,
    platform === 'web' ? resolveForBrowser(name, context.originModulePath) : name,
    platform,
  );

// The crash reporter brings a recorder of browser sessions along, which no phone can use.
module.exports = withSentryResolver(config, false);

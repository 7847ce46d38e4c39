const { cpSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const withPhotos = require('./photos');

const repository = path.resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);

// The browser's fonts lie beside the app's page, and the gallery has a page of its own.
cpSync(path.join(repository, 'public/fonts'), path.join(__dirname, 'public/fonts'), { recursive: true });

/** What the app loads later is asked for by its place in the repository. */
const isLoadedLater = (origin, name) =>
  path.resolve(origin) === __dirname && /^\.\/(app|node_modules)\//.test(name);

module.exports = {
  ...config,
  watchFolders: [repository],
  server: { ...config.server, enhanceMiddleware: withPhotos },
  resolver: {
    ...config.resolver,
    nodeModulesPaths: [path.join(repository, 'node_modules')],
    resolveRequest: (context, name, platform) => {
      const isLater = isLoadedLater(context.originModulePath, name);
      return context.resolveRequest(context, isLater ? path.join(repository, name) : name, platform);
    },
  },
};

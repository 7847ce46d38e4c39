const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const withPhotos = require('./photos');

const repository = path.resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);

module.exports = {
  ...config,
  watchFolders: [repository],
  server: { ...config.server, enhanceMiddleware: withPhotos },
  resolver: { ...config.resolver, nodeModulesPaths: [path.join(repository, 'node_modules')] },
};

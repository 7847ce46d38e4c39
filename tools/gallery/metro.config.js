const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const repository = path.resolve(__dirname, '../..');
const config = getDefaultConfig(__dirname);

module.exports = {
  ...config,
  watchFolders: [repository],
  resolver: { ...config.resolver, nodeModulesPaths: [path.join(repository, 'node_modules')] },
};

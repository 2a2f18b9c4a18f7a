const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** The application uses `inlineRequires`, but this page doesn't. */
const config = getDefaultConfig(__dirname)
config.watchFolders = [path.resolve(__dirname, '../../..')]
module.exports = config

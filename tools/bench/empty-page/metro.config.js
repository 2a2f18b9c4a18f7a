const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** Libraries load as a whole here, so that it shows when the application does without a part of them. */
const config = getDefaultConfig(__dirname)
config.watchFolders = [path.resolve(__dirname, '../../..')]
module.exports = config

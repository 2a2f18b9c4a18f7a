const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const application = require('../../../metro.config')

const config = getDefaultConfig(__dirname)
config.watchFolders = [path.resolve(__dirname, '../../..')]
config.transformer.getTransformOptions = application.transformer.getTransformOptions
module.exports = config

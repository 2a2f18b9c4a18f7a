const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

/** A module runs when it is first used, so that the start doesn't wait for screens that nobody has opened. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

module.exports = config

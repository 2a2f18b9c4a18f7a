const { globSync } = require('node:fs')
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** Adds the same id to a bundle and its source map, so that the crash reporter finds the map of each update, too. */
const idPlugins = process.env.SENTRY_AUTH_TOKEN
  ? [require('@sentry/react-native/metro').unstableBeforeAssetSerializationDebugIdPlugin]
  : []

const config = getDefaultConfig(__dirname, { unstable_beforeAssetSerializationPlugins: idPlugins })

/** These run as a whole in idle time, once they have loaded: a chat or a profile has to be there when it is pressed. */
const awaited =
  '{src/{chat,group-chats,user},node_modules/react-native-{gesture-handler,reanimated,worklets}}/**/*.{js,ts,tsx}'
const blockList = Object.fromEntries(globSync(awaited, { cwd: __dirname }).map((file) => [join(__dirname, file), true]))

/** A module runs when it is first used, so that the start doesn't wait for screens that nobody has opened. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: { blockList } },
})

module.exports = config

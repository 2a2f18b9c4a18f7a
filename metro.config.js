const { globSync } = require('node:fs')
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** Gives each bundle and its source map the same id. With this id, the crash reporter finds the right source map. */
const idPlugins = process.env.SENTRY_AUTH_TOKEN
  ? [require('@sentry/react-native/metro').unstableBeforeAssetSerializationDebugIdPlugin]
  : []

const config = getDefaultConfig(__dirname, { unstable_beforeAssetSerializationPlugins: idPlugins })

/**
 * The files of chats and profiles, and the libraries for their gestures and animations. They load all their imports at
 * once, so that a chat or a profile opens without a delay.
 */
const awaited =
  '{src/{chat,group-chats,user},node_modules/react-native-{gesture-handler,reanimated,worklets}}/**/*.{js,ts,tsx}'
const blockList = Object.fromEntries(globSync(awaited, { cwd: __dirname }).map((file) => [join(__dirname, file), true]))

/**
 * Other files load most imports when they are first used. So the launch doesn't wait for screens that aren't open yet.
 */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: { blockList } },
})

module.exports = config

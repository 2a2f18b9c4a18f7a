import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from 'esbuild'

const modules = join(import.meta.dirname, '../../node_modules')

/** Lines of the application's bundle that are replaced for tests. Each entry has the original line and the new line. */
const changes = [
  // Runs animations in JavaScript, as React Native does if its native module for them is missing.
  ['var useNativeDriver = forceNativeDriver || config.useNativeDriver === true;', 'var useNativeDriver = false;'],
  // Gives tests access to the application's navigator, so that they can open screens.
  ['var Navigator = exports.Navigator = {', 'var Navigator = exports.Navigator = globalThis.Navigator = {'],
  // Gives the simulated 3D engine access to the application's pictures.
  ['var context = exports.context = (0,', 'var context = exports.context = globalThis.context = (0,'],
] as const

export const adaptBundleForTests = (bundle: string) =>
  changes.reduce((code, [line, ours]) => {
    if (code.split(line).length !== 2) {
      throw new Error(`${import.meta.filename} changes a line that the bundle hasn't got any more: ${line}`)
    }
    return code.replace(line, ours)
  }, bundle)

const reactNative = JSON.parse(readFileSync(join(modules, 'react-native/package.json'), 'utf8'))

/** Builds the code of the phone for tests, from the folder `host`. */
export const buildPhoneCode = async (system: string) => {
  const { outputFiles } = await build({
    entryPoints: [join(import.meta.dirname, 'host/start.ts')],
    bundle: true,
    write: false,
    format: 'esm',
    sourcemap: 'inline',
    resolveExtensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js'],
    define: {
      'process.env.NODE_ENV': '"production"',
      'process.env.PHONE': `"${system}"`,
      'process.env.REACT_NATIVE': `"${reactNative.version}"`,
      'process.env': JSON.stringify({ EXPO_PUBLIC_DOMAIN: process.env.EXPO_PUBLIC_DOMAIN }),
      __DEV__: 'false',
    },
    alias: {
      'react-native': join(import.meta.dirname, 'host/fingers/react-native-stub.ts'),
      '@/context': join(import.meta.dirname, 'host/modules/context.ts'),
      'expo-core': join(modules, 'expo-modules-core/src/polyfill/CoreModule.ts'),
    },
    logLevel: 'warning',
  })
  return outputFiles.map(({ text }) => text).join('')
}

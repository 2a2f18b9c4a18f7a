import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { build } from 'esbuild'

const modules = join(import.meta.dirname, '../../node_modules')

/** What is different from the bundle that ships, line by line. */
const changes = [
  // Animations run in JavaScript, as React Native itself does where the native half is missing.
  ['var useNativeDriver = forceNativeDriver || config.useNativeDriver === true;', 'var useNativeDriver = false;'],
  // Tests open screens by the application's own navigator.
  ['var Navigator = exports.Navigator = {', 'var Navigator = exports.Navigator = globalThis.Navigator = {'],
  // The stand-in for the 3D engine shows the application's pictures.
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

/** The code of the phone itself. */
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

import { simulated3dEngineModule } from '@/platform/three-d-view/browser/simulated-3d-engine-module'
import { bundleLocation } from '../bundle'
import { nativeDomModule } from '../drawing/fabric'
import type { Props as Module } from '../drawing/native-view'
import { logBoxModule } from '../drawing/surfaces'
import { gestureModule } from '../fingers/gestures'
import { phoneFaults } from '../strict'
import { has3d, isIos, systemBarInsets } from '../system'
import { installWorklets } from '../worklets/worklets'
import { androidModules } from './android-modules'
import { appStateModule, isWindowReady } from './app-state'
import { iosModules } from './ios-modules'

const { innerWidth: width, innerHeight: height } = window

/** The native module of `AsyncStorage`. It uses the browser's `localStorage`. */
const storage = {
  multiGet: (keys: string[], tell: (...answer: unknown[]) => void) =>
    tell(
      null,
      keys.map((key) => [key, localStorage.getItem(key)]),
    ),
  multiSet: (pairs: [string, string][], tell: (...answer: unknown[]) => void) => {
    for (const [key, text] of pairs) localStorage.setItem(key, text)
    tell(null)
  },
  multiRemove: (keys: string[], tell: (...answer: unknown[]) => void) => {
    for (const key of keys) localStorage.removeItem(key)
    tell(null)
  },
  getAllKeys: (tell: (...answer: unknown[]) => void) => tell(null, Object.keys(localStorage)),
}

const connection = () => ({
  type: navigator.onLine ? 'wifi' : 'none',
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
  details: { isConnectionExpensive: false },
})

/** The native modules, by name. Modules that the application doesn't need are missing. */
const modules: Record<string, Module> = {
  SourceCode: { getConstants: () => ({ scriptURL: bundleLocation.address }) },
  ...(isIos ? iosModules : androidModules),
  AppState: appStateModule,
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: isWindowReady ? { insets: systemBarInsets, frame: { x: 0, y: 0, width, height } } : null,
    }),
  },
  NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => queueMicrotask(work) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (work: IdleRequestCallback, options?: IdleRequestOptions) =>
      requestIdleCallback(work, options),
    cancelIdleCallback: (id: number) => cancelIdleCallback(id),
  },
  NativePerformanceCxx: {
    now: () => performance.now(),
    getSupportedPerformanceEntryTypes: () => [],
    ...Object.fromEntries(
      ['reportMark', 'clearMarks', 'reportMeasure', 'clearMeasures'].map((name) => [name, () => {}]),
    ),
  },
  NativeDOMCxx: nativeDomModule,
  ExceptionsManager: {
    reportException: ({ message, isFatal, componentStack = '' }: Module) => {
      console.error(`Phone: ${message}\n${componentStack}`)
      if (isFatal || componentStack) phoneFaults.push(`${message}\n${componentStack}`)
    },
    updateExceptionMessage: () => {},
  },
  DevSettings: { reload: () => location.reload() },
  DevLoadingView: {},
  LogBox: logBoxModule,
  NativeReactNativeFeatureFlagsCxx: {},
  UIManager: { getConstants: () => ({}) },
  ImageLoader: {
    getSize: async (address: string) => {
      const image = new Image()
      image.src = address
      await image.decode()
      return [image.naturalWidth, image.naturalHeight]
    },
    prefetchImage: async (address: string) => {
      new Image().src = address
      return true
    },
    queryCache: async () => ({}),
  },
  RNCAsyncStorage: storage,
  RNCNetInfo: { getCurrentState: async () => connection(), configure: () => {} },
  KeyboardObserver: {},
  Appearance: { getColorScheme: () => 'light', setColorScheme: () => {} },
  Clipboard: { getString: async () => '', setString: () => {} },
  Vibration: {},
  WebSocketModule: {},
  Networking: {},
  FileReaderModule: {},
  SegmentFetcher: {},
  RNGestureHandlerModule: gestureModule,
  RNGoogleSignin: {},
  RNAppsFlyer: {},
  PCAppsFlyer: {},
  RNCWebViewModule: {},
  RNSVGSvgViewModule: {},
  RNSVGRenderableModule: {},
  RNSModule: {},
  KeyboardController: { viewPositionInWindow: async () => ({ x: 0, y: 0, width, height }) },
  ...installWorklets(),
  ...(has3d && { UnityModule: simulated3dEngineModule }),
}

/** Adds the missing methods of a native module. These methods only log their calls. */
const answering = (name: string, own: Module): Module =>
  new Proxy<Module>(
    { addListener: () => {}, removeListeners: () => {}, ...own },
    {
      get: (target, key) => {
        if (key in target || typeof key === 'symbol' || /^(then|toJSON|\$\$typeof)$/.test(key))
          return Reflect.get(target, key)
        if (key === 'getConstants') return () => ({})
        if (name.endsWith('FeatureFlagsCxx')) return undefined // keeps the default values of the feature flags
        return (...values: unknown[]) => console.debug(`${name}.${key}`, values)
      },
    },
  )

const found = new Map<string, Module>()

/** Returns a native module. Returns null if it doesn't exist, as phones do. */
export const findNativeModule = (name: string) => {
  const own = modules[name]
  if (!own) {
    console.debug(`No module ${name}`)
    return null
  }
  const module = found.get(name) ?? answering(name, own)
  found.set(name, module)
  return module
}

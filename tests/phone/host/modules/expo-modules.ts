import { EventEmitter, NativeModule, SharedObject, SharedRef } from 'expo-core'
import type { Props as Module } from '../drawing/native-view'
import { NativeRequest, NativeResponse } from '../requests'
import { isIos, systemBarInsets } from '../system'
import { getViewConfig } from '../views/expo-views'
import { VideoPlayer } from '../views/video'
import { downloadModule, PhoneFile, PhoneFolder } from './files'
import { mediaPickerModule } from './media-picker'
import { notificationPermissionsModule } from './notifications'
import { imageManipulatorModule } from './pictures'

const secret = (key: string) => `secret:${key}`

/** Returns the phone's id. The browser stores the id, so each browser profile is a different phone. */
const phoneId = () => (localStorage[secret('phone')] ??= crypto.randomUUID())

const loadFont = async (name: string, address: string) => {
  const font = new FontFace(name, `url("${address}")`)
  document.fonts.add(await font.load())
}

const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' })

const modules: Record<string, Module> = {
  ExpoApplication: {
    applicationId: 'com.quentra.tovra',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    applicationName: 'Tovra',
    ...(isIos ? { getIosIdForVendorAsync: async () => phoneId() } : { androidId: phoneId() }),
  },
  ExpoDevice: {
    modelName: 'Test phone',
    isDevice: true,
    osName: isIos ? 'iOS' : 'Android',
    osVersion: isIos ? '18.5' : '15',
    brand: 'Test',
  },
  ExponentConstants: {
    manifest: '{}',
    executionEnvironment: 'bare',
    statusBarHeight: systemBarInsets.top,
    appOwnership: null,
  },
  ...(isIos && { ExpoAppleAuthentication: { isAvailableAsync: async () => true } }),
  ExpoAsset: { downloadAsync: async (address: string) => address },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: loadFont },
  ExpoFontUtils: {},
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => localStorage.getItem(secret(key)),
    setValueWithKeyAsync: async (value: string, key: string) => localStorage.setItem(secret(key), value),
    deleteValueWithKeyAsync: async (key: string) => localStorage.removeItem(secret(key)),
  },
  ExpoCrypto: {
    randomUUID: () => crypto.randomUUID(),
    getRandomValues: (values: Uint8Array) => values.set(crypto.getRandomValues(new Uint8Array(values.length))),
    getRandomBytes: (count: number) => crypto.getRandomValues(new Uint8Array(count)),
    digestStringAsync: async (_algorithm: string, text: string) => text,
  },
  ExpoCryptoAES: { EncryptionKey: SharedObject, SealedData: SharedObject },
  FileSystem: {
    FileSystemFile: PhoneFile,
    FileSystemDirectory: PhoneFolder,
    FileSystemFileHandle: SharedObject,
    FileSystemDownloadTask: SharedObject,
    FileSystemUploadTask: SharedObject,
    FileSystemWatcher: SharedObject,
    cacheDirectory: 'file:///cache',
    documentDirectory: 'file:///documents',
    bundleDirectory: 'file:///bundle',
  },
  ExponentFileSystem: { cacheDirectory: 'file:///cache/', documentDirectory: 'file:///documents/', ...downloadModule },
  ExpoNotificationPermissionsModule: notificationPermissionsModule,
  ExpoTrackingTransparency: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
  ExpoPushTokenManager: {
    getDevicePushTokenAsync: async () => 'test-token',
    unregisterForNotificationsAsync: async () => {},
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => null,
    getLastNotificationResponseAsync: async () => null,
  },
  ExpoNotificationScheduler: {},
  ExpoNotificationPresenter: {},
  ExpoNotificationsHandlerModule: {},
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationCategoriesModule: {},
  ExpoBackgroundNotificationTasksModule: {},
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: async () => null },
  ExpoTopicSubscriptionModule: {},
  ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
  ExpoTaskManager: { isAvailableAsync: async () => true, getRegisteredTasksAsync: async () => [] },
  ExpoUpdates: {
    isEnabled: false,
    isEmergencyLaunch: false,
    isEmbeddedLaunch: true,
    channel: '',
    runtimeVersion: '1.0.0',
    manifestString: '{}',
    initialContext: { isStartupProcedureRunning: false },
    shouldDeferToNativeForAPIMethodAvailabilityInDevelopment: false,
  },
  ExpoImage: {
    prefetch: async () => true,
    clearMemoryCache: async () => true,
    clearDiskCache: async () => true,
    Image: SharedRef,
    ViewPrototypes: {},
  },
  ExpoImageManipulator: imageManipulatorModule,
  ExpoVideo: { VideoPlayer, VideoThumbnail: SharedRef, ViewPrototypes: {} },
  ExpoVideoThumbnails: {},
  ExpoLinearGradient: { ViewPrototypes: {} },
  ExpoBlur: { ViewPrototypes: {} },
  ExpoFetchModule: { NativeRequest, NativeResponse },
  ExpoWebBrowser: {},
  ExponentImagePicker: {
    ...mediaPickerModule,
    getMediaLibraryPermissionsAsync: granted,
    requestMediaLibraryPermissionsAsync: granted,
    getCameraPermissionsAsync: granted,
    requestCameraPermissionsAsync: granted,
  },
  ExpoSharing: {},
  ExpoClipboard: { getStringAsync: async () => '', setStringAsync: async () => true },
  ExpoHaptics: {},
  ExpoNavigationBar: {
    setStyle: async (style: string) => {
      document.body.dataset.buttons = style
    },
  },
  ExpoStatusBar: {},
  ExpoSplashScreen: {},
}

/** Replaces the native part of Expo's libraries. */
export const createExpoRuntime = () => ({
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  modules: Object.fromEntries(
    Object.entries(modules).map(([name, own]) => {
      const module = Object.assign(new NativeModule(), own)
      return [name, quietModule(name, module)]
    }),
  ),
  uuidv4: () => crypto.randomUUID(),
  uuidv5: () => crypto.randomUUID(),
  getViewConfig,
  reloadAppAsync: async () => location.reload(),
  cacheDir: 'file:///cache/',
  documentsDir: 'file:///documents/',
})

/** Adds the missing methods of a native module. These methods only log their calls. */
const quietModule = (name: string, module: Module) =>
  new Proxy(module, {
    get: (target, key) => {
      if (key in target || typeof key === 'symbol') return Reflect.get(target, key)
      // Only properties with such names are methods. Other missing properties are undefined.
      if (!/Async$|^(set|remove|clear|preload|prevent|hide)/.test(key)) return undefined
      return async (...values: unknown[]) => {
        console.debug(`${name}.${key}`, values)
        return null
      }
    },
  })

import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { ExpoConfig } from 'expo/config'
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withGradleProperties,
  withMainActivity,
  withProjectBuildGradle,
} from 'expo/config-plugins'
import { linkPathPrefixes } from './src/navigation/links/link-path-prefixes.ts'
import { NOTIFICATION_CHANNEL } from './src/platform/pushes/notification-channel.ts'

const { updateAndroidBuildProperty } = AndroidConfig.BuildProperties

/** The background colour of the splash screen and of Android's icon, and the colour of Android's notifications. */
const violet = '#883FFF'
const updatesUrl = process.env.EXPO_PUBLIC_UPDATES_URL

/**
 * On Android, links to these pages open the application. Links to other pages, such as the legal pages, open in the
 * browser. For iPhones, the web host lists the pages.
 */
const linkedPages = [
  { path: '/' },
  ...['reset-password', 'verify-email', ...linkPathPrefixes].map((name) => ({ pathPrefix: `/${name}` })),
]

const claimLinks = (hosts: string[]) => ({
  ios: { associatedDomains: hosts.map((host) => `applinks:${host}`) },
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https' }, ...hosts.map((host) => ({ host })), ...linkedPages],
      },
    ],
  },
})

const domain = process.env.EXPO_PUBLIC_DOMAIN

/** The settings for pushes. iPhones need an account with Apple for pushes, and Android phones a project with Google. */
const applePushes = process.env.EXPO_PUBLIC_APPLE_PUSHES // Apple's push server: "development" or "production"
const googleServicesFile = process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE
const pushes = {
  icon: './artwork/app-icon/notification.png',
  color: violet,
  defaultChannel: NOTIFICATION_CHANNEL.id,
  ...(applePushes
    ? { mode: applePushes === 'production' ? applePushes : 'development' }
    : { enableRemoteNotifications: false }),
}

/**
 * The texts in the iPhone's permission dialogs for photos and videos. They tell the user why each permission is needed.
 */
const reasons = {
  cameraPermission: 'With the camera you take photos and videos for your profile and your chats.',
  microphonePermission: 'With the microphone your videos have sound.',
  photosPermission: 'From your library you choose photos and videos for your profile and your chats.',
}
const links = domain ? claimLinks([`www.${domain}`, domain]) : undefined

/** Makes release builds upload their source maps. With them, crash reports show positions in the original code. */
const sourceMaps: NonNullable<ExpoConfig['plugins']> = process.env.SENTRY_AUTH_TOKEN
  ? [['@sentry/react-native/expo', { organization: process.env.SENTRY_ORG, project: process.env.SENTRY_PROJECT }]]
  : []

const config: ExpoConfig = {
  name: 'Tovra',
  slug: 'tovra',
  version: '1.0.0',
  scheme: 'quentra',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './artwork/app-icon/icon.png',
  ios: {
    bundleIdentifier: 'com.quentra.tovra',
    supportsTablet: false,
    usesAppleSignIn: true,
    // Users can save pictures from web pages. Without this text, iOS would then close the application.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'The pictures that you save go into your library.' },
    ...links?.ios,
  },
  android: {
    package: 'com.quentra.tovra',
    adaptiveIcon: { foregroundImage: './artwork/app-icon/foreground.png', backgroundColor: violet },
    // Expo adds these permissions, but the application doesn't need them.
    blockedPermissions: ['android.permission.RECORD_AUDIO', 'android.permission.SYSTEM_ALERT_WINDOW'],
    ...(googleServicesFile && { googleServicesFile }),
    ...links?.android,
  },
  web: { bundler: 'metro', output: 'single', favicon: './artwork/app-icon/icon.png' },
  // In the web build, code that several screens share loads when the first of these screens opens. Otherwise, it would
  // load at launch.
  experiments: { chunking: { mode: 'granular' } },
  // The application has no router. Without this setting, `npm start` would report a router in `src/app`.
  extra: { router: { root: 'src/app' } },
  runtimeVersion: { policy: 'appVersion' },
  // Without a URL, the application doesn't look for new versions of its code.
  updates: updatesUrl ? { url: updatesUrl } : { enabled: false },
  plugins: [
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-font',
    ['expo-splash-screen', { image: './artwork/app-icon/foreground.png', imageWidth: 240, backgroundColor: violet }],
    ['expo-image-picker', reasons],
    ['expo-notifications', pushes],
    ['expo-navigation-bar', { enforceContrast: false }],
    ['expo-tracking-transparency', { userTrackingPermission: 'This shows us which advertisements bring people here.' }],
    ...sourceMaps,
  ],
}

/**
 * Replaces the libraries' settings for backups and text direction. The session isn't part of backups. The layout is
 * never mirrored for right-to-left languages.
 */
const withOwnManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const own = ['android:fullBackupContent', 'android:dataExtractionRules', 'android:supportsRtl']
    for (const application of android.modResults.manifest.application ?? []) {
      Object.assign(application.$, { 'android:supportsRtl': 'false', 'tools:replace': own.join() })
    }
    return android
  })

/** Prevents large Android screens from rotating the application. */
const withUprightWindow: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }]
    Object.assign(AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults), { property })
    return android
  })

/** Allows 200 MB of storage on Android. The default is 6 MB, but a user's chats can be larger. */
const withRoomyStorage: ConfigPlugin = (config) =>
  withGradleProperties(config, ({ modResults, ...gradle }) => ({
    ...gradle,
    modResults: updateAndroidBuildProperty(modResults, 'AsyncStorage_db_size_in_MB', '200'),
  }))

/** Always uses Android's light theme. In the dark theme, text fields would have white text. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme')
    if (theme) theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return android
  })

/**
 * Inserts text before the given line of a generated file, unless the file already contains the text. Throws an error if
 * the line is missing.
 */
const insertBefore = (line: string, addition: string, contents: string) => {
  if (!contents.includes(line)) throw new Error(`There is no "${line.trim()}" any more`)
  return contents.includes(addition) ? contents : contents.replace(line, addition + line)
}

/**
 * Enables `buildConfig` for all Android libraries, because the attribution SDK needs it. Gradle has to read this before
 * the settings of the libraries.
 */
const buildConfigs = `subprojects { library ->
  library.plugins.withId('com.android.library') { library.android.buildFeatures.buildConfig = true }
}

`

const withBuildConfigs: ConfigPlugin = (config) =>
  withProjectBuildGradle(config, (gradle) => {
    gradle.modResults.contents = insertBefore('apply plugin:', buildConfigs, gradle.modResults.contents)
    return gradle
  })

/**
 * Release builds remove code that seems unused. These rules keep the code of the attribution SDK, which finds out which
 * advertisement led to the installation.
 */
const attributionSdkRules = `
-keep class com.appsflyer.** { *; }
-keep class kotlin.jvm.internal.** { *; }
-keep public class com.android.installreferrer.** { *; }
`

const withWholeAttributionSdk: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (android) => {
      const path = join(android.modRequest.platformProjectRoot, 'app/proguard-rules.pro')
      const rules = await readFile(path, 'utf8')
      if (!rules.includes(attributionSdkRules)) await writeFile(path, rules + attributionSdkRules)
      return android
    },
  ])

/** Code to insert into Android's main activity. Each key is the line before which the code is inserted. */
const linkCare = {
  '  override fun onCreate(': `  // Keeps a link that arrives while the JavaScript is still loading.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`,
  '    super.onCreate(null)': `    // If the user returns to a closed application, the intent still contains the previous link or push. Removes it.
    val isComingBack = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isComingBack) {
      intent.data = null
      intent.replaceExtras(Bundle())
    }
`,
}

/**
 * Prevents two faults on Android: links that arrive during the launch would be lost, and a restart could open an old
 * link or push again.
 */
const withFreshLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    for (const [line, care] of Object.entries(linkCare)) {
      activity.modResults.contents = insertBefore(line, care, activity.modResults.contents)
    }
    return activity
  })

const changes = [
  withOwnManifest,
  withUprightWindow,
  withRoomyStorage,
  withLightTheme,
  withBuildConfigs,
  withWholeAttributionSdk,
  withFreshLinks,
]

export default changes.reduce((changed, change) => change(changed), config)

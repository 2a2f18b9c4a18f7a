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

/** The ground of the loading screen, so that the phone's own start screen passes into it. */
const violet = '#883FFF'
const updatesUrl = process.env.EXPO_PUBLIC_UPDATES_URL

/** What links from mails and friends lead to. All other pages, such as the legal ones, stay in the browser. */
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

/** Pushes need an account with Apple and a project with Google. Without them the application builds, and gets none. */
const applePushes = process.env.EXPO_PUBLIC_APPLE_PUSHES // "development" or "production"
const googleServicesFile = process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE
const pushes = {
  icon: './artwork/app-icon/notification.png',
  color: violet,
  defaultChannel: NOTIFICATION_CHANNEL.id,
  ...(applePushes
    ? { mode: applePushes === 'production' ? applePushes : 'development' }
    : { enableRemoteNotifications: false }),
}

/** What iPhones say when they ask. Apple wants to read what each is for. */
const reasons = {
  cameraPermission: 'With the camera you take photos and videos for your profile and your chats.',
  microphonePermission: 'With the microphone your videos have sound.',
  photosPermission: 'From your library you choose photos and videos for your profile and your chats.',
}
const links = domain ? claimLinks([`www.${domain}`, domain]) : undefined

/** Makes release builds upload their source maps, so that crash reports show positions in the original code. */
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
    // Pages and share sheets offer to save a picture. Without a reason the system would end the application there.
    infoPlist: { NSPhotoLibraryAddUsageDescription: 'The pictures that you save go into your library.' },
    ...links?.ios,
  },
  android: {
    package: 'com.quentra.tovra',
    adaptiveIcon: { foregroundImage: './artwork/app-icon/foreground.png', backgroundColor: violet },
    // Libraries ask for them, and nothing here needs them: the phone's own camera records, and no window floats.
    blockedPermissions: ['android.permission.RECORD_AUDIO', 'android.permission.SYSTEM_ALERT_WINDOW'],
    ...(googleServicesFile && { googleServicesFile }),
    ...links?.android,
  },
  web: { bundler: 'metro', output: 'single', favicon: './artwork/app-icon/icon.png' },
  // What several screens share loads with the first of them. Otherwise all of it would load before the first text.
  experiments: { chunking: { mode: 'granular' } },
  extra: { router: { root: 'src/app' } }, // else each start announces a router, which this application doesn't have
  runtimeVersion: { policy: 'appVersion' },
  // Without an address the application never looks for a newer version of itself.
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
 * What libraries may say otherwise. The secure store's backup rules count, which keep the session on the phone. And an
 * English application isn't mirrored, whatever the phone's language.
 */
const withOwnManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const own = ['android:fullBackupContent', 'android:dataExtractionRules', 'android:supportsRtl']
    for (const application of android.modResults.manifest.application ?? []) {
      Object.assign(application.$, { 'android:supportsRtl': 'false', 'tools:replace': own.join() })
    }
    return android
  })

/** Large Androids would turn the application with them. It stays upright there, too. */
const withUprightWindow: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY'
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }]
    Object.assign(AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults), { property })
    return android
  })

/** On Android all that is stored would have to fit into 6 MB; somebody's chats alone can be more. */
const withRoomyStorage: ConfigPlugin = (config) =>
  withGradleProperties(config, ({ modResults, ...gradle }) => ({
    ...gradle,
    modResults: updateAndroidBuildProperty(modResults, 'AsyncStorage_db_size_in_MB', '200'),
  }))

/** The application is light. In a dark phone Android would write white into its fields, and draw dark alerts over it. */
const withLightTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (android) => {
    const theme = android.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme')
    if (theme) theme.$.parent = 'Theme.AppCompat.Light.NoActionBar'
    return android
  })

/** Puts something in front of a line that Expo has written. */
const insertBefore = (line: string, addition: string, contents: string) => {
  if (!contents.includes(line)) throw new Error(`There is no "${line.trim()}" any more`)
  return contents.includes(addition) ? contents : contents.replace(line, addition + line)
}

/** The attribution kit counts on a feature that has to be turned on before the libraries are looked at. */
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
 * Release builds drop and rename what seems to be called by nobody. The attribution kit has to stay as it is, and so has
 * what it calls by name: through that it learns from the store which advertisement somebody has followed.
 */
const keepKit = `
-keep class com.appsflyer.** { *; }
-keep class kotlin.jvm.internal.** { *; }
-keep public class com.android.installreferrer.** { *; }
`

const withWholeKit: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (android) => {
      const path = join(android.modRequest.platformProjectRoot, 'app/proguard-rules.pro')
      const rules = await readFile(path, 'utf8')
      if (!rules.includes(keepKit)) await writeFile(path, rules + keepKit)
      return android
    },
  ])

/** What the main activity does before each of these lines. */
const linkCare = {
  '  override fun onCreate(': `  // Else a link that comes while the script still loads is lost.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`,
  '    super.onCreate(null)': `    // Whoever comes back, as after the system has ended the application, hasn't followed its link or push again.
    val isComingBack = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isComingBack) {
      intent.data = null
      intent.replaceExtras(Bundle())
    }
`,
}

/** Android keeps the link or push that the application was first opened with, and nothing else would forget it. */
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
  withWholeKit,
  withFreshLinks,
]

export default changes.reduce((changed, change) => change(changed), config)

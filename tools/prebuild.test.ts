import { execFileSync } from 'node:child_process'
import { copyFileSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { afterAll, beforeAll, expect, it } from 'vitest'

const folder = mkdtempSync(join(tmpdir(), 'tovra-prebuild-'))
const read = (path: string) => readFileSync(join(folder, path), 'utf8')

/** Generates the Android and iOS projects in a temporary folder. */
beforeAll(() => {
  for (const file of ['app.config.ts', 'package.json']) copyFileSync(file, join(folder, file))
  for (const name of ['artwork', 'node_modules', 'src']) symlinkSync(resolve(name), join(folder, name))
  execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
    cwd: folder,
    env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_PUBLIC_DOMAIN: 'example.org' },
    stdio: 'pipe', // includes the command's output in the error if the command fails
  })
}, 120_000)

afterAll(() => rmSync(folder, { recursive: true }))

it('the Android project contains the settings for the attribution SDK', () => {
  const gradle = read('android/build.gradle')
  const feature = gradle.indexOf('buildFeatures.buildConfig = true')
  expect(feature).toBeGreaterThan(0)
  expect(feature).toBeLessThan(gradle.indexOf('apply plugin:'))
  expect(read('android/app/proguard-rules.pro')).toContain('-keep class com.appsflyer.**')
})

it.each(['Camera', 'Microphone', 'PhotoLibrary', 'PhotoLibraryAdd', 'UserTracking'])(
  'the iOS permission %s has a description',
  (subject) =>
    expect(read('ios/Tovra/Info.plist')).toMatch(
      new RegExp(`<key>NS${subject}UsageDescription</key>\\s*<string>[^<$]+</string>`),
    ),
)

it('the Android application doesn’t ask to record audio or to appear above other applications', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml')
  for (const name of ['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW'])
    expect(manifest).toContain(`<uses-permission android:name="android.permission.${name}" tools:node="remove"/>`)
})

it('the Android application always uses portrait orientation and left-to-right layout', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml')
  expect(manifest).toMatch(/<application [^>]*supportsRtl="false"[^>]* tools:replace="[^"]*android:supportsRtl/)
  const [activity = ''] = /<activity .*?<\/activity>/s.exec(manifest) ?? []
  expect(activity).toContain('android:screenOrientation="portrait"')
  expect(activity).toMatch(/<property .*\.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"\/>/)
})

it('links open the application on Android and iOS', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml')
  for (const part of ['scheme="quentra"', 'host="example.org"', 'host="www.example.org"', 'pathPrefix="/dialogs"'])
    expect(manifest).toContain(`<data android:${part}/>`)
  for (const host of ['example.org', 'www.example.org'])
    expect(read('ios/Tovra/Tovra.entitlements')).toContain(`<string>applinks:${host}</string>`)

  const activity = read('android/app/src/main/java/com/quentra/tovra/MainActivity.kt')
  expect(activity).toMatch(/onNewIntent\(.*\) \{\s+setIntent\(intent\)\s+super\.onNewIntent/)
  expect(activity).toMatch(/intent\.data = null\s+intent\.replaceExtras\(Bundle\(\)\)\s+\}\s+super\.onCreate/)
})

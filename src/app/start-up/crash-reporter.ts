import { distinctUntilChanged, type Observable } from 'rxjs'
import { config } from '@/core/configuration'
import { Session } from '@/core/session'
import { crashReporter } from '@/platform/sdks/crash-reporter'

const ignoreErrors = [
  /^undefined$/, // a regular expression, because a string would also ignore "undefined is not a function"
  'User cancelled image selection',
  'ajax error',
  'Unknown option',
  'Non-Error exception captured with keys: isTrusted',
]

const isWorthSending = (messages: string[]) =>
  !messages.some((message) => message.includes('Non-Error exception captured with keys'))

export const CrashReporter = {
  start() {
    const { appId, appVersion, appVersionCode, developerModeEnabled } = config.config
    crashReporter.start({
      dsn: process.env.EXPO_PUBLIC_CRASH_REPORTER_DSN,
      environment: developerModeEnabled ? 'qa' : 'production',
      release: `${appId}@${appVersion}`,
      dist: String(appVersionCode),
      ignoreErrors,
      isWorthSending,
    })
    Session.uuid$.pipe(distinctUntilChanged()).subscribe((uuid) => crashReporter.setExtra('UUID', uuid || null))
  },

  /** Adds the user's id to crash reports. Call this after the stored values are loaded. */
  followUser(userId$: Observable<string>) {
    userId$.subscribe((userId) => crashReporter.setUser(userId || null))
  },

  log: crashReporter.log,
}

import * as Sentry from '@sentry/react-native'
import { cleanBreadcrumb } from './clean-breadcrumb'

export interface CrashReporterSettings {
  /** The project's report address. Without one nothing is ever sent. */
  dsn: string | undefined
  environment: 'qa' | 'production'
  release: string
  dist: string
  /** Texts match anywhere in a message. */
  ignoreErrors: (string | RegExp)[]
  /** Tells whether a report with these messages is worth sending. */
  isWorthSending: (messages: string[]) => boolean
}

const messageOf = (error: unknown) => (error instanceof Error ? error.message : '')

export const crashReporter = {
  start: ({ isWorthSending, ...settings }: CrashReporterSettings) =>
    Sentry.init({
      ...settings,
      enabled: Boolean(settings.dsn),
      enableAutoSessionTracking: true,
      beforeBreadcrumb: cleanBreadcrumb,
      enableNetworkBreadcrumbs: false, // the iPhone’s own, which pass nobody here
      beforeSend: (event, { originalException }) => {
        const reported = event.exception?.values?.[0]?.value ?? ''
        return isWorthSending([reported, messageOf(originalException)]) ? event : null
      },
    }),
  setExtra: (name: string, value: string | null) => Sentry.setExtra(name, value),
  setUser: (userId: string | null) => Sentry.setUser(userId ? { id: userId } : null),
  log: (text: string) => {
    Sentry.captureMessage(text)
  },
  recordError: (error: unknown) => {
    Sentry.captureException(error)
  },
}

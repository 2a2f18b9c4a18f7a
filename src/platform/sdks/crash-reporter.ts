import * as Sentry from '@sentry/react-native'
import { cleanBreadcrumb } from './clean-breadcrumb'

export interface CrashReporterSettings {
  /** The URL to which crash reports are sent. If it is undefined, no reports are sent. */
  dsn: string | undefined
  environment: 'qa' | 'production'
  release: string
  dist: string
  /** Errors with these messages aren't reported. A string matches any part of a message. */
  ignoreErrors: (string | RegExp)[]
  /** Returns whether an error with these messages has to be reported. */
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
      // If iPhones recorded requests natively, `cleanBreadcrumb` couldn't remove private data from the records.
      enableNetworkBreadcrumbs: false,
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

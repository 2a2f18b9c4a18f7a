import { platformName } from '@/platform/device/platform-name'
import { config } from '../configuration'
import { errorForLog } from '../errors'
import { NetInfo } from '../net-info'
import { Session } from '../session'
import { Datadog } from './datadog'
import { Level, type LogEntry, type LogRecord, levelsMapping } from './log-entry'

let getUserId = () => ''

/** Removes the request from each error in a log entry, because a request may contain the session token. */
const withoutRequests = (entry: LogEntry): LogEntry =>
  JSON.parse(JSON.stringify(entry, (_key, value) => (value instanceof Error ? errorForLog(value) : value)))

const withCircumstances = ({ service, message, payload }: LogEntry): LogRecord => ({
  service,
  message,
  payload: payload ?? undefined,
  userId: getUserId() || undefined,
  uuid: Session.uuid || undefined,
  appVersion: config.config.appVersion,
  product: config.config.productName,
  device: config.config.currentDevice,
  os: platformName(),
  connectionType: NetInfo.connectionType,
  connectionEffectiveType: NetInfo.effectiveConnectionType,
})

/**
 * Sends log entries to the log service, and prints them to the console. Ignores entries below the configured level.
 * Never throws.
 */
export const Logger = {
  /** Call this at launch. Log entries before this call don't contain the user's id. */
  start(user: { getUserId: () => string }) {
    getUserId = user.getUserId
  },

  log: (entry: LogEntry) => Logger.action(Level.debug, entry),
  info: (entry: LogEntry) => Logger.action(Level.info, entry),
  warn: (entry: LogEntry) => Logger.action(Level.warn, entry),
  error: (entry: LogEntry) => Logger.action(Level.error, entry),

  action(level: Level, entry: LogEntry) {
    try {
      if (levelsMapping[level] < config.config.logger['min-log-level']) return
      const harmless = withoutRequests(entry)
      void Datadog.log(level, withCircumstances(harmless))
      console[level](`[${entry.service}]`, harmless)
    } catch (error) {
      console.error('[Logger] error', errorForLog(error))
    }
  },
}

import type { LogMessageId } from './logger-messages'
import type { LoggerServices } from './logger-services'

export enum Level {
  debug = 'debug',
  info = 'info',
  warn = 'warn',
  error = 'error',
}

export const levelsMapping: Record<Level, number> = { debug: 1, info: 2, warn: 3, error: 4 }

/**
 * The argument of the `Logger` functions. Identify people by their id. Never log names, texts, tokens, or whole
 * responses of the server.
 */
export interface LogEntry {
  service: LoggerServices
  /** The id of a log message, or the result of `exceptionForLog`. */
  message: LogMessageId | { message?: unknown; stack?: unknown }
  payload?: object | null
}

/** A log entry with details of the user, the device and the network. */
export interface LogRecord extends LogEntry {
  userId?: string
  uuid?: string
  appVersion: string
  product: string
  device: string
  os: string
  connectionType: string
  connectionEffectiveType: string
}

import type { LogMessageId } from './logger-messages'
import type { LoggerServices } from './logger-services'

export enum Level {
  debug = 'debug',
  info = 'info',
  warn = 'warn',
  error = 'error',
}

export const levelsMapping: Record<Level, number> = { debug: 1, info: 2, warn: 3, error: 4 }

/** What a caller tells. Name people by id, and never add a name, a text, a token or a whole answer. */
export interface LogEntry {
  service: LoggerServices
  /** An id, or what is left of an exception (`exceptionForLog`). */
  message: LogMessageId | { message?: unknown; stack?: unknown }
  payload?: object | null
}

/** The entry with its circumstances. */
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

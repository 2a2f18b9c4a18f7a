import { errorMessageOf, statusOf } from '@/core/errors'
import type { LoggerServices, LogMessageId } from '@/core/logger'
import type { AuthErrors } from './auth-state'

/**
 * An error of a sign-in, a sign-up or an account change. Screens use `kind` to choose a message. `log` is written to
 * the log.
 */
export class AuthFailure extends Error {
  constructor(
    readonly kind: AuthErrors,
    readonly log?: { service: LoggerServices; message: LogMessageId; payload?: object },
  ) {
    super(kind)
  }
}

/** The status and message of an error, as text for the log. */
export const errorToText = (error: unknown) =>
  JSON.stringify({ status: statusOf(error), message: errorMessageOf(error) })

/** A response as text for the log, without the user's e-mail address. */
export const responseToText = (answer: unknown) =>
  JSON.stringify(answer, (key, value) => (key === 'email' ? undefined : value))

import { errorMessageOf, statusOf } from '@/core/errors'
import type { LoggerServices, LogMessageId } from '@/core/logger'
import type { AuthErrors } from './auth-state'

/** How a use case ends without success: what screens are told, and what the log gets. */
export class AuthFailure extends Error {
  constructor(
    readonly kind: AuthErrors,
    readonly log?: { service: LoggerServices; message: LogMessageId; payload?: object },
  ) {
    super(kind)
  }
}

/** The part of a failure that may be logged, as text. */
export const errorToText = (error: unknown) =>
  JSON.stringify({ status: statusOf(error), message: errorMessageOf(error) })

/** An answer as text for the log, without the person's address. */
export const responseToText = (answer: unknown) =>
  JSON.stringify(answer, (key, value) => (key === 'email' ? undefined : value))

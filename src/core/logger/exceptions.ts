import { config } from 'rxjs'
import { parse } from 'stacktrace-parser'
import { useCaseFailures$ } from '../framework'
import { isRecord } from '../utilities/is-record'
import { Logger } from './logger'
import { LoggerServices } from './logger-services'

const framesOf = (stack: unknown) => {
  if (Array.isArray(stack)) return stack
  return typeof stack === 'string' ? parse(stack) : []
}

/** What a log record keeps of an exception. */
export const exceptionForLog = (error: unknown) => ({
  message: isRecord(error) ? error.message : error,
  stack: framesOf(isRecord(error) && error.stack),
})

const logException = (error: unknown, payload?: object) =>
  Logger.error({ service: LoggerServices.JSExceptionHandler, message: exceptionForLog(error), payload })

/** Reports exceptions that a use case or the listener of a stream didn't expect. Both go on. */
export const logUncaughtErrors = () => {
  config.onUnhandledError = (error) => logException(error)
  return useCaseFailures$.subscribe(({ type, error }) => logException(error, { useCase: type }))
}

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

/** The part of an exception that is logged. */
export const exceptionForLog = (error: unknown) => ({
  message: isRecord(error) ? error.message : error,
  stack: framesOf(isRecord(error) && error.stack),
})

const logException = (error: unknown, payload?: object) =>
  Logger.error({ service: LoggerServices.JSExceptionHandler, message: exceptionForLog(error), payload })

/** Logs the errors that use cases and subscribers of streams didn't catch. */
export const logUncaughtErrors = () => {
  config.onUnhandledError = (error) => logException(error)
  return useCaseFailures$.subscribe(({ type, error }) => logException(error, { useCase: type }))
}

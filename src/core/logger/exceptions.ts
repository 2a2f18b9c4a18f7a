import { parse } from 'stacktrace-parser'
import { useCaseFailures$ } from '../framework'
import { isRecord } from '../is-record'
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

/** Reports exceptions that a use case didn't expect; the use case itself goes on. */
export const logUseCaseFailures = () =>
  useCaseFailures$.subscribe(({ type, error }) =>
    Logger.error({
      service: LoggerServices.JSExceptionHandler,
      message: exceptionForLog(error),
      payload: { useCase: type },
    }),
  )

import { exceptionForLog, Logger, LoggerServices } from '@/core/logger'
import { crashReporter } from '@/platform/kits/crash-reporter'
import { Navigator } from './navigator'

/** Tells the developers what has failed, and on which screen. */
export const reportException = (error: unknown) => {
  Logger.error({
    service: LoggerServices.JSExceptionHandler,
    message: exceptionForLog(error),
    payload: { routeName: Navigator.currentRoute },
  })
  crashReporter.recordError(error)
}

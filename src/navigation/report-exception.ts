import { exceptionForLog, Logger, LoggerServices } from '@/core/logger'
import { crashReporter } from '@/platform/sdks/crash-reporter'
import { Navigator } from './navigator'

/** Reports an error to the developers, with the name of the screen. */
export const reportException = (error: unknown) => {
  Logger.error({
    service: LoggerServices.JSExceptionHandler,
    message: exceptionForLog(error),
    payload: { routeName: Navigator.currentRoute },
  })
  crashReporter.recordError(error)
}

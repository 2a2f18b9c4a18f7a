import { exceptionForLog, Logger, LoggerServices } from '@/core/logger'
import { Navigator } from '@/navigation/navigator'
import { showAlert } from '@/platform/alert'
import { crashReporter } from '@/platform/crash-reporter'
import { restartApplication } from '@/platform/restart'
import { onUncaughtError } from '@/platform/uncaught-errors'
import { common } from '@/resources/strings/en/common'

let isRestartOffered = false

/** After a fatal script error nothing can be relied on: it is reported, and the person may start anew. */
export const exceptionsHandler = (error: unknown, isFatal: boolean) => {
  if (!isFatal) return
  Logger.error({
    service: LoggerServices.JSExceptionHandler,
    message: exceptionForLog(error),
    payload: { routeName: Navigator.currentRoute },
  })
  crashReporter.recordError(error)

  if (isRestartOffered) return // one error is seldom the last
  isRestartOffered = true
  showAlert(common['restart-app-alert-title'], common['restart-app-alert-message'], [
    { text: 'Restart', onPress: restartApplication },
  ])
}

export const installExceptionsHandler = () => onUncaughtError(exceptionsHandler)

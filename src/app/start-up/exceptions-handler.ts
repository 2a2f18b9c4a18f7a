import { exceptionForLog, Logger, LoggerServices } from '@/core/logger'
import { Navigator } from '@/navigation/navigator'
import { restartApplication } from '@/platform/device/restart'
import { onUncaughtError } from '@/platform/device/uncaught-errors'
import { showAlert } from '@/platform/dialogs/alert'
import { crashReporter } from '@/platform/kits/crash-reporter'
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

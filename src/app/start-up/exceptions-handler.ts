import { reportException } from '@/navigation/report-exception'
import { restartApplication } from '@/platform/device/restart'
import { onUncaughtError } from '@/platform/device/uncaught-errors'
import { showAlert } from '@/platform/dialogs/alert'
import { commonStrings } from '@/resources/strings/en/common'

let isRestartOffered = false

/** Reports a fatal error, and asks the user to restart the application, because it may not work any more. */
export const exceptionsHandler = (error: unknown, isFatal: boolean) => {
  if (!isFatal) return
  reportException(error)
  if (isRestartOffered) return // shows only one alert, although more errors often follow
  isRestartOffered = true
  showAlert(commonStrings['restart-app-alert-title'], commonStrings['restart-app-alert-message'], [
    { text: 'Restart', onPress: restartApplication },
  ])
}

export const installExceptionsHandler = () => onUncaughtError(exceptionsHandler)

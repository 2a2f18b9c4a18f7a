import { reportException } from '@/navigation/report-exception'
import { restartApplication } from '@/platform/device/restart'
import { onUncaughtError } from '@/platform/device/uncaught-errors'
import { showAlert } from '@/platform/dialogs/alert'
import { commonStrings } from '@/resources/strings/en/common'

let isRestartOffered = false

/** After a fatal script error nothing can be relied on: it is reported, and the person may start anew. */
export const exceptionsHandler = (error: unknown, isFatal: boolean) => {
  if (!isFatal) return
  reportException(error)
  if (isRestartOffered) return // one error is seldom the last
  isRestartOffered = true
  showAlert(commonStrings['restart-app-alert-title'], commonStrings['restart-app-alert-message'], [
    { text: 'Restart', onPress: restartApplication },
  ])
}

export const installExceptionsHandler = () => onUncaughtError(exceptionsHandler)

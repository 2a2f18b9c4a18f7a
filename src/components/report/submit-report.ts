import { api } from '@/api/rest'
import { REQUEST_TIMEOUT } from '@/api/rest/send-request'
import { SECOND } from '@/core/utilities/duration'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** In ms. The longest time that the user waits for the server's response. */
const PATIENCE = 5 * SECOND

/**
 * Sends a report. Resolves with true after a success, with false after an error, and with undefined if the result is
 * unknown.
 */
type Send = () => Promise<boolean | undefined>

const later = () => new Promise<undefined>((pass) => setTimeout(pass, PATIENCE))

/** Shows an alert after a report has failed. In this alert, the user can send the report again. */
export const offerToResendReport = (send: Send) =>
  showAlert(strings.error, strings['report-error'], [
    { text: strings.cancel, style: 'cancel' },
    { text: strings['try-again-button'], onPress: async () => (await submitReport(send)) || offerToResendReport(send) },
  ])

/**
 * Sends a report. Resolves with false if this fails within `PATIENCE`. After a later failure, the user can send the
 * report again, except after a timeout.
 */
export const submitReport = async (send: Send) => {
  const { userId } = api
  const sentAt = Date.now()
  const answer = send()
  const isReceived = await Promise.race([answer, later()])
  if (isReceived === false) return false

  const message = strings[isReceived ? 'report-alert-success-message' : 'report-alert-sent-message']
  showAlert(strings['report-alert-success-title'], message, [{ text: strings.ok, style: 'cancel' }])
  void answer.then((isReceivedAtLast) => {
    const isLost = Date.now() - sentAt >= REQUEST_TIMEOUT
    if (isReceivedAtLast === false && !isLost && api.userId === userId) offerToResendReport(send)
  })
  return true
}

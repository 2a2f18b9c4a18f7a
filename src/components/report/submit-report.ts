import { api } from '@/api/rest'
import { REQUEST_TIMEOUT } from '@/api/rest/send-request'
import { SECOND } from '@/core/utilities/duration'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** An answer that takes longer may be lost, and nothing tells afterwards whether a report is there. */
const PATIENCE = 5 * SECOND

/** Tells whether it was received, and nothing when that can't be known. */
type Send = () => Promise<boolean | undefined>

const later = () => new Promise<undefined>((pass) => setTimeout(pass, PATIENCE))

/** For whoever no longer has the form before them. */
export const offerToResendReport = (send: Send) =>
  showAlert(strings.error, strings['report-error'], [
    { text: strings.cancel, style: 'cancel' },
    { text: strings['try-again-button'], onPress: async () => (await submitReport(send)) || offerToResendReport(send) },
  ])

/**
 * Sends a report and thanks for it, without claiming more than is known. Resolves with false when it hasn't been received. A
 * refusal that comes after the thanks is told of, too.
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

import { ApiMessageDeliveryStatus } from '@/core/enums'
import type { DialogMessage } from './dialog-message'
import { isUploadPending } from './outgoing-message'

export enum MessagesError {
  Unknown = 'Unknown',
  UploadFailed = 'UploadFailed',
  SendMessageFailed = 'SendMessageFailed',
  PaymentRequired = 'PaymentRequired',
}

/** Returns why a message couldn't be sent. Undefined if sending it hasn't failed. */
export const sendingErrorOf = (message: DialogMessage) => {
  if (!message.outgoing) return
  if (message.status === ApiMessageDeliveryStatus.Unpaid) return MessagesError.PaymentRequired
  if (message.status !== ApiMessageDeliveryStatus.Failed) return
  return isUploadPending(message) ? MessagesError.UploadFailed : MessagesError.SendMessageFailed
}

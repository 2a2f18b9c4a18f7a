import type { NewChatMessage } from '@/api/rest/records'
import { ApiMessageDeliveryStatus, MessageType } from '@/core/enums'
import { getServerDate } from '@/core/server-time'
import { randomUUID } from '@/platform/device/random-uuid'
import type { DialogMessage } from './dialog-message'

/** Creates a message that hasn't been sent yet. */
export const createOutgoingMessage = (
  sender: string,
  recipient: string,
  written: Pick<DialogMessage, 'type' | 'content'> & Partial<DialogMessage>,
): DialogMessage => {
  const id = randomUUID()
  return {
    id,
    tag: `${sender}_${id}`,
    sender,
    recipient,
    status: ApiMessageDeliveryStatus.Unknown,
    timestamp: getServerDate(),
    meta: {},
    outgoing: true,
    placeholder: written.content,
    read: false,
    _isUnsent: true,
    ...written,
  }
}

const hasFile = ({ type }: DialogMessage) => type === MessageType.Photo || type === MessageType.Video

export const isUploadPending = (message: DialogMessage) => hasFile(message) && !message.meta.reference

/** Returns the body of the request that sends the message. */
export const createMessageRequestBody = (message: DialogMessage): NewChatMessage => {
  const { reference, ...meta } = message.meta
  return {
    tag: message.tag,
    instant: 1,
    text: hasFile(message) ? '' : message.content,
    ...(reference && { reference }),
    ...(Object.keys(meta).length > 0 && { meta }),
  }
}

import type { UserEvent } from '@/models/people/user-event'
import { strings } from '@/resources/strings'

/** The texts for messages without words, such as photos. The first value is the beginning of the message's type. */
const kinds = [
  ['cheer', strings['chat-message-cheer-content-placeholder']],
  ['photo', strings['chat-message-photo-content-placeholder']],
  ['image', strings['chat-message-photo-content-placeholder']],
  ['video', strings['chat-message-video-content-placeholder']],
] as const

/** Returns the text of a chat's newest message, without line breaks. */
export const getChatRowText = ({ payload }: Pick<UserEvent, 'payload'>) => {
  const { reference, attachments } = payload?.meta ?? {}
  const medium = reference || attachments?.[0]?.['media-type']
  const [, name] = kinds.find(([beginning]) => medium?.startsWith(beginning)) ?? []
  return name ?? payload?.text?.trim().replace(/\s+/g, ' ') ?? ''
}

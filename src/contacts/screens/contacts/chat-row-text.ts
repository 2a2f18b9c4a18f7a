import type { UserEvent } from '@/models/people/user-event'
import { strings } from '@/resources/strings'

/** What stands for a message that isn't a text, by the beginning of its reference or of its medium's type. */
const kinds = [
  ['cheer', strings['chat-message-cheer-content-placeholder']],
  ['photo', strings['chat-message-photo-content-placeholder']],
  ['image', strings['chat-message-photo-content-placeholder']],
  ['video', strings['chat-message-video-content-placeholder']],
] as const

/** The last message of a chat as its row shows it: in two lines, so without lines of its own. */
export const getChatRowText = ({ payload }: Pick<UserEvent, 'payload'>) => {
  const { reference, attachments } = payload?.meta ?? {}
  const medium = reference || attachments?.[0]?.['media-type']
  const [, name] = kinds.find(([beginning]) => medium?.startsWith(beginning)) ?? []
  return name ?? payload?.text?.trim().replace(/\s+/g, ' ') ?? ''
}

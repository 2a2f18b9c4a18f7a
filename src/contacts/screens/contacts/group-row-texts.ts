import { config } from '@/core/configuration'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { GroupMessageType } from '@/models/group-chats/group-message'
import { strings } from '@/resources/strings'

const previewOf = ({ isPride }: ChatGroup) => {
  const { prideChat, bloggerChat } = config.config
  return isPride
    ? prideChat.previewMessage || strings['pride-chat-preview-message']
    : bloggerChat.previewMessage || strings['blogger-chat-preview-message']
}

/** Returns the texts of a group's row. If the user can't read the newest message, this is a preview text. */
export const getGroupRowTexts = (group: ChatGroup, firstReadableNumber = 0): { sender?: string; text: string } => {
  const { lastMessage, isAvailableToJoin } = group
  if (isAvailableToJoin || (lastMessage && lastMessage.number < firstReadableNumber)) return { text: previewOf(group) }
  if (!lastMessage) return { text: '' }
  const { type, sender, meta, text } = lastMessage
  const newcomer = type === GroupMessageType.system && meta.addedMember?.name
  return {
    sender: sender.name || (type === GroupMessageType.systemPersonal ? strings['chat-bot'] : ''),
    text: newcomer ? `${newcomer} ${strings['join-the-chat']}` : text,
  }
}

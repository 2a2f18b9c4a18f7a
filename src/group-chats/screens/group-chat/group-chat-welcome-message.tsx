import { context } from '@/context'
import { config } from '@/core/configuration'
import { useStream } from '@/hooks'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { getGroupGreetingMessage } from '@/models/group-chats/greeting'
import { strings } from '@/resources/strings'
import { GroupSystemPersonalMessage } from './group-system-personal-message'

/** The greeting in a group. Shown if there are no messages that the user can read. */
export const GroupChatWelcomeMessage = ({ groupId, isPride }: Pick<ChatGroup, 'groupId' | 'isPride'>) => {
  const { name } = useStream(context.groupChats.selectors.user$)
  const toPride = config.config.prideChat.welcomeMessage || strings['pride-chat-welcome-message']
  const toOthers = name && getGroupGreetingMessage(groupId, name)

  return <GroupSystemPersonalMessage text={isPride ? toPride : toOthers} groupId={groupId} navigationDisabled />
}

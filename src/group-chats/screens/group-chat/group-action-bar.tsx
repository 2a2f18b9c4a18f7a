import { ActionBar } from '@/chat/components/composer/action-bar'
import type { MessageComposition } from '@/chat/components/composer/message-composition'
import { useGroupMessage } from '@/group-chats/hooks/group-messages'
import { useStream } from '@/hooks'
import { toGroupQuote } from '../../messages/shown-group-message'

export const GroupActionBar = ({ groupId, composition }: { groupId: string; composition: MessageComposition }) => {
  const replyKey = useStream(composition.replyKey$)
  const editKey = useStream(composition.editKey$)
  const message = useGroupMessage(groupId, replyKey ?? editKey ?? '')

  return <ActionBar composition={composition} quote={message && toGroupQuote(message)} isGone={!message} />
}

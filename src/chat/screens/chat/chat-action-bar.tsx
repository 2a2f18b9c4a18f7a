import { useMessage } from '@/chat/hooks/messages'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { getReplyMessage } from '@/models/messages/reply-message'
import { ActionBar } from '../../components/composer/action-bar'
import type { MessageComposition } from '../../components/composer/message-composition'
import { toQuote } from '../../dialog/shown-quote'

interface DialogActionBarProps {
  userId: string
  username?: string
  composition: MessageComposition
}

export const ChatActionBar = ({ userId, username, composition }: DialogActionBarProps) => {
  const replyKey = useStream(composition.replyKey$)
  const editKey = useStream(composition.editKey$)
  const myName = useStream(context.currentUser.selectors.name$) ?? ''
  const message = useMessage(userId, replyKey ?? editKey ?? '')
  const reply = getReplyMessage({ userId, username, myName, message })

  return <ActionBar composition={composition} quote={reply && toQuote(reply)} isGone={!message} />
}

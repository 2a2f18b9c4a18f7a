import { useMessage } from '@/chat/hooks/messages'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { getReplyMessage } from '@/models/messages/reply-message'
import { ActionBar } from '../../components/composer/action-bar'
import type { Composition } from '../../components/composer/composition'
import { shownQuote } from '../../dialog/shown-quote'

interface DialogActionBarProps {
  userId: string
  username?: string
  composition: Composition
}

/** Which message the user answers or changes. */
export const DialogActionBar = ({ userId, username, composition }: DialogActionBarProps) => {
  const replyKey = useStream(composition.replyKey$)
  const editKey = useStream(composition.editKey$)
  const myName = useStream(context.currentUser.selectors.name$) ?? ''
  const message = useMessage(userId, replyKey ?? editKey ?? '')
  const reply = getReplyMessage({ userId, username, myName, message })

  return <ActionBar composition={composition} quote={reply && shownQuote(reply)} isGone={!message} />
}

import { context } from '@/context'
import { MessageType } from '@/core/enums'
import { useCloseScreen } from '@/navigation/use-close-screen'

/** Returns the functions that send the first message, or close the match screen without a message. */
export const useMatchScreenHandlers = (userId: string) => {
  const onClose = useCloseScreen()

  return {
    onMessageSelected: (text: string) => {
      if (!text) return
      context.messages.actions.sendMessage({ userId, message: { type: MessageType.Text, content: text } })
      onClose()
    },
    onClose,
  }
}

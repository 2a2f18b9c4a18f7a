import { context } from '@/context'
import { MessageType } from '@/core/enums'
import { useCloseScreen } from '@/navigation/use-close-screen'

/** Says hi to somebody, and closes the screen. A popup ends with its screen. */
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

import { useEffect, useRef } from 'react'
import { useIsScreenFocused } from '@/hooks'
import { showAlert } from '@/platform/dialogs/alert'
import { formatString, strings } from '@/resources/strings'

/**
 * Shows alerts about messages that couldn't be sent. Call the returned function when sending begins. If sending fails,
 * call the function that it has returned.
 */
export const useSendFailureAlert = (nameOfChat = '') => {
  const isFocused = useIsScreenFocused()
  const isLeft = useRef(false)
  const name = useRef(nameOfChat)
  const toldAt = useRef<Record<string, number>>({})
  name.current = nameOfChat
  useEffect(() => {
    isLeft.current = !isFocused
    return () => {
      isLeft.current = true
    }
  }, [isFocused])

  return () => {
    const leftAt = Date.now()
    /** If `isSaidInChat` is true, the chat shows the failure itself. The alert then only appears on other screens. */
    return (text: string, { isSaidInChat }: { isSaidInChat: boolean }) => {
      // If several messages that were sent together fail, the same alert appears only once.
      const { [text]: told = 0 } = toldAt.current
      if (told > leftAt || (isSaidInChat && !isLeft.current)) return
      toldAt.current[text] = Date.now()
      showAlert(isLeft.current ? formatString(strings['not-sent-to'], name.current) : strings.error, text)
    }
  }
}

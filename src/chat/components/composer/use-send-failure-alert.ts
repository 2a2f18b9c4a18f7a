import { useEffect, useRef } from 'react'
import { useIsScreenFocused } from '@/hooks'
import { showAlert } from '@/platform/dialogs/alert'
import { formatString, strings } from '@/resources/strings'

/**
 * Tells that something couldn't be sent, and names the chat to whoever has left it. Ask for an alert when something
 * leaves: what was on its way when the same was told before isn't told again.
 */
export const useSendFailureAlert = (nameOfChat = '') => {
  const isInFront = useIsScreenFocused()
  const isLeft = useRef(false)
  const name = useRef(nameOfChat)
  const toldAt = useRef<Record<string, number>>({})
  name.current = nameOfChat
  useEffect(() => {
    isLeft.current = !isInFront
    return () => {
      isLeft.current = true
    }
  }, [isInFront])

  return () => {
    const leftAt = Date.now()
    /** `isSaidInChat`: who is there needs no alert. */
    return (text: string, { isSaidInChat }: { isSaidInChat: boolean }) => {
      const { [text]: told = 0 } = toldAt.current
      if (told > leftAt || (isSaidInChat && !isLeft.current)) return
      toldAt.current[text] = Date.now()
      showAlert(isLeft.current ? formatString(strings['not-sent-to'], name.current) : strings.error, text)
    }
  }
}

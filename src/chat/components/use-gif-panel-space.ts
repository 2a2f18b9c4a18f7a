import { useLayoutEffect, useState } from 'react'
import { useStream } from '@/hooks'
import { onKeyboardHeight } from '@/platform/touch/keyboard'
import { bottomInset } from '@/resources/theme'
import type { MessageComposition } from './composer/message-composition'
import { gifPanelHeight } from './panel/gif-panel-sizes'

/** In ms. A keyboard needs this long to open or close. */
const CHANGE = 500

const settled = { bottom: bottomInset, covered: 0 }
const keyboardGoes = { bottom: bottomInset, covered: gifPanelHeight }
const keyboardComes = { bottom: bottomInset + gifPanelHeight, covered: 0 }

/** Whether the on-screen keyboard has opened since the launch. */
let hasKeyboard = false
onKeyboardHeight((height) => {
  hasKeyboard ||= height > 0
})

/** Whether the on-screen keyboard is probably open or about to open. False until it has opened for the first time. */
export const isKeyboardExpected = (field: MessageComposition['field']) =>
  hasKeyboard && field.current?.isFocused() === true

/**
 * Returns the space below the chat, as props for `KeyboardSpace`. Without this hook, the message field would jump when
 * the GIF panel and the keyboard replace each other.
 */
export const useGifPanelSpace = ({ isPanelOpen$, field }: MessageComposition) => {
  const isOpen = useStream(isPanelOpen$)
  const [room, setRoom] = useState(settled)

  useLayoutEffect(() => {
    setRoom(isOpen ? keyboardGoes : isKeyboardExpected(field) ? keyboardComes : settled)
    const timer = setTimeout(setRoom, CHANGE, settled)
    return () => clearTimeout(timer)
  }, [isOpen, field])

  return room
}

import { useLayoutEffect, useState } from 'react'
import { useStream } from '@/hooks'
import { onKeyboardHeight } from '@/platform/touch/keyboard'
import { bottomInset } from '@/resources/theme'
import type { MessageComposition } from './composer/message-composition'
import { gifPanelHeight } from './panel/gif-panel-sizes'

/** As long as a keyboard needs to come or to go. */
const CHANGE = 500

const settled = { bottom: bottomInset, covered: 0 }
const keyboardGoes = { bottom: bottomInset, covered: gifPanelHeight }
const keyboardComes = { bottom: bottomInset + gifPanelHeight, covered: 0 }

let hasKeyboard = false // nothing comes on a computer
onKeyboardHeight((height) => {
  hasKeyboard ||= height > 0
})

/** Somebody is about to type on the screen. */
export const isKeyboardExpected = (field: MessageComposition['field']) =>
  hasKeyboard && field.current?.isFocused() === true

/**
 * The panel stands in the keyboard's place. While one gives way to the other they share their room: else the field would
 * leap over both, or fall to the bottom in between.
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

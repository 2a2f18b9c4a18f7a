import type { RefObject } from 'react'
import type { KeyboardSpaceHandle } from '../keyboard-space'
import type { MessageComposition } from './message-composition'

/** On phones, closes the keyboard. The messages don't move. Returns a function that restores the keyboard. */
export const closeKeyboard = ({ field }: MessageComposition, room: RefObject<KeyboardSpaceHandle | null>) => {
  const wasWriting = field.current?.isFocused() ?? false
  const letGo = room.current?.hold()
  return () => {
    if (wasWriting) field.current?.focus()
    letGo?.()
  }
}

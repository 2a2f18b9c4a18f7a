import type { RefObject } from 'react'
import type { KeyboardSpaceHandle } from '../keyboard-space'
import type { MessageComposition } from './message-composition'

/** Puts the keyboard away while something covers the chat, and moves nothing. Gives what brings it back. */
export const closeKeyboard = ({ field }: MessageComposition, room: RefObject<KeyboardSpaceHandle | null>) => {
  const wasWriting = field.current?.isFocused() ?? false
  const letGo = room.current?.hold()
  return () => {
    if (wasWriting) field.current?.focus()
    letGo?.()
  }
}

import type { RefObject } from 'react'
import type { KeyboardRoomHandle } from '../keyboard-room'
import type { Composition } from './composition'

/** Puts the keyboard away while something covers the chat, and moves nothing. Gives what brings it back. */
export const holdStill = ({ field }: Composition, room: RefObject<KeyboardRoomHandle | null>) => {
  const wasWriting = field.current?.isFocused() ?? false
  const letGo = room.current?.hold()
  return () => {
    if (wasWriting) field.current?.focus()
    letGo?.()
  }
}

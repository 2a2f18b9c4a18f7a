import type { MessageActions, ShownMessage } from '../message-row-props'
import type { Frame } from './places'

export interface MessageMenuProps {
  message: ShownMessage
  /** Where the message stands, in the window. */
  frame: Frame
  actions: MessageActions
  onClose: () => void
  onCopy: () => void
}

import type { MessageActions, ShownMessage } from '../message-row-props'
import type { MessageBounds } from './menu-position'

export interface MessageMenuProps {
  message: ShownMessage
  /** Where the message stands, in the window. */
  frame: MessageBounds
  actions: MessageActions
  onClose: () => void
  onCopy: () => void
}

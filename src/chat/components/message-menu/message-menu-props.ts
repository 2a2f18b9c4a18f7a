import type { MessageActions, ShownMessage } from '../message-row-props'
import type { MessageBounds } from './menu-position'

export interface MessageMenuProps {
  message: ShownMessage
  /** The message's position and size. */
  frame: MessageBounds
  actions: MessageActions
  onClose: () => void
  onCopy: () => void
}

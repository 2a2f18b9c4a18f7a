import type { ReactNode } from 'react'
import type { MessageComposition } from '../composer/message-composition'

interface PanelPlaceProps {
  isOpen: boolean
  /** The message field. When it gets the focus, the keyboard may open in place of the panel. */
  field: MessageComposition['field']
  children: ReactNode
}

/** Renders the panel with GIFs and stickers while it is open. */
export const GifPanelContainer = ({ isOpen, children }: PanelPlaceProps) => isOpen && children

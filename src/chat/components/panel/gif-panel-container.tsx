import type { ReactNode } from 'react'
import type { MessageComposition } from '../composer/message-composition'

interface PanelPlaceProps {
  isOpen: boolean
  /** It may bring the keyboard in the panel's place. */
  field: MessageComposition['field']
  children: ReactNode
}

/** The room of the panel. What stands above it glides with it. */
export const GifPanelContainer = ({ isOpen, children }: PanelPlaceProps) => isOpen && children

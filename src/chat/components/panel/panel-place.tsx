import type { ReactNode } from 'react'
import type { Composition } from '../composer/composition'

interface PanelPlaceProps {
  isOpen: boolean
  /** It may bring the keyboard in the panel's place. */
  field: Composition['field']
  children: ReactNode
}

/** The room of the panel. What stands above it glides with it. */
export const PanelPlace = ({ isOpen, children }: PanelPlaceProps) => isOpen && children

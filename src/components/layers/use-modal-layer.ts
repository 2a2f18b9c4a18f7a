import { useEffect, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { onBackKey } from '@/platform/touch/back-key'
import { moveFocusInto } from '@/platform/touch/keyboard-focus'
import { hideLayersBelow, type LayerName } from './open-layers'

interface ModalLayer {
  /** Without one the view is part of a screen, and the navigator does the rest. */
  layer?: LayerName
  isOpen: boolean
  onBack: () => void
}

/**
 * While it is open, only the layer can be reached, by keyboard and by screen reader, and the back key closes it.
 * The returned handle is for its view.
 */
export const useModalLayer = ({ layer, isOpen, onBack }: ModalLayer) => {
  const view = useRef<ViewInstance>(null)
  const goBack = useRef(onBack)
  goBack.current = onBack

  useEffect(() => {
    if (!isOpen) return
    const returnFocus = moveFocusInto(view.current)
    if (!layer) return returnFocus

    const uncover = hideLayersBelow(layer)
    const stopBackKey = onBackKey(() => {
      goBack.current()
      return true
    })
    return () => {
      stopBackKey()
      uncover()
      returnFocus()
    }
  }, [isOpen, layer])

  return view
}

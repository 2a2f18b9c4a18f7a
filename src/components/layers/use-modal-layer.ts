import { useEffect, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { onBackKey } from '@/platform/touch/back-key'
import { moveFocusInto } from '@/platform/touch/keyboard-focus'
import { hideLayersBelow, type LayerName } from './open-layers'

interface ModalLayer {
  /** The layer of the view. Undefined if the view is part of a screen. */
  layer?: LayerName
  isOpen: boolean
  onBack: () => void
}

/**
 * While a layer is open, keyboards and screen readers can't reach what is below. The back key closes the layer. Without
 * `layer`, this only moves the focus. Set the returned ref on the view.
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

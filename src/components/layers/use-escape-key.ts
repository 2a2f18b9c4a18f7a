import { useEffect, useRef } from 'react'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { onEscapeKey } from '@/platform/touch/escape-key'
import { isLayerCovered, type LayerName } from './open-layers'

/** Lets the escape key close what fills the screen or layer, wherever the focus is. What lies above it closes first. */
export const useEscapeKey = (close: () => void, layer?: LayerName) => {
  const isInFront = useIsScreenFocused()
  const latestClose = useRef(close)
  latestClose.current = close

  useEffect(() => {
    if (isInFront) return onEscapeKey(() => isLayerCovered(layer) || latestClose.current())
  }, [isInFront, layer])
}

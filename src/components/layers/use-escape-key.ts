import { useEffect, useRef } from 'react'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { onEscapeKey } from '@/platform/touch/escape-key'
import { isLayerCovered, type LayerName } from './open-layers'

/**
 * Closes a screen or layer when the user presses the Escape key. If a layer above it is open, only that layer closes.
 */
export const useEscapeKey = (close: () => void, layer?: LayerName) => {
  const isFocused = useIsScreenFocused()
  const latestClose = useRef(close)
  latestClose.current = close

  useEffect(() => {
    if (isFocused) return onEscapeKey(() => isLayerCovered(layer) || latestClose.current())
  }, [isFocused, layer])
}

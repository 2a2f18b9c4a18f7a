import { useEffect, useRef } from 'react'
import { useIsInFront } from '@/hooks/screen/use-is-in-front'
import { onEscapeKey } from '@/platform/touch/escape-key'
import { isCovered, type Layer } from './open-layers'

/** Lets the escape key close what fills the screen or layer, wherever the focus is. What lies above it closes first. */
export const useEscapeKey = (close: () => void, layer?: Layer) => {
  const isInFront = useIsInFront()
  const latestClose = useRef(close)
  latestClose.current = close

  useEffect(() => {
    if (isInFront) return onEscapeKey(() => isCovered(layer) || latestClose.current())
  }, [isInFront, layer])
}

import { useEffect, useRef } from 'react'
import { useIsInFront } from '@/hooks/screen/use-is-in-front'
import { onEscapeKey } from '@/platform/touch/escape-key'
import { hasOpenLayer } from './open-layers'

/** Lets the escape key close what fills the screen, wherever the focus is. A sheet or menu above it closes first. */
export const useEscapeKey = (close: () => void) => {
  const isInFront = useIsInFront()
  const latestClose = useRef(close)
  latestClose.current = close

  useEffect(() => {
    if (isInFront) return onEscapeKey(() => hasOpenLayer() || latestClose.current())
  }, [isInFront])
}

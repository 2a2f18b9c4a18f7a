import { useEffect, useEffectEvent } from 'react'
import { onBackKey } from '@/platform/touch/back-key'
import { useIsScreenFocused } from './use-is-screen-focused'

/** For what stands open within a screen: the phone's back button closes that first, and leaves the screen only then. */
export const useCloseOnBackButton = (isOpen: boolean, close: () => void) => {
  const isInFront = useIsScreenFocused()
  const closeNow = useEffectEvent(close)

  useEffect(() => {
    if (!isOpen || !isInFront) return
    return onBackKey(() => {
      closeNow()
      return true
    })
  }, [isOpen, isInFront])
}

import { useEffect, useEffectEvent } from 'react'
import { onBackKey } from '@/platform/touch/back-key'
import { useIsInFront } from './use-is-in-front'

/** For what stands open within a screen: the phone's back button closes that first, and leaves the screen only then. */
export const useClosingBackButton = (isOpen: boolean, close: () => void) => {
  const isInFront = useIsInFront()
  const closeNow = useEffectEvent(close)

  useEffect(() => {
    if (!isOpen || !isInFront) return
    return onBackKey(() => {
      closeNow()
      return true
    })
  }, [isOpen, isInFront])
}

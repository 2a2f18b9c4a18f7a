import { useEffect, useEffectEvent } from 'react'
import { onBackKey } from '@/platform/touch/back-key'
import { useIsScreenFocused } from './use-is-screen-focused'

/** While `isOpen` is true, the back button calls `close` and doesn't leave the screen. */
export const useCloseOnBackButton = (isOpen: boolean, close: () => void) => {
  const isFocused = useIsScreenFocused()
  const closeNow = useEffectEvent(close)

  useEffect(() => {
    if (!isOpen || !isFocused) return
    return onBackKey(() => {
      closeNow()
      return true
    })
  }, [isOpen, isFocused])
}

import { useEffect, useState } from 'react'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { useIsScreenFocused } from '@/hooks'
import { whenIdle } from '@/platform/timing/when-idle'

/** Whether to show confetti. It appears when the user opens the pride group for the first time. */
export const usePrideConfetti = (isPride: boolean) => {
  const isFocused = useIsScreenFocused()
  const [isRaining, setIsRaining] = useState(false)

  useEffect(() => {
    if (!isPride || !isFocused || initialLocalStorage[StorageKeys.PrideChatConfettiDisplayed]) return
    return whenIdle(() => {
      setIsRaining(true)
      storeAndCache(StorageKeys.PrideChatConfettiDisplayed, true)
    })
  }, [isPride, isFocused])

  return isRaining
}

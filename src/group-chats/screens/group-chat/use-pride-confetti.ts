import { useEffect, useState } from 'react'
import { initialLocalStorage, StorageKeys, storeAndCache } from '@/core/storage'
import { useIsScreenFocused } from '@/hooks'
import { whenIdle } from '@/platform/timing/when-idle'

/** Whether it rains confetti: for whoever sees the pride group from inside for the first time. */
export const usePrideConfetti = (isPride: boolean) => {
  const isInFront = useIsScreenFocused()
  const [isRaining, setIsRaining] = useState(false)

  useEffect(() => {
    if (!isPride || !isInFront || initialLocalStorage[StorageKeys.PrideChatConfettiDisplayed]) return
    return whenIdle(() => {
      setIsRaining(true)
      storeAndCache(StorageKeys.PrideChatConfettiDisplayed, true)
    })
  }, [isPride, isInFront])

  return isRaining
}

import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether a screen reader is on. If so, controls must never hide, because the user couldn't show them again. */
export const useIsScreenReaderOn = () => {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn)
    const following = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn)
    return () => following.remove()
  }, [])
  return isOn
}

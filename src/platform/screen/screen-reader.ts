import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether a screen reader is on. What hides after a while stays then: nobody could bring it back. */
export const useIsScreenReaderOn = () => {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn)
    const following = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn)
    return () => following.remove()
  }, [])
  return isOn
}

import { useEffect, useRef } from 'react'
import { BackHandler } from 'react-native'

/** Keeps the phone's back button from leaving the screen. Only the first `allowBack` counts. */
export const useDisabledBackButton = (allowBack = false) => {
  const isAllowed = useRef(allowBack).current

  useEffect(() => {
    if (isAllowed) return
    const listening = BackHandler.addEventListener('hardwareBackPress', () => true)
    return () => listening.remove()
  }, [isAllowed])
}

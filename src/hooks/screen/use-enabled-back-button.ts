import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { onBackKey } from '@/platform/touch/back-key'

/** In ms. For this long after a press of the back button, further presses are ignored. */
const QUIET_TIME = 300

/** Handles the back button while the screen is focused. Of several quick presses, only the first counts. */
export const useEnabledBackButton = (onBack?: () => void) => {
  const navigation = useNavigation()
  const goBack = useRef(onBack ?? navigation.goBack).current

  useEffect(() => {
    let lastPress = Number.NEGATIVE_INFINITY
    return onBackKey(() => {
      if (!navigation.isFocused()) return false
      const isFirst = Date.now() - lastPress >= QUIET_TIME
      lastPress = Date.now()
      if (isFirst) goBack()
      return true
    })
  }, [goBack, navigation])
}

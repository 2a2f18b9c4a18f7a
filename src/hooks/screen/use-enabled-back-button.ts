import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { onBackKey } from '@/platform/touch/back-key'

const QUIET_TIME = 300

/** Takes over the phone's back button while the screen is in front. Of presses in quick succession only the first acts. */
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

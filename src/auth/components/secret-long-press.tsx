import { type ReactNode, useCallback, useEffect, useRef } from 'react'
import { type GestureResponderEvent, View } from 'react-native'

const DURATION = 5000
const LONGEST_WAY = 200

interface HiddenPressProps {
  onPress: () => void
  children: ReactNode
}

/** Adds a hidden function to its content. `onPress` is called after a press of five seconds. */
export const SecretLongPress = ({ onPress, children }: HiddenPressProps) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const start = useRef({ pageX: 0, pageY: 0 })

  const end = useCallback(() => clearTimeout(timer.current), [])
  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    start.current = nativeEvent
    timer.current = setTimeout(onPress, DURATION)
  }
  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    if (Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY) > LONGEST_WAY) end()
  }
  useEffect(() => end, [end])

  return (
    <View
      hitSlop={30}
      onStartShouldSetResponder={() => true}
      onResponderGrant={begin}
      onResponderMove={follow}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      {children}
    </View>
  )
}

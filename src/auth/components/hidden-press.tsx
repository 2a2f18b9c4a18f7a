import type { ReactNode } from 'react'
import { GestureDetector, useLongPressGesture } from 'react-native-gesture-handler'

interface HiddenPressProps {
  onPress: () => void
  /** One view. */
  children: ReactNode
}

/** For those who know: the finger has to rest here for five seconds, and nothing hints at it. */
export const HiddenPress = ({ onPress, children }: HiddenPressProps) => {
  const gesture = useLongPressGesture({
    minDuration: 5000,
    maxDistance: 200,
    hitSlop: 30,
    shouldCancelWhenOutside: false,
    runOnJS: true,
    onActivate: onPress,
  })

  return <GestureDetector gesture={gesture}>{children}</GestureDetector>
}

import { usePanGesture } from 'react-native-gesture-handler'
import { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useCloseScreen } from '@/navigation/use-close-screen'

/** From where on letting go closes the screen, in points or points a second. */
const FAR = 100
const FAST = 800

/** Lets a finger pull the whole screen away. */
export const usePullDown = (isHeld?: SharedValue<boolean>) => {
  const offset = useSharedValue(0)
  const close = useCloseScreen()
  const pull = usePanGesture({
    activeOffsetY: 10,
    failOffsetX: [-20, 20],
    onUpdate: ({ translationY }) => {
      'worklet'
      if (!isHeld?.value) offset.value = Math.max(0, translationY)
    },
    onDeactivate: ({ velocityY }) => {
      'worklet'
      if (offset.value > FAR || (offset.value > 0 && velocityY > FAST)) scheduleOnRN(close)
      else offset.value = withTiming(0)
    },
  })

  return { pull, pulled: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] })) }
}

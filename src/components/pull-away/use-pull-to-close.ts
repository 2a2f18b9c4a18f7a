import { usePanGesture } from 'react-native-gesture-handler'
import { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useCloseScreen } from '@/navigation/use-close-screen'

/** From where on letting go closes the screen, in points or points a second. */
const FAR = 100
const FAST = 800

interface PullAwayOptions {
  isUpwards?: boolean
  /** While something else follows the finger. */
  isHeld?: SharedValue<boolean>
}

/** Lets a finger pull the whole screen away: downwards unless told. */
export const usePullToClose = ({ isUpwards = false, isHeld }: PullAwayOptions = {}) => {
  const sign = isUpwards ? -1 : 1
  const offset = useSharedValue(0)
  const close = useCloseScreen()
  const pull = usePanGesture({
    activeOffsetY: 10 * sign,
    failOffsetX: [-20, 20],
    onUpdate: ({ translationY }) => {
      'worklet'
      if (!isHeld?.value) offset.value = Math.max(0, translationY * sign)
    },
    onDeactivate: ({ velocityY }) => {
      'worklet'
      if (offset.value > FAR || (offset.value > 0 && velocityY * sign > FAST)) scheduleOnRN(close)
      else offset.value = withTiming(0)
    },
  })

  return { pull, pulled: useAnimatedStyle(() => ({ transform: [{ translateY: offset.value * sign }] })) }
}

import { usePanGesture } from 'react-native-gesture-handler'
import { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useCloseScreen } from '@/navigation/use-close-screen'

/** The screen closes if it is dragged further than `FAR` points, or released faster than `FAST` points per second. */
const FAR = 100
const FAST = 800

interface PullAwayOptions {
  isUpwards?: boolean
  /** While true, dragging doesn't move the screen, for example while a photo is zoomed in. */
  isHeld?: SharedValue<boolean>
}

/** Lets the user close a screen by dragging it down, or up if `isUpwards` is true. */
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

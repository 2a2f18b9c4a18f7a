import { usePanGesture } from 'react-native-gesture-handler'
import type Animated from 'react-native-reanimated'
import {
  cancelAnimation,
  type SharedValue,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useSharedValue,
  withDecay,
} from 'react-native-reanimated'
import { withTouchAction } from '@/platform/touch/with-touch-action'

/** How far a flick may run ahead of the list. */
const LEAD = 150

/**
 * For what lies above a list: a finger there moves the list, too. One gesture for each view, right around it: Android gives
 * a gesture all that begins on the view in it, also where that is empty.
 */
export const useDragToScroll = (offset: SharedValue<number>) => {
  const list = useAnimatedRef<Animated.ScrollView>()
  const goal = useSharedValue(0)
  useAnimatedReaction(
    () => goal.value,
    (place, before) => {
      if (before === null) return
      // The list is at its end, or somebody scrolls it meanwhile.
      if (Math.abs(place - offset.value) > LEAD) cancelAnimation(goal)
      else scrollTo(list, 0, place, false)
    },
  )

  const drag = withTouchAction('pan-x', {
    activeOffsetY: [-10, 10],
    failOffsetX: [-15, 15],
    onActivate: () => {
      'worklet'
      goal.value = offset.value
    },
    onUpdate: ({ changeY }: { changeY: number }) => {
      'worklet'
      goal.value = Math.max(0, goal.value - changeY)
    },
    onDeactivate: ({ velocityY }: { velocityY: number }) => {
      'worklet'
      goal.value = withDecay({ velocity: -velocityY, clamp: [0, Number.MAX_SAFE_INTEGER] })
    },
  })
  const gestures = { photo: usePanGesture(drag), tabs: usePanGesture(drag) }
  const stop = () => {
    'worklet'
    cancelAnimation(goal)
  }
  return { list, gestures, stop }
}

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

/** For what lies above a list: a finger there moves the list, too. */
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

  const gesture = usePanGesture(
    withTouchAction('pan-x', {
      activeOffsetY: [-10, 10],
      failOffsetX: [-15, 15],
      onActivate: () => {
        'worklet'
        goal.value = offset.value
      },
      onUpdate: ({ changeY }) => {
        'worklet'
        goal.value = Math.max(0, goal.value - changeY)
      },
      onDeactivate: ({ velocityY }) => {
        'worklet'
        goal.value = withDecay({ velocity: -velocityY, clamp: [0, Number.MAX_SAFE_INTEGER] })
      },
    }),
  )
  const stop = () => {
    'worklet'
    cancelAnimation(goal)
  }
  return { list, gesture, stop }
}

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

/**
 * In points. If the wanted and the real scroll position differ by more than this, the list stops following the drag.
 */
const LEAD = 150

/**
 * Returns gestures for two views in front of a list. Dragging one of these views scrolls the list. On Android, each
 * view needs its own gesture.
 */
export const useDragToScroll = (offset: SharedValue<number>) => {
  const list = useAnimatedRef<Animated.ScrollView>()
  const goal = useSharedValue(0)
  useAnimatedReaction(
    () => goal.value,
    (place, before) => {
      if (before === null) return
      // A large difference means that the list is at its end, or that the user is scrolling the list directly.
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

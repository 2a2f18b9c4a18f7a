import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler'
import Animated, { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { withTouchAction } from '@/platform/touch/with-touch-action'
import { deviceWidth } from '@/resources/theme'
import { messageTimeWidth } from '../message-item'

/** In points. On iPhones, a swipe that begins this close to the left edge returns to the previous screen. */
const EDGE = 50

/** Contains the list of messages. When the user drags it to the left, the times of the messages appear. */
export const DragToShowTimes = ({ children }: { children: ReactNode }) => {
  const shift = useSharedValue(0)
  const shiftBefore = useSharedValue(0)
  const drag = usePanGesture(
    withTouchAction('pan-y', {
      activeOffsetX: [-10, 10],
      hitSlop: { left: -EDGE },
      onActivate: () => {
        'worklet'
        shiftBefore.value = shift.value
      },
      onUpdate: ({ translationX }) => {
        'worklet'
        shift.value = clamp(shiftBefore.value + translationX, -messageTimeWidth, 0)
      },
      onFinalize: () => {
        'worklet'
        shift.value = withTiming(0)
      },
    }),
  )
  const dragged = useAnimatedStyle(() => ({ width: deviceWidth + messageTimeWidth + shift.value }))

  return (
    <View style={styles.window}>
      <GestureDetector gesture={drag}>
        <Animated.View style={[styles.list, dragged]}>{children}</Animated.View>
      </GestureDetector>
    </View>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  list: { flex: 1 },
})

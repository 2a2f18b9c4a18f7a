import type { ComponentProps, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { css, cubicBezier } from 'react-native-reanimated'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'

interface SpringyProps extends Omit<ComponentProps<typeof PressableInScrollView>, 'children' | 'style'> {
  /** The style of the pressable area. */
  style?: StyleProp<ViewStyle>
  /** The style of the part that shrinks while it is pressed. */
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** An element that shrinks while it is pressed, and springs back. */
export const SpringyPressable = ({ style, contentStyle, children, ...props }: SpringyProps) => (
  <PressableInScrollView {...props} style={style}>
    {({ pressed }) => (
      <Animated.View style={[contentStyle, pressed ? motion.pressed : motion.free]}>{children}</Animated.View>
    )}
  </PressableInScrollView>
)

const motion = css.create({
  pressed: { transform: [{ scale: 0.94 }], transitionDuration: 80, transitionProperty: 'transform' },
  free: {
    transform: [{ scale: 1 }],
    transitionDuration: 350,
    transitionProperty: 'transform',
    transitionTimingFunction: cubicBezier(0.3, 2.2, 0.5, 1),
  },
})

import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { KeyboardProvider, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'

export interface KeyboardSpaceHandle {
  /**
   * Leaves the keyboard's space empty, and closes the keyboard on phones. Call the returned function when this space
   * isn't needed any more.
   */
  hold: () => () => void
}

interface KeyboardSpaceProps {
  /** The minimum space below the content, in points. */
  bottom: number
  /** In points. The height of the GIF panel while the panel opens. Otherwise 0. */
  covered: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
  ref?: Ref<KeyboardSpaceHandle>
}

/** In ms. How long the keyboard needs to open again. */
const RETURN = 500

/** A view that ends above the keyboard and moves with it, so that the keyboard doesn't cover the content. */
export const KeyboardSpace = (props: KeyboardSpaceProps) => (
  <KeyboardProvider>
    <Room {...props} />
  </KeyboardProvider>
)

const Room = ({ bottom, covered, style, children, ref }: KeyboardSpaceProps) => {
  const { height } = useReanimatedKeyboardAnimation()
  const held = useSharedValue(0)
  const room = useAnimatedStyle(
    () => ({ paddingBottom: Math.max(bottom, held.value, -height.value - covered) }),
    [bottom, covered],
  )

  useImperativeHandle(ref, () => ({
    hold: () => {
      held.value = -height.value
      Keyboard.dismiss()
      return () => void setTimeout(() => held.set(0), RETURN)
    },
  }))

  return <Animated.View style={[styles.room, style, room]}>{children}</Animated.View>
}

const styles = StyleSheet.create({ room: { flex: 1 } })

import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Keyboard, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { KeyboardProvider, useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'

export interface KeyboardSpaceHandle {
  /** Puts the keyboard away and keeps its room. Gives what lets go of that; then the keyboard may come back. */
  hold: () => () => void
}

interface KeyboardSpaceProps {
  /** The room that stays below while there is no keyboard. */
  bottom: number
  /** How much of the keyboard lies over what takes its place, and needs no room of its own. */
  covered: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
  ref?: Ref<KeyboardSpaceHandle>
}

/** As long as the keyboard needs to come back. */
const RETURN = 500

/** Ends where the keyboard begins, and moves with it: nothing in it is ever hidden. */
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

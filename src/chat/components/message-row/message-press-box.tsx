import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import type { StyleProp, ViewInstance, ViewProps, ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import type { MessageBounds } from '../message-menu/menu-position'
import { type MessageGestures, useMessageGesture } from './use-message-gesture'

export interface MessagePressBoxProps extends MessageGestures {
  style: StyleProp<ViewStyle>
  /** The result of `getAccessibilityProps`, for keyboards and screen readers. */
  access: ViewProps
  /** Content next to the message. It moves with the message, but handles its own touches. */
  beside: ReactNode
  children: ReactNode
  ref: Ref<MessagePressBoxHandle>
}

export interface MessagePressBoxHandle {
  /** Calls `use` with the message's position and size in the window. */
  measure: (use: (frame: MessageBounds) => void) => void
}

/** Contains a message, and handles taps, long presses and swipes on it. */
export const MessagePressBox = ({ style, access, beside, children, ref, ...gestures }: MessagePressBoxProps) => {
  const view = useRef<ViewInstance>(null)
  const { gesture, moving } = useMessageGesture(gestures)
  useImperativeHandle(ref, () => ({
    measure: (use) => view.current?.measureInWindow((x, y, width, height) => use({ x, y, width, height })),
  }))

  return (
    <Animated.View {...access} ref={view} style={[style, moving]}>
      <GestureDetector gesture={gesture}>{children}</GestureDetector>
      {beside}
    </Animated.View>
  )
}

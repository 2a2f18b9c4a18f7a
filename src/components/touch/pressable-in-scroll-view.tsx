import type { ComponentProps } from 'react'
import { Pressable } from 'react-native'

interface ScrolledPressableProps extends Omit<ComponentProps<typeof Pressable>, 'onPress'> {
  onPress?: () => void
}

/**
 * Use this for buttons in scroll views. With a plain `Pressable`, the screen reader of iPhones may press a view in
 * front of the button.
 */
export const PressableInScrollView = ({ onPress, ...props }: ScrolledPressableProps) => (
  <Pressable {...props} onPress={onPress} onAccessibilityTap={() => !props.disabled && onPress?.()} />
)

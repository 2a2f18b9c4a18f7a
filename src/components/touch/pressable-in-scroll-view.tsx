import type { ComponentProps } from 'react'
import { Pressable } from 'react-native'

interface ScrolledPressableProps extends Omit<ComponentProps<typeof Pressable>, 'onPress'> {
  onPress?: () => void
}

/** For what is scrolled: iPhones' screen readers would press what floats over its middle, such as the tab bar. */
export const PressableInScrollView = ({ onPress, ...props }: ScrolledPressableProps) => (
  <Pressable {...props} onPress={onPress} onAccessibilityTap={() => !props.disabled && onPress?.()} />
)

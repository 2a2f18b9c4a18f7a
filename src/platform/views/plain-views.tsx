import type { ReactNode } from 'react'
import {
  type Insets,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'

interface PlainViewProps {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** For what each card of a feed has many of: it neither measures itself nor answers to a finger. */
export const PlainView = (props: PlainViewProps) => <View {...props} />

/** The same for long lists. Nothing is placed over it, so browsers draw it together with its neighbours. */
export const StaticView = (props: PlainViewProps) => <View {...props} />

/** Words for screen readers alone, where they read a whole row at once. It takes no room. */
export const ScreenReaderText = ({ label }: { label: string }) => (
  <View collapsable={false} role="img" aria-label={label} style={styles.unseen} />
)

interface PlainTextProps {
  style: StyleProp<TextStyle>
  children: string
}

/** Where a press began, or ended. */
export interface PressEvent {
  nativeEvent: { pageX: number; pageY: number }
}

interface PressAreaProps extends PlainViewProps {
  onPress: (event: PressEvent) => void
}

/** Answers to a finger, but is no button: whoever can't see it has other ways. */
export const PressArea = (props: PressAreaProps) => <Pressable accessible={false} tabIndex={-1} {...props} />

/** One line, at the size designed. */
export const SingleLineText = (props: PlainTextProps) => <Text {...props} allowFontScaling={false} numberOfLines={1} />

/** As many lines as it needs. It brings its own font, and no other text stands in it. */
export const MultiLineText = (props: PlainTextProps) => <Text {...props} allowFontScaling={false} />

interface PlainButtonProps extends PlainViewProps {
  label?: string
  isDisabled?: boolean
  onPress: () => void
  pressedStyle?: ViewStyle
  /** How far around it a finger counts. */
  hitSlop?: Insets
}

export const PlainButton = ({ label, isDisabled, style, pressedStyle, ...props }: PlainButtonProps) => (
  <Pressable
    {...props}
    role="button"
    aria-label={label}
    aria-disabled={isDisabled}
    disabled={isDisabled}
    style={pressedStyle ? ({ pressed }) => [style, pressed && pressedStyle] : style}
  />
)

const styles = StyleSheet.create({ unseen: { height: 1, position: 'absolute', width: 1 } })

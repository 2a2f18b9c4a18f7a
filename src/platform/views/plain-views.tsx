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

/** A simple view that renders fast. It can't measure itself or react to touches. */
export const PlainView = (props: PlainViewProps) => <View {...props} />

/** A simple view for long lists. Browsers draw it even faster than `PlainView`. */
export const StaticView = (props: PlainViewProps) => <View {...props} />

/** An invisible text for screen readers. Use it in rows that screen readers read as a whole. */
export const ScreenReaderText = ({ label }: { label: string }) => (
  <View collapsable={false} role="img" aria-label={label} style={styles.unseen} />
)

interface PlainTextProps {
  style: StyleProp<TextStyle>
  children: string
}

/** The position of a press. */
export interface PressEvent {
  nativeEvent: { pageX: number; pageY: number }
}

interface PressAreaProps extends PlainViewProps {
  onPress: (event: PressEvent) => void
}

/**
 * A view that reacts to touches, but isn't a button. For screen readers and keyboards, the screen needs another button.
 */
export const PressArea = (props: PressAreaProps) => <Pressable accessible={false} tabIndex={-1} {...props} />

/** A single line of text. It ignores the text size in the system's settings. */
export const SingleLineText = (props: PlainTextProps) => <Text {...props} allowFontScaling={false} numberOfLines={1} />

/** A text that can have several lines. Its style has to set the font. It can't contain other text components. */
export const MultiLineText = (props: PlainTextProps) => <Text {...props} allowFontScaling={false} />

interface PlainButtonProps extends PlainViewProps {
  label?: string
  isDisabled?: boolean
  onPress: () => void
  pressedStyle?: ViewStyle
  /** In points. On phones, touches up to this distance outside the button also press it. */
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

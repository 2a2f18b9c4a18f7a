import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Text, type TextProps } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { androidOnlyStyle, brandFontFamilySemibold, colors } from '@/resources/theme'

interface BaseButtonProps {
  title?: string
  titleStyle?: StyleProp<TextStyle>
  textProps?: TextProps
  disabled?: boolean
  /** While true, a spinner replaces the content, and presses are ignored. */
  busy?: boolean
  icon?: ImageSourcePropType
  iconRight?: ImageSourcePropType
  iconStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  /** Without this callback, the button is a plain container that can't be pressed. */
  onPress?: () => void
  onLayout?: (event: LayoutChangeEvent) => void
  testID?: string
  accessibilityLabel?: string
}

/** A wide button with a title, icons or both. */
export const BaseButton = ({
  title,
  titleStyle,
  textProps,
  disabled = false,
  busy = false,
  icon,
  iconRight,
  iconStyle,
  style,
  onPress,
  onLayout,
  testID,
  accessibilityLabel,
}: BaseButtonProps) => {
  const containerStyle = [styles.container, disabled && styles.disabled, style]
  const hidden = busy && styles.hidden // hides the title and the icons while the spinner is visible
  const content = (
    <>
      {icon && <Image source={icon} style={[styles.icon, iconStyle, hidden]} />}
      {title ? (
        <Text {...textProps} style={[styles.title, titleStyle, hidden]}>
          {title}
        </Text>
      ) : null}
      {iconRight && <Image source={iconRight} style={[styles.iconRight, iconStyle, hidden]} />}
      {busy && <ActivityIndicator color={colors.onColor} style={StyleSheet.absoluteFill} />}
    </>
  )

  if (!onPress) {
    return (
      <View aria-label={accessibilityLabel} testID={testID} onLayout={onLayout} style={containerStyle}>
        {content}
      </View>
    )
  }
  return (
    <PressableInScrollView
      role="button"
      aria-label={accessibilityLabel ?? title}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      testID={testID}
      disabled={disabled || busy}
      onPress={onPress}
      onLayout={onLayout}
      style={({ pressed }) => [containerStyle, pressed && styles.pressed]}
    >
      {content}
    </PressableInScrollView>
  )
}

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    backgroundColor: colors.action,
    borderRadius: 15,
    flexDirection: 'row',
    height: 50,
    justifyContent: 'center',
    width: '100%',
  },
  disabled: { backgroundColor: colors.disabled },
  pressed: { opacity: 0.7 },
  title: {
    color: colors.onColor,
    flexShrink: 1,
    fontFamily: brandFontFamilySemibold,
    fontSize: 18,
    textAlign: 'center',
    ...androidOnlyStyle({ lineHeight: 21 }),
  },
  hidden: { opacity: 0 },
  icon: { height: 24, marginRight: 8, width: 24 },
  iconRight: { height: 24, marginLeft: 5, width: 24 },
})

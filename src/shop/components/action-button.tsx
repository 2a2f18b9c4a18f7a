import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

interface ActionButtonProps {
  title: string
  onPress?: () => void
  /** Whether the button ignores presses. Its appearance doesn't change. */
  disabled?: boolean
  busy?: boolean
  style?: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  buttonContainerStyle?: StyleProp<ViewStyle>
}

/** The wide button at the bottom of the shop's dialogs. */
export const ActionButton = ({
  onPress,
  disabled,
  style,
  titleStyle,
  buttonContainerStyle,
  ...props
}: ActionButtonProps) => (
  <View style={[styles.container, buttonContainerStyle]}>
    <BaseButton
      {...props}
      onPress={disabled ? undefined : onPress}
      style={[styles.button, style]}
      titleStyle={[styles.title, titleStyle]}
    />
  </View>
)

const styles = StyleSheet.create({
  container: { width: '100%' },
  button: { backgroundColor: colors.brandGround, borderRadius: scaleSize(25), height: scaleSize(50) },
  title: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(17),
    lineHeight: scaleSize(20),
    textTransform: 'uppercase',
  },
})

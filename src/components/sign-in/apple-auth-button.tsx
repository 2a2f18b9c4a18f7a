import { Image, type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette } from '@/resources/theme'
import { NativeAppleButton } from './native-apple-button'

interface AppleAuthButtonProps {
  style?: StyleProp<ViewStyle>
  iconStyle?: StyleProp<ImageStyle>
  overlayStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  onPress?: () => void
}

const label = strings['apple-oauth-button-title']

/**
 * Apple's sign-in button with the look of our other buttons. The visible part lets touches through to Apple's button.
 */
export const AppleAuthButton = ({ style, iconStyle, overlayStyle, textStyle, onPress }: AppleAuthButtonProps) => (
  <View style={[styles.box, style]}>
    <NativeAppleButton onPress={onPress} label={label} />
    <View style={[styles.overlay, overlayStyle]} aria-hidden>
      <Image source={images.appleIcon} style={[styles.icon, iconStyle]} />
      <Text style={[styles.title, textStyle]}>{label}</Text>
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: { height: 45, overflow: 'hidden' },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: palette.black,
    flexDirection: 'row',
    pointerEvents: 'none',
  },
  icon: { height: 24, marginRight: 8, width: 24 },
  title: { color: colors.onColor, fontSize: 16 },
})

import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication'
import { StyleSheet } from 'react-native'

/** Apple's own sign-in button. */
export const NativeAppleButton = ({ onPress }: { onPress?: () => void; label: string }) => (
  <AppleAuthenticationButton
    buttonType={AppleAuthenticationButtonType.CONTINUE}
    buttonStyle={AppleAuthenticationButtonStyle.BLACK}
    style={StyleSheet.absoluteFill}
    onPress={() => onPress?.()}
  />
)

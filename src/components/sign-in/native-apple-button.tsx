import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication'
import { StyleSheet } from 'react-native'

/** Apple wants presses to land on a button of its own. */
export const NativeAppleButton = ({ onPress }: { onPress?: () => void; label: string }) => (
  <AppleAuthenticationButton
    buttonType={AppleAuthenticationButtonType.CONTINUE}
    buttonStyle={AppleAuthenticationButtonStyle.BLACK}
    style={StyleSheet.absoluteFill}
    onPress={() => onPress?.()}
  />
)

import { Alert } from 'react-native'

export interface AlertButton {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

/** Asks or tells something that can't wait. Without buttons there is an "OK". */
export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) =>
  Alert.alert(title, message, buttons)

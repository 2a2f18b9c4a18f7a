import { NavigationBar } from 'expo-navigation-bar'
import { Platform } from 'react-native'

/** Android's bar with the system's buttons, such as the back button. The bar is transparent. */
export const androidNavigationBar = {
  /** Sets whether the buttons are light or dark. */
  setButtons: async (buttons: 'light' | 'dark'): Promise<void> => {
    if (Platform.OS === 'android') NavigationBar.setStyle(buttons)
  },
}

import { NavigationBar } from 'expo-navigation-bar'
import { Platform } from 'react-native'

/** The bar of Android's system buttons. It has no colour of its own: the application draws beneath it. */
export const androidNavigationBar = {
  /** How the buttons are drawn. */
  setButtons: async (buttons: 'light' | 'dark'): Promise<void> => {
    if (Platform.OS === 'android') NavigationBar.setStyle(buttons)
  },
}

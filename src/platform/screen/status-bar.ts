import { setStatusBarStyle } from 'expo-status-bar'

export const statusBar = {
  /** How time and battery are drawn. */
  setContent: (content: 'light' | 'dark'): void => setStatusBarStyle(content),
}

import { setStatusBarStyle } from 'expo-status-bar'

export const statusBar = {
  /** Sets whether the time and the icons in the status bar are light or dark. */
  setContent: (content: 'light' | 'dark'): void => setStatusBarStyle(content),
}

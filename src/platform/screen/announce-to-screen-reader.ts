import { AccessibilityInfo } from 'react-native'

/** Makes the phone's screen reader read a text aloud. On iPhones, it first finishes the text that it is reading. */
export const announceToScreenReader = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })

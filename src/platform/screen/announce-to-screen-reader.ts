import { AccessibilityInfo } from 'react-native'

/** Has the screen reader say what nobody has touched, after what it says already. */
export const announceToScreenReader = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })

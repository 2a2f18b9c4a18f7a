import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { platformName } from '@/platform/device/platform-name'

/** On Android the other way would vibrate also where its owner has switched that off. */
const give = (impact: ImpactFeedbackStyle, android: AndroidHaptics) =>
  void (platformName() === 'android' ? performAndroidHapticsAsync(android) : impactAsync(impact)).catch(() => {})

/** A light tick, if the phone can and its owner wants that. */
export const tick = () => give(ImpactFeedbackStyle.Light, AndroidHaptics.Context_Click)

/** The same, stronger: something has taken its place. */
export const bump = () => give(ImpactFeedbackStyle.Medium, AndroidHaptics.Long_Press)

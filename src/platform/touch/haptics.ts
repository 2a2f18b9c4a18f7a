import { AndroidHaptics, ImpactFeedbackStyle, impactAsync, performAndroidHapticsAsync } from 'expo-haptics'
import { platformName } from '@/platform/device/platform-name'

/** Vibrates. On Android, `impactAsync` can't be used, because it ignores the phone's vibration setting. */
const give = (impact: ImpactFeedbackStyle, android: AndroidHaptics) =>
  void (platformName() === 'android' ? performAndroidHapticsAsync(android) : impactAsync(impact)).catch(() => {})

/** Makes the phone vibrate lightly, if its settings allow it. */
export const tick = () => give(ImpactFeedbackStyle.Light, AndroidHaptics.Context_Click)

/** Makes the phone vibrate more strongly than `tick`, for example when the user turns a carousel. */
export const bump = () => give(ImpactFeedbackStyle.Medium, AndroidHaptics.Long_Press)

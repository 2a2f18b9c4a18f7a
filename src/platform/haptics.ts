import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics'

/** A light tick, if the phone can and its owner wants that. */
export const tick = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => {})

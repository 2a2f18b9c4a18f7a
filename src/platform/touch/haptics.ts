import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics'

/** A light tick, if the phone can and its owner wants that. */
export const tick = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => {})

/** The same, stronger: something has taken its place. */
export const bump = () => void impactAsync(ImpactFeedbackStyle.Medium).catch(() => {})

import { FadeOut } from 'react-native-reanimated'
import { useIsScreenFocused } from './use-is-screen-focused'

/**
 * Returns a fade-out animation. Returns undefined if the screen isn't focused, because the animated element would cover
 * the next screen.
 */
export const useFadeOut = () => (useIsScreenFocused() ? FadeOut : undefined)

import { FadeOut } from 'react-native-reanimated'
import { useIsScreenFocused } from './use-is-screen-focused'

/** How something leaves its screen. What leaves together with the screen would stay behind, over the next one. */
export const useFadeOut = () => (useIsScreenFocused() ? FadeOut : undefined)

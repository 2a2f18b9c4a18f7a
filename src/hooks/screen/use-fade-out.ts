import { FadeOut } from 'react-native-reanimated'
import { useIsInFront } from './use-is-in-front'

/** How something leaves its screen. What leaves together with the screen would stay behind, over the next one. */
export const useFadeOut = () => (useIsInFront() ? FadeOut : undefined)

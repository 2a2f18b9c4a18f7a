import type { PanGestureConfig } from 'react-native-gesture-handler'

/**
 * In browsers, an element with a pan gesture can't be scrolled by touch. This function allows scrolling in one
 * direction: `usePanGesture(withTouchAction('pan-y', { … }))`. Don't use the `touchAction` of `GestureDetector`,
 * because the next render removes it.
 */
export const withTouchAction = (touchAction: 'pan-x' | 'pan-y', gesture: PanGestureConfig) => ({
  touchAction,
  ...gesture,
})

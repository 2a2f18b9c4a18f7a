import type { PanGestureConfig } from 'react-native-gesture-handler'

/**
 * In browsers a gesture keeps fingers from scrolling what it lies on. This leaves them one direction:
 * `usePanGesture(withTouchAction('pan-y', { … }))`. The detector's own `touchAction` is lost once its component draws again.
 */
export const withTouchAction = (touchAction: 'pan-x' | 'pan-y', gesture: PanGestureConfig) => ({
  touchAction,
  ...gesture,
})

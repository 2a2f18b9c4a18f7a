import type { GestureResponderEvent, ViewProps } from 'react-native'

const SLACK = 10

interface Place {
  pageX: number
  pageY: number
}

/** Whether a touch was a tap. During a tap, the finger hardly moves. */
export const isTap = (start: Place, end: Place) => Math.hypot(end.pageX - start.pageX, end.pageY - start.pageY) < SLACK

/**
 * Returns properties that call `act` when the user taps a view or its content. Buttons in the view also work. In
 * browsers, these buttons don't call `act`.
 */
export const getTapProps = (act: () => void): ViewProps => {
  let start = { pageX: 0, pageY: 0 }
  return {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start = nativeEvent
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => {
      if (isTap(start, nativeEvent)) act()
    },
  }
}

import type { GestureResponderEvent, ViewProps } from 'react-native'

const SLACK = 10

interface Place {
  pageX: number
  pageY: number
}

/** Whether a finger that came and went there hasn't moved much. */
export const isTap = (start: Place, end: Place) => Math.hypot(end.pageX - start.pageX, end.pageY - start.pageY) < SLACK

/** Hears of taps on a view and on all that is in it, and keeps none from what was tapped. */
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

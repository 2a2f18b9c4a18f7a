import type { GestureResponderEvent, ViewProps } from 'react-native'

const SLACK = 10

/** Hears of taps on a view and on all that is in it, and keeps none from what was tapped. */
export const onTap = (act: () => void): ViewProps => {
  let start = { pageX: 0, pageY: 0 }
  return {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start = nativeEvent
    },
    onTouchEnd: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
      if (Math.hypot(pageX - start.pageX, pageY - start.pageY) < SLACK) act()
    },
  }
}

import { type ComponentProps, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { getPreviousTouch, ignoreTouch, READING_TIME_BEFORE_PRESS } from './touches'

/**
 * Around the buttons for what can't be undone: paying, deleting, leaving. When they come beneath a finger, it can't press
 * them before they could be read. Everywhere else they can be pressed at once.
 */
export const EarlyPressGuard = (props: ComponentProps<typeof View>) => {
  const since = useRef(0)
  useEffect(() => {
    since.current = Date.now()
  }, [])
  const isTooEarly = () => {
    const before = getPreviousTouch()
    return before !== undefined && before.at < since.current && !hasTimePassed(since.current, READING_TIME_BEFORE_PRESS)
  }

  return <View {...props} onStartShouldSetResponderCapture={() => isTooEarly() && ignoreTouch()} />
}

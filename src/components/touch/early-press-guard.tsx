import { type ComponentProps, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { getPreviousTouch, ignoreTouch, READING_TIME_BEFORE_PRESS } from './touches'

/**
 * Wrap this around buttons for important actions, such as paying or deleting. If a button appears beneath the finger,
 * presses are ignored for a second.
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

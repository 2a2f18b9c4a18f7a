import { type ComponentProps, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { isPast } from '@/core/utilities/is-past'
import { READING, takeTouch, touchBefore } from './finger'

/**
 * Around the buttons for what can't be undone: paying, deleting, leaving. When they come beneath a finger, it can't press
 * them before they could be read. Everywhere else they can be pressed at once.
 */
export const ReadFirst = (props: ComponentProps<typeof View>) => {
  const since = useRef(0)
  useEffect(() => {
    since.current = Date.now()
  }, [])
  const isTooEarly = () => {
    const before = touchBefore()
    return before !== undefined && before.at < since.current && !isPast(since.current, READING)
  }

  return <View {...props} onStartShouldSetResponderCapture={() => isTooEarly() && takeTouch()} />
}

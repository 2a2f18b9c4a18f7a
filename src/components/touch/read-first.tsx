import { type ComponentProps, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { takeTouch, touchBefore } from './finger'

/** Until somebody can have read what stands there, in ms. */
const READING = 1000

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
    return before !== undefined && before.at < since.current && Date.now() - since.current < READING
  }

  return <View {...props} onStartShouldSetResponderCapture={() => isTooEarly() && takeTouch()} />
}

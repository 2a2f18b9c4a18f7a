import { useState } from 'react'
import { type SharedValue, useAnimatedReaction, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

const REST = 150 // in ms, the time without movement after which scrolling has ended

/** Whether the user is scrolling a list. Pause other animations meanwhile, so that scrolling stays smooth. */
export const useIsScrolling = (offset: SharedValue<number>) => {
  const [isMoving, setIsMoving] = useState(false)
  const rest = useSharedValue(1)

  useAnimatedReaction(
    () => offset.value,
    (place, before) => {
      if (before === null || place === before) return
      if (rest.value === 1) scheduleOnRN(setIsMoving, true)
      rest.value = 0
      rest.value = withDelay(
        REST,
        withTiming(1, { duration: 0 }, (isOver) => {
          if (isOver) scheduleOnRN(setIsMoving, false)
        }),
      )
    },
  )
  return isMoving
}

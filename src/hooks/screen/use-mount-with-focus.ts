import { useFocusEffect } from '@react-navigation/native'
import { type DependencyList, useCallback, useRef } from 'react'

/**
 * Calls `onFirstFocus` when the screen is focused for the first time, and `onLaterFocus` each later time. Also calls
 * `onLaterFocus` when a dependency changes.
 */
export const useMountWithFocus = (onFirstFocus: () => void, onLaterFocus: () => void, dependencies: DependencyList) => {
  const hadFocus = useRef(false)

  useFocusEffect(
    useCallback(() => {
      const step = hadFocus.current ? onLaterFocus : onFirstFocus
      hadFocus.current = true
      step()
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists the dependencies
    }, dependencies),
  )
}

import { useFocusEffect } from '@react-navigation/native'
import { type DependencyList, useCallback, useRef } from 'react'

/** Tells the first time a screen gains focus from the times it is come back to. */
export const useMountWithFocus = (onFirstFocus: () => void, onLaterFocus: () => void, dependencies: DependencyList) => {
  const hadFocus = useRef(false)

  useFocusEffect(
    useCallback(() => {
      const step = hadFocus.current ? onLaterFocus : onFirstFocus
      hadFocus.current = true
      step()
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists them
    }, dependencies),
  )
}

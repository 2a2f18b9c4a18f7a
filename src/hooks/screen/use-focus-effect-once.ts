import { useFocusEffect } from '@react-navigation/native'
import { type DependencyList, useCallback, useRef } from 'react'

/** Like `useEffectOnce`, but the effect only runs while the screen is focused. */
export const useFocusEffectOnce = (
  effect: (stopEffect: () => void) => (() => void) | void,
  dependencies: DependencyList,
) => {
  const isStopped = useRef(false)

  useFocusEffect(
    useCallback(() => {
      if (isStopped.current) return
      return effect(() => {
        isStopped.current = true
      })
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists the dependencies
    }, dependencies),
  )
}

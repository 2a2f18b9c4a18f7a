import { type DependencyList, useEffect, useRef } from 'react'

/** An effect that runs after every change of a dependency until it calls `stopEffect`: never again on this screen. */
export const useEffectOnce = (effect: (stopEffect: () => void) => void, dependencies: DependencyList) => {
  const isStopped = useRef(false)

  useEffect(() => {
    if (isStopped.current) return
    effect(() => {
      isStopped.current = true
    })
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists them
  }, dependencies)
}

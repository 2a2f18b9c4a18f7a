import { type DependencyList, useEffect, useRef } from 'react'

/** Runs an effect at first and after each change of a dependency, until the effect calls `stopEffect`. */
export const useEffectOnce = (effect: (stopEffect: () => void) => void, dependencies: DependencyList) => {
  const isStopped = useRef(false)

  useEffect(() => {
    if (isStopped.current) return
    effect(() => {
      isStopped.current = true
    })
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller lists the dependencies
  }, dependencies)
}

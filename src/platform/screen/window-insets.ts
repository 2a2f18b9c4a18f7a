import { useEffect, useState } from 'react'
import { type TurboModule, TurboModuleRegistry } from 'react-native'
import { platformName } from '@/platform/device/platform-name'

interface SafeAreaModule extends TurboModule {
  getConstants: () => { initialWindowMetrics?: object | null }
}

/** In ms. The time between two checks whether the window's insets are known. */
const INTERVAL = 16
/**
 * After this number of checks, the first screen is rendered even if the insets are unknown. This takes about a second.
 */
const MAX_CHECKS = 60

/** Whether the window's insets are known. Insets are the areas at the edges that the system's bars cover. */
export const areWindowInsetsKnown = () =>
  platformName() !== 'android' ||
  !!TurboModuleRegistry.get<SafeAreaModule>('RNCSafeAreaContext')?.getConstants().initialWindowMetrics

/**
 * Returns true when the first screen can be rendered, usually at once. If a push has launched the application on
 * Android, the window's insets may still be unknown.
 */
export const useAreWindowInsetsKnown = () => {
  const [isReady, setIsReady] = useState(areWindowInsetsKnown)

  useEffect(() => {
    if (isReady) return
    let checks = 0
    const waiting = setInterval(() => setIsReady(areWindowInsetsKnown() || ++checks > MAX_CHECKS), INTERVAL)
    return () => clearInterval(waiting)
  }, [isReady])

  return isReady
}

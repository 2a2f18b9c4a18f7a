import { useEffect, useState } from 'react'
import { type TurboModule, TurboModuleRegistry } from 'react-native'
import { platformName } from '@/platform/device/platform-name'

interface SafeAreaModule extends TurboModule {
  getConstants: () => { initialWindowMetrics?: object | null }
}

/** In ms. */
const INTERVAL = 16
/** About a second. Counted, because Android pauses timers in the background. */
const MAX_CHECKS = 60

/** Whether the system has laid out the window, so that its insets are known. Android does this after the activity resumes. */
export const areWindowInsetsKnown = () =>
  platformName() !== 'android' ||
  !!TurboModuleRegistry.get<SafeAreaModule>('RNCSafeAreaContext')?.getConstants().initialWindowMetrics

/**
 * Whether the first screen can be rendered. Usually true at once. If a push has already started the JavaScript, Android
 * requests the first screen before it lays out the window.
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

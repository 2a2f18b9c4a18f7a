import { useEffect, useState } from 'react'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { platformName } from '@/platform/device/platform-name'
import { deviceWidth } from '@/resources/theme'

const duration = platformName() === 'ios' ? 300 : 0
const gone = { display: 'none' } as const

/**
 * Changes between the two tabs of a profile, with an animation except on Android. Both tabs stay mounted, so that the
 * photos are visible at once. One tab is always visible, because phones would otherwise scroll to the top.
 */
export const useProfileTabAnimation = (isGeneral: boolean) => {
  const progress = useSharedValue(0)
  const [wasGeneral, setWasGeneral] = useState(isGeneral)
  useEffect(() => {
    progress.set(withTiming(isGeneral ? 0 : 1, { duration }))
    const end = setTimeout(setWasGeneral, duration, isGeneral)
    return () => clearTimeout(end)
  }, [isGeneral, progress])

  const general = useAnimatedStyle(() => ({ transform: [{ translateX: -progress.value * deviceWidth }] }))
  const totem = useAnimatedStyle(() => ({ transform: [{ translateX: (1 - progress.value) * deviceWidth }] }))
  const avatar = useAnimatedStyle(() => ({ opacity: 1 - progress.value }))
  return {
    general: [general, !isGeneral && !wasGeneral && gone],
    totem: [totem, isGeneral && wasGeneral && gone],
    avatar,
  }
}

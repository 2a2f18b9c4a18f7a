import { useEffect } from 'react'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { platformName } from '@/platform/device/platform-name'
import { deviceWidth } from '@/resources/theme'

const duration = platformName() === 'ios' ? 300 : 0

/** Slides between the two pages of a profile. Both stay, so that the photos are there at once on the way back. */
export const useTabMotion = (isGeneral: boolean) => {
  const progress = useSharedValue(0)
  useEffect(() => progress.set(withTiming(isGeneral ? 0 : 1, { duration })), [isGeneral, progress])

  const general = useAnimatedStyle(() => ({
    display: progress.value === 1 ? 'none' : 'flex',
    transform: [{ translateX: -progress.value * deviceWidth }],
  }))
  const totem = useAnimatedStyle(() => ({
    display: progress.value === 0 ? 'none' : 'flex',
    transform: [{ translateX: (1 - progress.value) * deviceWidth }],
  }))
  const avatar = useAnimatedStyle(() => ({ opacity: 1 - progress.value }))
  return { general, totem, avatar }
}

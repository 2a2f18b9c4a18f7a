import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { RetryingImage } from '@/components/photo/retrying-image'
import {
  totemCustomizationLimitValue,
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
} from '@/components/totem-customization/scene-layout'
import { deviceWidth, scaleSize, smallTreatSize } from '@/resources/theme'
import { TREAT_FLIGHT_TIME, totemSceneTop } from '../layout'
import type { TreatBeingFed } from './use-totem-feeding'

interface FlyingTreatProps {
  offer: TreatBeingFed
  /** In points. The position of the layer with the flying treats, from the window's upper left corner. */
  corner: { x: number; y: number }
  endOffer: (key: number) => void
  totemCustomizationScrollYOffset: SharedValue<number>
}

/** In points. The distance from the top of the scene to the totem's mouth. */
const MOUTH = 0.5 * UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN

export const FlyingTreat = ({ offer, corner, endOffer, totemCustomizationScrollYOffset }: FlyingTreatProps) => {
  const { key, image, from, outcome } = offer
  const way = useSharedValue(0)
  const size = useSharedValue(1)

  useEffect(() => {
    const end = () => {
      'worklet'
      scheduleOnRN(endOffer, key)
    }
    if (!outcome) way.value = withTiming(1, { duration: TREAT_FLIGHT_TIME, easing: Easing.out(Easing.quad) })
    else if (outcome === 'eaten') size.value = withTiming(0, { duration: 180 }, end)
    else way.value = withTiming(0, { duration: TREAT_FLIGHT_TIME, easing: Easing.in(Easing.quad) }, end)
  }, [outcome, key, endOffer, way, size])

  const flight = useAnimatedStyle(() => {
    const shrunk = interpolate(
      totemCustomizationScrollYOffset.value,
      [0, totemCustomizationLimitValue],
      [1, 0.5],
      'clamp',
    )
    const start = { x: from.x - corner.x, y: from.y - corner.y }
    const goal = { x: (deviceWidth - from.size) / 2, y: totemSceneTop + shrunk * MOUTH - from.size / 2 }
    return {
      transform: [
        { translateX: interpolate(way.value, [0, 1], [start.x, goal.x]) },
        {
          translateY: interpolate(way.value, [0, 1], [start.y, goal.y]) - scaleSize(50) * Math.sin(Math.PI * way.value),
        },
        { scale: size.value * interpolate(way.value, [0, 1], [1, 0.8 * shrunk]) },
      ],
    }
  })

  return (
    <Animated.View style={[styles.treat, { height: from.size, width: from.size }, flight]}>
      <Animated.View style={[styles.fill, waiting]}>
        <RetryingImage source={image + smallTreatSize} contentFit="contain" style={styles.fill} />
      </Animated.View>
    </Animated.View>
  )
}

const waiting = {
  animationName: { from: { transform: [{ rotate: '-8deg' }] }, to: { transform: [{ rotate: '8deg' }] } },
  animationDuration: 400,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const

const styles = StyleSheet.create({ treat: { left: 0, position: 'absolute', top: 0 }, fill: { flex: 1 } })

import { useState } from 'react'
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated'
import { Portal } from 'react-native-teleport'
import { scheduleOnRN } from 'react-native-worklets'
import { Overlay } from '@/components/layers/overlay'
import { Text } from '@/components/text/text'
import {
  totemCustomizationLimitValue,
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
} from '@/components/totem-customization/scene-layout'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, deviceHeight, scaleSize } from '@/resources/theme'
import { TOTEM_SCREEN_HEADER_HEIGHT } from '@/totem/components/header-height'
import { totemNeedBarHeight, totemNeedBarSpacing, totemNeedBarsPaddingTop } from '../layout'
import type { TotemHintType } from './use-totem-hints'

const texts = [
  ['totem-hint-food1', 'totem-hint-food2', 'totem-hint-food3', 'totem-hint-food4', 'totem-hint-food5'],
  ['totem-hint-fun1', 'totem-hint-fun2', 'totem-hint-fun3', 'totem-hint-fun4', 'totem-hint-fun5'],
  ['totem-hint-convo1', 'totem-hint-convo2', 'totem-hint-convo3', 'totem-hint-convo4', 'totem-hint-convo5'],
] as const

const HINT_ARROW_HEIGHT = scaleSize(12)
/** In points. The distance from the top of the screen to the tip of the first hint's arrow. */
const initialYOffset =
  TOTEM_SCREEN_HEADER_HEIGHT + UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN + totemNeedBarsPaddingTop - scaleSize(2)

interface TotemHintProps {
  hintType: TotemHintType
  name: string
  hintIconSource: ImageSourcePropType
  /** The progress of the hint's animation, from 0 (hidden) to 1 (visible). */
  animationProgress: SharedValue<number>
  isVisible: boolean
  onNextHintOpen: () => void
  scrollYOffset: SharedValue<number>
}

/** A speech bubble that explains one of the bars for the totem's needs, such as food. A touch closes the bubble. */
export const TotemHint = ({ isVisible, name, ...bubble }: TotemHintProps) => {
  const { animationProgress, onNextHintOpen } = bubble
  const [isDrawn, setIsDrawn] = useState(false)
  useAnimatedReaction(
    () => animationProgress.value > 0,
    (isOpen, wasOpen) => {
      if (isOpen !== wasOpen) scheduleOnRN(setIsDrawn, isOpen)
    },
  )

  if (isVisible)
    return (
      <Overlay label={name} onClose={onNextHintOpen}>
        <Bubble {...bubble} />
      </Overlay>
    )
  return (
    isDrawn && (
      <Portal hostName="menus" style={styles.leaving}>
        <Bubble {...bubble} />
      </Portal>
    )
  )
}

const Bubble = ({ hintType, hintIconSource, onNextHintOpen, ...place }: Omit<TotemHintProps, 'isVisible' | 'name'>) => {
  const { animationProgress, scrollYOffset } = place
  const [title, deeds, then, category, end] = texts[hintType]

  const motion = useAnimatedStyle(() => ({
    opacity: animationProgress.value,
    transform: [
      { translateY: -Math.min(Math.max(0, scrollYOffset.value), totemCustomizationLimitValue) },
      { scale: animationProgress.value },
    ],
  }))

  return (
    <Animated.View
      style={[
        styles.place,
        { bottom: deviceHeight - initialYOffset - hintType * (totemNeedBarHeight + totemNeedBarSpacing) },
        motion,
      ]}
    >
      <Pressable onPress={onNextHintOpen} style={styles.bubble}>
        <Image source={hintIconSource} resizeMode="contain" style={styles.icon} />
        <Text style={styles.text}>
          {strings[title]}
          <Text style={styles.bold}>{strings[deeds]}</Text>
          {strings[then]}
          <Text style={styles.bold}>{strings[category]}</Text>
          {strings[end]}
        </Text>
      </Pressable>
      <View style={styles.arrow} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  /** The speech bubble ignores touches while it disappears. */
  leaving: { inset: 0, pointerEvents: 'none', position: 'absolute' },
  place: {
    left: scaleSize(14),
    pointerEvents: 'box-none',
    position: 'absolute',
    right: scaleSize(14),
    transformOrigin: `${scaleSize(28)}px 100%`,
  },
  bubble: {
    alignItems: 'center',
    backgroundColor: colors.brandGround,
    borderRadius: 20,
    boxShadow: [{ blurRadius: 24, color: colors.shadow, offsetX: 0, offsetY: 4 }],
    padding: scaleSize(16),
  },
  icon: { height: scaleSize(24), marginBottom: scaleSize(6), width: scaleSize(40) },
  text: { color: colors.onColor, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  bold: { fontFamily: brandFontFamilyBold },
  arrow: {
    borderColor: colors.transparent,
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderTopColor: colors.brandGround,
    borderTopWidth: HINT_ARROW_HEIGHT,
    height: 0,
    left: scaleSize(18),
    pointerEvents: 'none',
    width: 0,
  },
})

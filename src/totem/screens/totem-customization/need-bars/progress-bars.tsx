import { memo } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import {
  totemCustomizationLimitValue,
  totemCustomizationOutfitsAnimationConfig,
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
} from '@/components/totem-customization/scene-layout'
import { TreatCategory } from '@/core/enums'
import { useBarsStateProgress, useTotemProgressBarsConfigs, useTotemProgressState } from '@/hooks'
import { images } from '@/resources/images'
import { deviceWidth, scaleSize } from '@/resources/theme'
import { TotemHintType } from '../hints/use-totem-hints'
import { totemNeedBarsPaddingTop } from '../layout'
import { ProgressBarItem } from './progress-bar-item'

interface ProgressBarsProps {
  openHint?: TotemHintType
  onOpenHint: (hint: TotemHintType) => void
  onNextHintOpen: () => void
  totemCustomizationScrollYOffset: SharedValue<number>
  /** False on the tab where the user combines outfit items. The bars are hidden there. */
  progressBarsEnable: boolean
}

/** The three bars that show how well the totem's needs are met. */
export const ProgressBars = memo(({ progressBarsEnable, openHint, ...props }: ProgressBarsProps) => {
  const { totemCustomizationScrollYOffset: scrollY, ...handlers } = props
  const { appetiteProgress, leisureProgress, communicationProgress } = useBarsStateProgress()
  const { appetite } = useTotemProgressState()
  const configs = useTotemProgressBarsConfigs()
  const isKnown = appetite !== undefined && configs.appetite !== undefined

  const risen = useAnimatedStyle(() => ({
    transform: [
      {
        translateY:
          UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN -
          interpolate(scrollY.value, [0, totemCustomizationLimitValue], [0, totemCustomizationLimitValue], 'clamp'),
      },
    ],
  }))
  const shown = useAnimatedStyle(() => ({
    opacity: withTiming(progressBarsEnable ? 1 : 0, totemCustomizationOutfitsAnimationConfig),
    transform: [
      { translateX: withTiming(progressBarsEnable ? 0 : -deviceWidth, totemCustomizationOutfitsAnimationConfig) },
    ],
  }))

  const rows = [
    { hint: TotemHintType.Food, name: TreatCategory.Food, icon: images.burgerOutline, progress: appetiteProgress },
    { hint: TotemHintType.Fun, name: TreatCategory.Fun, icon: images.gamepadOutline, progress: leisureProgress },
    {
      hint: TotemHintType.Convo,
      name: TreatCategory.Convo,
      icon: images.cloudOutline,
      progress: communicationProgress,
    },
  ]

  return (
    <Animated.View aria-hidden={!progressBarsEnable} style={[styles.block, risen]}>
      <Animated.View style={shown}>
        {rows.map(({ hint, progress, ...row }) => (
          <ProgressBarItem
            key={`${hint} ${isKnown}`} // resets the bar when its value becomes known, because this isn't an increase
            {...row}
            {...handlers}
            progress={isKnown ? progress : undefined}
            hintType={hint}
            isVisible={progressBarsEnable && hint === openHint}
            scrollYOffset={scrollY}
          />
        ))}
      </Animated.View>
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  block: {
    paddingLeft: scaleSize(29),
    paddingRight: scaleSize(35),
    paddingTop: totemNeedBarsPaddingTop,
    pointerEvents: 'box-none',
    zIndex: 1,
  },
})

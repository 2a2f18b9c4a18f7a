import { memo, useEffect, useState } from 'react'
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import type { TreatCategory } from '@/core/enums'
import { hitSlop, palette, scaleSize } from '@/resources/theme'
import { TotemHint } from '../hints/totem-hint'
import { TotemHintType } from '../hints/use-totem-hints'
import { TREAT_FLIGHT_TIME, totemNeedBarHeight, totemNeedBarSpacing } from '../layout'
import { ProgressBar } from './progress-bar'
import { TotemNeedIncrease } from './totem-need-increase'

interface ProgressBarItemProps {
  hintType: TotemHintType
  name: TreatCategory
  icon: ImageSourcePropType
  /** How far the bar is filled. 1 is a full bar. Undefined while the totem's needs are unknown. */
  progress?: number
  /** Whether the hint that explains this bar is visible. */
  isVisible: boolean
  onOpenHint: (hint: TotemHintType) => void
  onNextHintOpen: () => void
  scrollYOffset: SharedValue<number>
}

/** The newest change of a need bar, in percent, and the number of changes so far. */
const useGain = (progress = 0) => {
  const [last, setLast] = useState({ progress, gain: 0, count: 0 })
  if (progress !== last.progress)
    setLast({ progress, gain: Math.round((progress - last.progress) * 100), count: last.count + 1 })
  return last
}

export const ProgressBarItem = memo(({ hintType, name, icon, progress, isVisible, ...props }: ProgressBarItemProps) => {
  const { onOpenHint, onNextHintOpen, scrollYOffset } = props
  const { gain, count } = useGain(progress)
  const animationProgress = useSharedValue(0)
  const growth = useSharedValue(1)

  useEffect(() => {
    animationProgress.value = withSpring(isVisible ? 1 : 0, { overshootClamping: true })
  }, [isVisible, animationProgress])
  useEffect(() => {
    if (count > 0 && gain > 0)
      growth.value = withDelay(TREAT_FLIGHT_TIME, withSequence(withTiming(1.3, { duration: 150 }), withSpring(1)))
  }, [count, gain, growth])

  const bounce = useAnimatedStyle(() => ({ transform: [{ scale: growth.value }] }))
  const lit = useAnimatedStyle(() => ({ opacity: animationProgress.value }))
  const iconSize = hintType === TotemHintType.Convo ? styles.tallIcon : styles.icon

  return (
    <View style={styles.row}>
      <Pressable role="button" aria-label={name} hitSlop={hitSlop} onPress={() => onOpenHint(hintType)}>
        <Animated.View style={[iconSize, bounce]}>
          <Image source={icon} resizeMode="contain" style={[styles.sign, styles.calm]} />
          <Animated.View style={[StyleSheet.absoluteFill, lit]}>
            <Image source={icon} resizeMode="contain" style={[styles.sign, styles.explained]} />
          </Animated.View>
        </Animated.View>
      </Pressable>
      <View
        accessible
        role="progressbar"
        aria-label={name}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress === undefined ? undefined : Math.min(100, Math.round(progress * 100))}
      >
        <ProgressBar progress={progress} />
        {gain > 0 && <TotemNeedIncrease key={count} percent={gain} />}
      </View>
      <TotemHint
        hintType={hintType}
        name={name}
        hintIconSource={icon}
        animationProgress={animationProgress}
        isVisible={isVisible}
        onNextHintOpen={onNextHintOpen}
        scrollYOffset={scrollYOffset}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: totemNeedBarHeight, marginBottom: totemNeedBarSpacing },
  icon: { height: scaleSize(17), marginRight: scaleSize(15), width: scaleSize(29) },
  sign: { height: '100%', width: '100%' },
  calm: { tintColor: palette.wistful },
  explained: { tintColor: palette.electricViolet },
  tallIcon: { height: scaleSize(24), marginLeft: scaleSize(4), marginRight: scaleSize(17), width: scaleSize(23) },
})

import { StyleSheet } from 'react-native'
import Animated, {
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'
import { avatarSize, topContainerPadding } from './profile-layout'

/** Fades also where motion is reduced: nothing else tells of the link. */
const reduceMotion = ReduceMotion.Never
export const copiedLinkAnimationConfig = { duration: 500, reduceMotion }
const copiedLinkAnimationDelay = 500

/** Comes when the link was copied, and goes by itself. */
export const CopiedLinkNote = ({ copiedLinkProgress }: { copiedLinkProgress: SharedValue<number> }) => {
  const fading = useAnimatedStyle(() => {
    const opacity = copiedLinkProgress.value
    const rest = withTiming(opacity, copiedLinkAnimationConfig, () => {
      copiedLinkProgress.value = 0
    })
    const pause = withDelay(copiedLinkAnimationDelay, rest, reduceMotion)
    return { opacity: withSequence(reduceMotion, withTiming(opacity, copiedLinkAnimationConfig), pause) }
  })

  return (
    <Animated.View style={[styles.place, fading]}>
      <Text style={styles.text}>{strings['link-copied']}</Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {
    alignSelf: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    top: topContainerPadding + avatarSize / 2 - 12,
  },
  text: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 10, lineHeight: 12 },
})

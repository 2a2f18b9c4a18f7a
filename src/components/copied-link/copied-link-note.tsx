import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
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

/** Keeps the animation for users who prefer reduced motion. Without it, the note would disappear at once. */
const reduceMotion = ReduceMotion.Never
export const copiedLinkAnimationConfig = { duration: 500, reduceMotion }
const copiedLinkAnimationDelay = 500

interface CopiedLinkNoteProps {
  /** Set this to 1 when the user has copied the link to a profile. */
  copiedLinkProgress: SharedValue<number>
  style: StyleProp<ViewStyle>
}

/** A note that the link to a profile was copied. It fades in and out by itself. */
export const CopiedLinkNote = ({ copiedLinkProgress, style }: CopiedLinkNoteProps) => {
  const fading = useAnimatedStyle(() => {
    const opacity = copiedLinkProgress.value
    const rest = withTiming(opacity, copiedLinkAnimationConfig, () => {
      copiedLinkProgress.value = 0
    })
    const pause = withDelay(copiedLinkAnimationDelay, rest, reduceMotion)
    return { opacity: withSequence(reduceMotion, withTiming(opacity, copiedLinkAnimationConfig), pause) }
  })

  return (
    <Animated.View aria-hidden style={[styles.place, style, fading]}>
      <Text style={styles.text}>{strings['link-copied']}</Text>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', pointerEvents: 'none', position: 'absolute' },
  text: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 10, lineHeight: 12 },
})

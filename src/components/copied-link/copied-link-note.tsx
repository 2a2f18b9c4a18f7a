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

/** Fades also where motion is reduced: nothing else tells of the link. */
const reduceMotion = ReduceMotion.Never
export const copiedLinkAnimationConfig = { duration: 500, reduceMotion }
const copiedLinkAnimationDelay = 500

interface CopiedLinkNoteProps {
  /** Set to 1 once the link was copied. */
  copiedLinkProgress: SharedValue<number>
  style: StyleProp<ViewStyle>
}

/** Comes when the link was copied, and goes by itself. */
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

import { StyleSheet } from 'react-native'
import Animated, {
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

export const copiedLinkAnimationConfig = { duration: 500 }
const copiedLinkAnimationDelay = 500

/** Comes when the link was copied, and goes by itself. */
export const CopiedLinkNote = ({ copiedLinkProgress }: { copiedLinkProgress: SharedValue<number> }) => {
  const fading = useAnimatedStyle(() => {
    const opacity = copiedLinkProgress.value
    const rest = withTiming(opacity, copiedLinkAnimationConfig, () => {
      copiedLinkProgress.value = 0
    })
    return {
      opacity: withSequence(withTiming(opacity, copiedLinkAnimationConfig), withDelay(copiedLinkAnimationDelay, rest)),
    }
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

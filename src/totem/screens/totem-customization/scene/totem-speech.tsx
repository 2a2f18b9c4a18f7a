import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { SpokenText } from '@/components/text/spoken-text'
import { brandFontFamilySemibold, colors, scaleSize } from '@/resources/theme'
import { totemSceneTop } from '../layout'

/** The totem's speech bubble, visible for 5 seconds. Use a new `key` for each text, to start the animation again. */
export const TotemSpeech = ({ text }: { text: string }) => (
  <Animated.View style={[styles.bubble, passing]}>
    <SpokenText style={styles.text}>{text}</SpokenText>
  </Animated.View>
)

const passing = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.5 }] },
    '5%': { opacity: 1, transform: [{ scale: 1.05 }] },
    '8%': { opacity: 1, transform: [{ scale: 1 }] },
    '94%': { opacity: 1, transform: [{ scale: 1 }] },
    to: { opacity: 0, transform: [{ scale: 0.9 }] },
  },
  animationDuration: 5000,
  animationFillMode: 'both',
} as const

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'center',
    backgroundColor: colors.background,
    borderRadius: 20,
    boxShadow: [{ blurRadius: 24, color: colors.shadow, offsetX: 0, offsetY: 4 }],
    maxWidth: '80%',
    paddingHorizontal: scaleSize(18),
    paddingVertical: scaleSize(12),
    pointerEvents: 'none',
    position: 'absolute',
    top: totemSceneTop,
    zIndex: 2,
  },
  text: { fontFamily: brandFontFamilySemibold, fontSize: 16, lineHeight: 21, textAlign: 'center' },
})

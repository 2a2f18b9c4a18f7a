import { Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { AnimatedVisibility } from './animated-visibility'
import { errorSize, FAILED_MESSAGE_SHIFT } from './sizes'

interface MessageErrorProps {
  hasFailed: boolean
  isIcebreaker: boolean
  /** Whether the mark belongs to the message's copy in the menu, which can't be pressed. */
  isCopy: boolean
  onErrorPress?: () => void
}

/** The mark of a message that couldn't be sent. A press on it opens the message menu. */
export const MessageError = ({ hasFailed, isIcebreaker, isCopy, onErrorPress }: MessageErrorProps) => (
  <AnimatedVisibility isShown={hasFailed} from={30} style={[styles.place, isIcebreaker && styles.farOut]}>
    <Pressable
      role="button"
      aria-label={strings.resend}
      disabled={isCopy}
      hitSlop={errorHitSlop}
      onPress={onErrorPress}
      style={[styles.circle, isCopy && styles.onDark]}
    >
      <Text style={[styles.sign, isCopy && styles.signOnDark]}>!</Text>
    </Pressable>
  </AnimatedVisibility>
)

const errorHitSlop = { top: 10, bottom: 10, left: 16, right: 16 }

const styles = StyleSheet.create({
  place: { bottom: 0, position: 'absolute', right: FAILED_MESSAGE_SHIFT },
  farOut: { right: -scaleSize(35) },
  circle: {
    alignItems: 'center',
    borderColor: palette.newRed,
    borderRadius: errorSize / 2,
    borderWidth: 1,
    height: errorSize,
    justifyContent: 'center',
    width: errorSize,
  },
  onDark: { borderColor: palette.white },
  sign: {
    color: palette.newRed,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSizeByHeight(16),
    lineHeight: scaleSizeByHeight(18),
  },
  signOnDark: { color: palette.white },
})

import { StyleSheet } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { TimeLeftPattern, transformTimeLeftToFormat } from '@/core/utilities/duration'
import { useTimeLeft } from '@/hooks'
import { PERFECT_MATCH_EXPIRATION_TIME } from '@/models/matches/perfect-match'
import { formatString, strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { usePerfectMatch } from './use-perfect-match'

interface ButtonWithTimerProps extends ReturnType<typeof usePerfectMatch> {
  onChatOpen: () => void
}

/** Opens the chat. The button is disabled if the time for the first message has ended without a message. */
export const ButtonWithTimer = ({ match, isLoading, hasChat, onChatOpen }: ButtonWithTimerProps) => {
  const isOpen = isLoading || hasChat
  const timeLeft = useTimeLeft((match?.timestamp ?? 0) + PERFECT_MATCH_EXPIRATION_TIME)
  const time = transformTimeLeftToFormat(timeLeft, TimeLeftPattern.short, timeLeft === 0)

  return (
    <BaseButton
      title={isOpen ? strings['start-chat'] : formatString(strings['tap-to-start-chat'], time)}
      titleStyle={styles.title}
      disabled={timeLeft === 0 && !isOpen}
      onPress={onChatOpen}
      style={styles.button}
    />
  )
}

const styles = StyleSheet.create({
  button: { backgroundColor: colors.background, height: scaleSizeByHeight(53), paddingHorizontal: scaleSize(8) },
  title: { color: palette.electricViolet, fontFamily: brandFontFamilyBold, fontSize: scaleSize(14) },
})

import { StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { androidOnlyStyle, colors, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { MessageError } from './message-error'
import { MessageReaction } from './message-reaction'
import { UnsentMark } from './unsent-mark'

interface MarksProps {
  message: ShownMessage
  /** Whether the marks belong to the message's copy in the menu, which can't be pressed. */
  isCopy?: boolean
  onErrorPress?: () => void
  onReactionPress?: () => void
}

/** The marks around a message, such as the label "edited", an error mark, or a reaction. */
export const MessageMarks = ({ message, isCopy = false, onErrorPress, onReactionPress }: MarksProps) => {
  const isIcebreaker = message.body.kind === 'icebreaker'

  return (
    <>
      {message.isEdited && !isIcebreaker && (
        <Text numberOfLines={1} style={styles.edited}>
          {strings.edited}
        </Text>
      )}
      {message.delivery === 'sending' && <UnsentMark key={message.key} since={message.timestamp} isCopy={isCopy} />}
      <MessageError
        hasFailed={message.delivery === 'failed'}
        isIcebreaker={isIcebreaker}
        isCopy={isCopy}
        onErrorPress={onErrorPress}
      />
      {!isIcebreaker && <MessageReaction message={message} onReactionPress={onReactionPress} />}
    </>
  )
}

const styles = StyleSheet.create({
  edited: {
    bottom: -scaleSizeByHeight(16),
    color: colors.secondaryText,
    fontSize: scaleSize(13),
    position: 'absolute',
    right: 0,
    ...androidOnlyStyle({ bottom: -scaleSizeByHeight(21) }),
  },
})

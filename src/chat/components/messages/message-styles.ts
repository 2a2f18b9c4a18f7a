import { StyleSheet } from 'react-native'
import { androidOnlyStyle, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'

/** The room that a message takes, in the chat and in its copy over it. */
export const getMessageStyles = ({ body, isEdited, isOwn }: ShownMessage) => {
  if (body.kind === 'icebreaker') return styles.icebreaker
  return [isOwn && styles.own, isEdited && styles.edited]
}

const styles = StyleSheet.create({
  icebreaker: { marginBottom: scaleSize(25), marginTop: scaleSize(25), maxWidth: scaleSize(230) },
  own: { alignItems: 'flex-end' },
  /** Its label fits beneath a short text, too. */
  edited: {
    marginBottom: scaleSizeByHeight(16),
    minWidth: scaleSize(38),
    ...androidOnlyStyle({ marginBottom: scaleSizeByHeight(21) }),
  },
})

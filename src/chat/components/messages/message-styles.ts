import { StyleSheet } from 'react-native'
import { androidOnlyStyle, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'

/** The styles of a message in the chat, and of its copy in the message menu. */
export const getMessageStyles = ({ body, isEdited, isOwn }: ShownMessage) => {
  if (body.kind === 'icebreaker') return styles.icebreaker
  return [isOwn && styles.own, isEdited && styles.edited]
}

const styles = StyleSheet.create({
  icebreaker: { marginBottom: scaleSize(25), marginTop: scaleSize(25), maxWidth: scaleSize(230) },
  own: { alignItems: 'flex-end' },
  /** Leaves space for the label "edited", which may be wider than a short text. */
  edited: {
    marginBottom: scaleSizeByHeight(16),
    minWidth: scaleSize(38),
    ...androidOnlyStyle({ marginBottom: scaleSizeByHeight(21) }),
  },
})

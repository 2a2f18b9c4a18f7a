import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { MessageItem } from '@/chat/components/message-item'
import { MessageRow } from '@/chat/components/message-row/message-row'
import type { MessageActions } from '@/chat/components/message-row-props'
import { context } from '@/context'
import { useGroupMessage } from '@/group-chats/hooks/group-messages'
import { scaleSize } from '@/resources/theme'
import { toShownGroupMessage } from '../../messages/shown-group-message'
import { useLinkPreview } from '../../messages/use-link-preview'
import { GroupSystemPersonalMessage } from './group-system-personal-message'

interface GroupMessageRowProps {
  groupId: string
  messageKey: string
  olderKey?: string
  newerKey?: string
  actions: MessageActions
}

export const GroupMessageRow = memo((props: GroupMessageRowProps) => {
  const { groupId, messageKey, olderKey = '', newerKey = '', actions } = props
  const message = useGroupMessage(groupId, messageKey)
  const older = useGroupMessage(groupId, olderKey)
  const newer = useGroupMessage(groupId, newerKey)
  useLinkPreview(groupId, messageKey, message)
  if (!message) return null

  const chatUserId = context.groupChats.selectors.user.id
  const shown = toShownGroupMessage(message, chatUserId)
  const isLastOfRun = message.senderId !== newer?.senderId
  return (
    <MessageItem
      message={shown}
      older={older && toShownGroupMessage(older, chatUserId)}
      edge={styles.edge}
      gap={newer && isLastOfRun ? styles.gapAfterRun : undefined}
    >
      {shown.body.kind === 'card' ? (
        <View style={styles.card}>
          <GroupSystemPersonalMessage text={shown.body.text} groupId={groupId} />
        </View>
      ) : (
        <MessageRow message={shown} isLastOfRun={isLastOfRun} actions={actions} />
      )}
    </MessageItem>
  )
})

const styles = StyleSheet.create({
  card: { marginBottom: scaleSize(25), maxWidth: scaleSize(260) },
  /** The margins are smaller than in other chats, because the senders' photos need space next to the bubbles. */
  edge: { marginHorizontal: scaleSize(6) },
  gapAfterRun: { marginBottom: scaleSize(12) },
})

import { StyleSheet } from 'react-native'
import { FastPhoto } from '@/components/photo/fast-photo'
import { getGroupPicture } from '@/components/photo/group-picture'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { GroupMessageSubType, GroupMessageType } from '@/models/group-chats/group-message'
import { images } from '@/resources/images'
import { formatString, strings } from '@/resources/strings'
import type { NotificationType } from '../local-notification'
import { type NoticeProps, NoticeRow } from './notice-row'

const useGroup = (groupId: string) => useStream(context.groupChats.selectors.getGroupById$(groupId))

export const GroupMessageNotification = ({ payload, onReady }: NoticeProps<NotificationType.GroupMessage>) => {
  const { groupId, sender, type, meta, text } = payload
  const group = useGroup(groupId)
  const newcomer = meta.subType === GroupMessageSubType.memberAdded ? (meta.addedMember ?? noPerson) : undefined
  const isCard = type === GroupMessageType.systemPersonal
  const author = sender.name || (isCard ? strings['chat-bot'] : '')
  const picture = newcomer ? newcomer.picture : isCard ? (group?.thumbnail ?? '') : sender.picture

  return (
    <NoticeRow
      photo={
        <FastPhoto
          source={getGroupPicture({ thumbnail: picture })}
          defaultSource={images.defaultAvatarRound}
          style={styles.person}
        />
      }
      title={formatString(strings['group-chat-new-message'], group?.name ?? '')}
      subtitle={newcomer ? `${newcomer.name} ${strings['join-the-chat']}` : `${author}: ${text}`}
      subtitleLines={1}
      onReady={onReady}
    />
  )
}

const noPerson = { name: '', picture: '' }

export const GroupMessageAutoNotification = ({ payload, onReady }: NoticeProps<NotificationType.GroupMessageAuto>) => (
  <NoticeRow
    picture={images.invitesInappIcon}
    title={useGroup(payload.groupId)?.name ?? ''}
    subtitle={strings['group-chat-new-messages']}
    onReady={onReady}
  />
)

export const GroupChatReshuffledNotification = ({
  payload,
  onReady,
}: NoticeProps<NotificationType.GroupChatReshuffled>) => {
  const { name, thumbnail } = useGroup(payload.groupId) ?? payload
  return (
    <NoticeRow
      photo={<FastPhoto source={getGroupPicture({ thumbnail })} contentFit="contain" style={styles.group} />}
      title={formatString(strings['group-chat-reshuffled'], name)}
      subtitle={strings['group-chat-say-hi']}
      onReady={onReady}
    />
  )
}

const styles = StyleSheet.create({
  person: { borderRadius: 21, height: 44, width: 44 },
  group: { height: 50, width: 63 },
})

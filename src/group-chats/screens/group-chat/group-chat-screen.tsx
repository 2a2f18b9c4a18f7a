import { StyleSheet, View } from 'react-native'
import { withFastFirstRender } from '@/components/fast-first-render/with-fast-first-render'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { colors } from '@/resources/theme'
import { GroupChatHeader } from '../../components/header/group-chat-header'
import { useCloseIfGroupMissing } from '../../components/use-close-if-group-missing'
import { GroupConversation } from './group-conversation'
import { JoinGroupView } from './join-group-view'
import { useMarkGroupAsRead } from './use-mark-group-as-read'

const GroupFirstRender = () => (
  <View style={styles.screen}>
    <GroupChatHeader params={useParams<'GroupChat'>()} />
  </View>
)

const GroupChat = () => {
  const { groupId, needInitialRequest = true } = useParams<'GroupChat'>()
  const group = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const isAvailableToJoin = group?.isAvailableToJoin === true
  useMarkGroupAsRead({ groupId, isMember: group !== undefined && !isAvailableToJoin, isAskedFor: !needInitialRequest })
  useCloseIfGroupMissing(group !== undefined)

  return isAvailableToJoin ? <JoinGroupView group={group} /> : <GroupConversation isPride={group?.isPride === true} />
}

/** The chat of a group, or the screen to join the group. */
export const GroupChatScreen = withFastFirstRender(GroupFirstRender, GroupChat)

const styles = StyleSheet.create({ screen: { backgroundColor: colors.background, flex: 1 } })

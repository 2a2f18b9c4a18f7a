import { StyleSheet, View } from 'react-native'
import { withFastFirstRender } from '@/components/known-first/known-first'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { colors } from '@/resources/theme'
import { GroupChatHeader } from '../../components/header/group-chat-header'
import { useWayOut } from '../../components/use-way-out'
import { GroupConversation } from './group-conversation'
import { Joining } from './joining'
import { useGroupAttention } from './use-group-attention'

const KnownGroup = () => (
  <View style={styles.screen}>
    <GroupChatHeader params={useParams<'GroupChat'>()} />
  </View>
)

const GroupChat = () => {
  const { groupId, needInitialRequest = true } = useParams<'GroupChat'>()
  const group = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const isAvailableToJoin = group?.isAvailableToJoin === true
  useGroupAttention({ groupId, isMember: group !== undefined && !isAvailableToJoin, isAskedFor: !needInitialRequest })
  useWayOut(group !== undefined)

  return isAvailableToJoin ? <Joining group={group} /> : <GroupConversation isPride={group?.isPride === true} />
}

/** The talk of a group, or the way into it. A new message draws nothing here, but in the list alone. */
export const GroupChatScreen = withFastFirstRender(KnownGroup, GroupChat)

const styles = StyleSheet.create({ screen: { backgroundColor: colors.background, flex: 1 } })

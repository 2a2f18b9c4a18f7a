import { context } from '@/context'
import { useStream } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { useWayOut } from '../../components/use-way-out'
import { GroupConversation } from './group-conversation'
import { Joining } from './joining'
import { useGroupAttention } from './use-group-attention'

/** The talk of a group, or the way into it. A new message draws nothing here, but in the list alone. */
export const GroupChatScreen = () => {
  const { groupId, needInitialRequest = true } = useParams<'GroupChat'>()
  const group = useStream(context.groupChats.selectors.groupDetails$(groupId))
  const isAvailableToJoin = group?.isAvailableToJoin === true
  useGroupAttention({ groupId, isMember: group !== undefined && !isAvailableToJoin, isAskedFor: !needInitialRequest })
  useWayOut(group !== undefined)

  return isAvailableToJoin ? <Joining group={group} /> : <GroupConversation isPride={group?.isPride === true} />
}

import { context } from '@/context'
import { useStream } from '@/hooks'
import { emptyGroupMembers } from '@/models/group-chats/group-members'
import { strings } from '@/resources/strings'
import { HeaderChip } from './header-chip'

export const GroupChatMembersCount = ({ groupId }: { groupId: string }) => {
  const { count, membersIds } = useStream(context.groupChats.selectors.membersOfGroup$(groupId)) ?? emptyGroupMembers
  return count !== undefined && <HeaderChip text={`${count || membersIds.length} ${strings.members}`} />
}

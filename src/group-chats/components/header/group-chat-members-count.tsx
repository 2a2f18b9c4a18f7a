import { context } from '@/context'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import { Chip } from './chip'

export const GroupChatMembersCount = ({ groupId }: { groupId: string }) => {
  const members = useStream(context.groupChats.selectors.membersOfGroup$(groupId))
  return members && <Chip text={`${members.count || members.membersIds.length} ${strings.members}`} />
}

import { context } from '@/context'
import { useStream } from '@/hooks'
import { strings } from '@/resources/strings'
import { Chip } from './chip'

export const GroupChatMembersCount = ({ groupId }: { groupId: string }) => {
  const { count, membersIds } = useStream(context.groupChats.selectors.membersOfGroup$(groupId)) ?? {}
  return <Chip text={`${count || (membersIds?.length ?? 0)} ${strings.members}`} />
}

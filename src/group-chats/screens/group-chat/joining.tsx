import { StyleSheet, View } from 'react-native'
import { config } from '@/core/configuration'
import { context } from '@/core/context'
import { useStream } from '@/hooks'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { getGroupGreetingMessage } from '@/models/group-chats/greeting'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { bottomInset, colors, scaleSize } from '@/resources/theme'
import { GroupChatHeader } from '../../components/header/group-chat-header'
import { GroupChatJoinButton } from './group-chat-join-button'
import { GroupSystemPersonalMessage } from './group-system-personal-message'

interface GroupProps {
  group: Pick<ChatGroup, 'groupId' | 'isPride'>
}

/** A group that the user may join. */
export const Joining = ({ group }: GroupProps) => (
  <View style={styles.screen}>
    <GroupChatHeader params={useParams<'GroupChat'>()} />
    <View style={styles.greeting}>
      <GroupChatWelcomeMessage group={group} />
    </View>
    <View style={styles.button}>
      <GroupChatJoinButton group={group} />
    </View>
  </View>
)

const GroupChatWelcomeMessage = ({ group: { groupId, isPride } }: GroupProps) => {
  const { name } = useStream(context.groupChats.selectors.user$)
  const toPride = config.config.prideChat.welcomeMessage || strings['pride-chat-welcome-message']
  const toOthers = name && getGroupGreetingMessage(groupId, name)

  return <GroupSystemPersonalMessage text={isPride ? toPride : toOthers} groupId={groupId} navigationDisabled />
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background, flex: 1 },
  greeting: { marginHorizontal: scaleSize(39), marginTop: scaleSize(55) },
  button: {
    bottom: bottomInset + scaleSize(40),
    left: scaleSize(52),
    position: 'absolute',
    right: scaleSize(52),
  },
})

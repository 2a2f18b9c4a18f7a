import { StyleSheet, View } from 'react-native'
import type { ChatGroup } from '@/models/group-chats/chat-group'
import { useParams } from '@/navigation/use-params'
import { bottomInset, colors, scaleSize } from '@/resources/theme'
import { GroupChatHeader } from '../../components/header/group-chat-header'
import { GroupChatJoinButton } from './group-chat-join-button'
import { GroupChatWelcomeMessage } from './group-chat-welcome-message'

/** The screen of a group that the user can join. */
export const JoinGroupView = ({ group }: { group: Pick<ChatGroup, 'groupId' | 'isPride'> }) => (
  <View style={styles.screen}>
    <GroupChatHeader params={useParams<'GroupChat'>()} />
    <View style={styles.greeting}>
      <GroupChatWelcomeMessage {...group} />
    </View>
    <View style={styles.button}>
      <GroupChatJoinButton group={group} />
    </View>
  </View>
)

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

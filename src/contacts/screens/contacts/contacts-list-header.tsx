import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useContacts, useGroupContacts } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { ContactRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { EnableNotificationsPanel } from './enable-notifications-panel'
import { GroupChatListItem } from './group-chat-list-item'
import { MatchesHorizontalList } from './matches-horizontal-list'
import { NewStarsButton } from './new-stars-button'
import { sectionTitle } from './section-title'

/** What scrolls with the chats above them. */
export const ContactsListHeader = () => {
  const hasChats = useContacts().contactsIds.length > 0

  return (
    <View style={styles.header}>
      <EnableNotificationsPanel screen={ContactRoutes.Contacts} />
      <MatchesHorizontalList />
      <GroupChats />
      {hasChats && (
        <Text role="heading" style={[sectionTitle, styles.chats]}>
          {strings['personal-chats']}
        </Text>
      )}
      <NewStarsButton />
    </View>
  )
}

/** Those to join come first. Nobody is offered any who isn't in one. */
const GroupChats = () => {
  const { groupsIds } = useGroupContacts()
  const availableGroupsIds = useStream(context.groupChats.selectors.availableGroupsIds$)
  if (groupsIds.length === 0) return null
  return (
    <>
      <Text role="heading" style={[sectionTitle, styles.groups]}>
        {strings['group-chats']}
      </Text>
      {[...new Set([...availableGroupsIds, ...groupsIds])].map((groupId) => (
        <GroupChatListItem key={groupId} groupId={groupId} />
      ))}
    </>
  )
}

const styles = StyleSheet.create({
  header: { paddingBottom: scaleSize(6) },
  chats: { marginTop: scaleSize(16) },
  groups: { marginBottom: scaleSize(8), marginTop: scaleSize(16) },
})

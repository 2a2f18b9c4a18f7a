import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { useContacts, useListedGroupIds } from '@/contacts/hooks/lists'
import { ContactRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { EnableNotificationsPanel } from './enable-notifications-panel'
import { GroupChatListItem } from './group-chat-list-item'
import { MatchesHorizontalList } from './matches-horizontal-list'
import { NewStarsButton } from './new-stars-button'
import { sectionTitleStyle } from './section-title-style'

/** The matches and groups above the list of chats. They scroll together with the chats. */
export const ContactsListHeader = () => {
  const hasChats = useContacts().contactsIds.length > 0

  return (
    <View style={styles.header}>
      <EnableNotificationsPanel screen={ContactRoutes.Contacts} />
      <MatchesHorizontalList />
      <GroupChats />
      {hasChats && (
        <Text role="heading" style={[sectionTitleStyle, styles.chats]}>
          {strings['personal-chats']}
        </Text>
      )}
      <NewStarsButton />
    </View>
  )
}

const GroupChats = () => {
  const groupsIds = useListedGroupIds()
  if (groupsIds.length === 0) return null
  return (
    <>
      <Text role="heading" style={[sectionTitleStyle, styles.groups]}>
        {strings['group-chats']}
      </Text>
      {groupsIds.map((groupId) => (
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

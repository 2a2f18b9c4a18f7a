import { useEffect, useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { ListBottomGradient } from '@/components/list-fade/list-bottom-gradient'
import { LongList } from '@/components/long-list/long-list'
import { DoublePressGuard } from '@/components/touch/double-press-guard'
import { Tabs } from '@/contacts/components/current-tab'
import { useHighlightTab } from '@/contacts/components/use-highlight-tab'
import { useContacts } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { LoadState } from '@/core/framework'
import { useIsScreenFocused, usePerfectMatchTimer, useStream } from '@/hooks'
import { bottomInset, isIphoneX, palette, scaleSize } from '@/resources/theme'
import { ChatsListItem } from './chats-list-item'
import { ChatsSkeleton } from './chats-skeleton'
import { ContactsListHeader } from './contacts-list-header'
import { PerfectMatchListItem } from './perfect-match-list-item'
import { ITEM_HEIGHT } from './row-layout'

/** How many rows browsers render in advance, so that quick scrolling shows no empty rows. */
const ROWS_AHEAD = 240

/** The list of chats, with matches and groups above it. */
export const ContactsScreen = () => {
  const { contactsIds, loadState } = useContacts()
  const { matchId } = usePerfectMatchTimer({ isPerfectMatch: true, needTimeSubscription: false })
  const userIds = useMemo(
    () => (matchId ? [matchId, ...contactsIds.filter((userId) => userId !== matchId)] : contactsIds),
    [contactsIds, matchId],
  )
  const refresh = useRefresh(loadState)
  useHighlightTab(Tabs.Contacts)
  useFreshGroups()
  useFirstChats(contactsIds.length === 0 && loadState !== LoadState.Fulfilled)

  return (
    <DoublePressGuard style={styles.screen}>
      <LongList
        {...refresh}
        data={userIds}
        extraData={matchId}
        rowSize={ITEM_HEIGHT}
        rowsAhead={ROWS_AHEAD}
        keyExtractor={(userId) => userId}
        getItemType={(userId) => (userId === matchId ? 'perfect match' : 'chat')}
        renderItem={({ item }) =>
          item === matchId ? <PerfectMatchListItem userId={item} /> : <ChatsListItem userId={item} />
        }
        ListHeaderComponent={ContactsListHeader}
        ListHeaderComponentStyle={styles.header}
        ListEmptyComponent={ChatsSkeleton}
        contentContainerStyle={styles.content}
      />
      <ListBottomGradient />
    </DoublePressGuard>
  )
}

/** Fetches the groups again each time that the screen gains focus. */
const useFreshGroups = () => {
  const isFocused = useIsScreenFocused()
  const { id } = useStream(context.groupChats.selectors.user$)
  useEffect(() => {
    if (isFocused && id) context.groupChats.actions.getMyGroup()
  }, [isFocused, id])
}

/** Fetches the chats if no chats are loaded, for example after a sign-in. */
const useFirstChats = (areUnknown: boolean) => {
  const isMissing = useIsScreenFocused() && areUnknown
  useEffect(() => {
    if (isMissing) context.contacts.actions.fetchContacts()
  }, [isMissing])
}

/** Refreshes the list when the user pulls it down. The loading indicator appears only then. */
const useRefresh = (loadState: LoadState) => {
  const [isAsked, setIsAsked] = useState(false)
  if (isAsked && loadState !== LoadState.Pending) setIsAsked(false)

  return {
    refreshing: isAsked,
    onRefresh: () => {
      context.contacts.actions.fetchContacts()
      context.groupChats.actions.getMyGroup()
      setIsAsked(true)
    },
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { zIndex: 1 }, // keeps the button for suggested people in front of the first chat
  content: {
    backgroundColor: palette.athensGray,
    paddingBottom: bottomInset + (isIphoneX ? 130 : 160),
    paddingTop: scaleSize(25) + scaleSize(15),
  },
})

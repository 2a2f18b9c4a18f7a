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

/** As many as somebody scrolls through without a pause. */
const ROWS_AHEAD = 240

/** Everybody to talk to. */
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

/** Reads the groups again whenever somebody comes to look at them. */
const useFreshGroups = () => {
  const isInFront = useIsScreenFocused()
  const { id } = useStream(context.groupChats.selectors.user$)
  useEffect(() => {
    if (isInFront && id) context.groupChats.actions.getMyGroup()
  }, [isInFront, id])
}

/** Somebody who has just signed in may be here before all is read. */
const useFirstChats = (areUnknown: boolean) => {
  const isMissing = useIsScreenFocused() && areUnknown
  useEffect(() => {
    if (isMissing) context.contacts.actions.fetchContacts()
  }, [isMissing])
}

/** The indicator shows only what the user has asked for. */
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
  header: { zIndex: 1 }, // the stars reach over the first chat
  content: {
    backgroundColor: palette.athensGray,
    paddingBottom: bottomInset + (isIphoneX ? 130 : 160),
    paddingTop: scaleSize(25) + scaleSize(15),
  },
})

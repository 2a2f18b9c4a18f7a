import { StyleSheet, View } from 'react-native'
import { LongList } from '@/components/long-list/long-list'
import { Text } from '@/components/text/text'
import { moveToFront } from '@/contacts/components/move-to-front'
import { UnreadBadge } from '@/contacts/components/unread-badge'
import { useMatchesSortedByStatus } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { usePerfectMatchTimer, useUnreadMatches } from '@/hooks'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { HorizontalListEmptyPlaceholder } from './horizontal-list-empty-placeholder'
import { MatchesHorizontalListItem } from './matches-horizontal-list-item'
import { matchesListHeight, matchesListPadding, matchItemMargin, matchItemWidth } from './matches-list-layout'
import { sectionTitleStyle } from './section-title-style'

/** A horizontal list of the matches without a chat. The perfect match comes first, then new matches. */
export const MatchesHorizontalList = () => {
  const { matchId } = usePerfectMatchTimer({ isPerfectMatch: true, needTimeSubscription: false })
  const userIds = moveToFront(useMatchesSortedByStatus(), matchId)
  const unread = useUnreadMatches()

  return (
    <View>
      <View style={styles.title}>
        <Text role="heading" style={sectionTitleStyle}>
          {strings.matches}
        </Text>
        {unread > 0 && <UnreadBadge unreadCount={unread} containerStyle={styles.badge} />}
      </View>
      {userIds.length === 0 ? (
        <HorizontalListEmptyPlaceholder />
      ) : (
        <View style={styles.strip}>
          <LongList
            horizontal
            data={userIds}
            extraData={matchId}
            rowSize={matchItemWidth + 2 * matchItemMargin}
            keyExtractor={(userId) => userId}
            renderItem={({ item }) => <MatchesHorizontalListItem userId={item} isPerfectMatch={item === matchId} />}
            onViewableItemsChanged={readOn}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.content}
          />
        </View>
      )}
    </View>
  )
}

/** Fetches more of the sorted matches as the user scrolls. */
const readOn = ({ viewableItems }: { viewableItems: { index?: number | null }[] }) =>
  context.matches.actions.fetchNextByStatus({ seen: viewableItems.at(-1)?.index ?? 0 })

const styles = StyleSheet.create({
  title: { alignItems: 'center', flexDirection: 'row', marginBottom: scaleSize(6) },
  badge: { marginLeft: scaleSize(6) },
  strip: { height: matchesListHeight },
  content: { paddingHorizontal: matchesListPadding },
})

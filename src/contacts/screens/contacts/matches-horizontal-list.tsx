import { StyleSheet, View } from 'react-native'
import { LongList } from '@/components/long-list/long-list'
import { Text } from '@/components/text/text'
import { UnreadBadge } from '@/contacts/components/unread-badge'
import { withFirst } from '@/contacts/components/with-first'
import { useMatchesSortedByStatus } from '@/contacts/hooks/lists'
import { context } from '@/context'
import { usePerfectMatchTimer, useUnreadMatches } from '@/hooks'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { HorizontalListEmptyPlaceholder } from './horizontal-list-empty-placeholder'
import { MatchesHorizontalListItem } from './matches-horizontal-list-item'
import { sectionTitle } from './section-title'
import { cardMargin, cardWidth, stripHeight, stripInset } from './strip-layout'

/** All matches, to be written to: the perfect one first, then those who are new or online. */
export const MatchesHorizontalList = () => {
  const { matchId } = usePerfectMatchTimer({ isPerfectMatch: true, needTimeSubscription: false })
  const userIds = withFirst(useMatchesSortedByStatus(), matchId)
  const unread = useUnreadMatches()

  return (
    <View>
      <View style={styles.title}>
        <Text role="heading" style={sectionTitle}>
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
            rowSize={cardWidth + 2 * cardMargin}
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

/** Who is new or online comes first further along, too. */
const readOn = ({ viewableItems }: { viewableItems: { index?: number | null }[] }) =>
  context.matches.actions.fetchNextByStatus({ seen: viewableItems.at(-1)?.index ?? 0 })

const styles = StyleSheet.create({
  title: { alignItems: 'center', flexDirection: 'row', marginBottom: scaleSize(6) },
  badge: { marginLeft: scaleSize(6) },
  strip: { height: stripHeight },
  content: { paddingHorizontal: stripInset },
})

import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListBottomGradient } from '@/components/list-fade/list-bottom-gradient'
import { LongList } from '@/components/long-list/long-list'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { scaleSize } from '@/resources/theme'
import { PerfectMatchBanner } from '../perfect-match/perfect-match-banner'
import { EmptyListPlaceholder, type EmptyListText } from './empty-list-placeholder'
import { containerMargin, itemHeight, itemMargin } from './grid-layout'
import type { FetchPageAction } from './page-fetcher'
import { useFetchUserActivityByPages } from './use-fetch-user-activity-by-pages'

interface PeopleGridProps {
  userIds: readonly string[]
  fetchAction: FetchPageAction
  renderCard: (userId: string) => ReactElement
  /** Other data for the cards. If it changes, the cards are rendered again. */
  extraData?: unknown
  /** The text for an empty list. Undefined during the first request. */
  placeholder: EmptyListText | undefined
}

/** A grid of people. It fetches more people as the user scrolls. */
export const PeopleGrid = ({ userIds, fetchAction, renderCard, extraData, placeholder }: PeopleGridProps) => (
  <View style={styles.screen}>
    <PerfectMatchBanner />
    <LongList
      {...useFetchUserActivityByPages(fetchAction)}
      data={userIds}
      extraData={extraData}
      numColumns={2}
      rowSize={itemHeight + 2 * itemMargin}
      keyExtractor={(userId) => userId}
      renderItem={({ item }) => renderCard(item)}
      ListEmptyComponent={<EmptyListPlaceholder text={placeholder} />}
      bounces={false}
      scrollEnabled={userIds.length > 0}
      onEndReachedThreshold={0.7}
      contentContainerStyle={styles.content}
    />
    <ListBottomGradient />
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    paddingBottom: tabBarBottomOffsetWithInset + scaleSize(16), // keeps the last row above the gradient at the bottom
    paddingHorizontal: containerMargin,
    paddingTop: scaleSize(30),
  },
})

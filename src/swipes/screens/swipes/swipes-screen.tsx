import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import type { MediaType } from '@/core/enums'
import { useMountWithFocus, useStream } from '@/hooks'
import { type FeedCard, SwipesErrors } from '@/models/swipes/swipes-state'
import { reportException } from '@/navigation/report-exception'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors } from '@/resources/theme'
import { SwipeItem } from '@/swipes/components/card/swipe-item'
import { CardFeed } from '@/swipes/components/feed/card-feed'
import { FeedPlaceholder } from './feed-placeholder'
import { LoadingItem } from './loading-item'
import { NewStarsBanner, useTrackBannerViews } from './new-stars-banner'

const begin = () => {
  const { resetSwipesIndex, fetchUsers } = context.swipes.actions
  resetSwipesIndex()
  fetchUsers({ reload: true })
}
const goOn = () => context.swipes.actions.resetDislikedUsers()

/** Shown instead of a card that can't be rendered. The user can then swipe to the next card. */
const renderFailure = () => (
  <View style={styles.failure}>
    <Text style={styles.failureText}>{strings['something-went-wrong']}</Text>
  </View>
)

const createSwiping = () => {
  const { selectors, actions } = context.swipes
  /**
   * The type of the photo or video that is visible on this card. Undefined if the user hasn't swiped in the gallery.
   */
  let mediaType: MediaType | undefined
  const setDisplayedMediaType = (displayed: MediaType) => {
    mediaType = displayed
  }
  return {
    renderCard: ({ key, user }: FeedCard) => (
      <>
        <ErrorBoundary subject={key} onError={reportException} renderFailure={renderFailure}>
          <SwipeItem user={user} setDisplayedMediaType={setDisplayedMediaType} />
        </ErrorBoundary>
        <NewStarsBanner />
      </>
    ),
    onMove: (index: number) => {
      if (index < selectors.currIndex) return actions.swipePrev({ index })
      actions.swipeNext({ index, mediaType })
      mediaType = undefined
    },
  }
}

const end = <LoadingItem />

/** The feed of people. If the user swipes on without a like, the person counts as disliked. */
export const SwipesScreen = () => {
  const { selectors } = context.swipes
  const cards = useStream(selectors.cards$)
  const index = useStream(selectors.currIndex$)
  const error = useStream(selectors.error$)
  const [swiping] = useState(createSwiping)
  const isShown = useIsFocused()
  useMountWithFocus(begin, goOn, [])
  useTrackBannerViews()

  if (cards.length === 0 && error !== SwipesErrors.NoUsers) return <FeedPlaceholder isFirst />
  return <CardFeed {...swiping} cards={cards} index={index} isShown={isShown} end={end} />
}

const styles = StyleSheet.create({
  failure: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  failureText: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: 18 },
})

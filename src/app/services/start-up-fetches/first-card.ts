import { combineLatest, defer, EMPTY, first, switchMap } from 'rxjs'
import { loadFirstCardPicture } from '@/api/media'
import { context } from '@/context'

/** Completes when the feed's first card and its picture have loaded, or as soon as no card is loading. */
export const firstCardLoaded$ = defer(() => {
  const { currentUser, swipes } = context
  if (!currentUser.selectors.mentalAge) return EMPTY
  return combineLatest([swipes.selectors.cards$, swipes.selectors.isLoading$]).pipe(
    first(([cards, isLoading]) => cards.length > 0 || !isLoading),
    switchMap(([[card]]) => (card ? loadFirstCardPicture(card.user) : EMPTY)),
  )
})

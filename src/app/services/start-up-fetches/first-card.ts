import { combineLatest, defer, EMPTY, first, switchMap } from 'rxjs'
import { loadFirstCardPicture } from '@/api/media'
import { context } from '@/context'

/**
 * Completes when the feed has its first card, photo included. At once where none is on its way: on another screen, or
 * where the feed waits for a record of the signed-in person that couldn't be read.
 */
export const firstCardLoaded$ = defer(() => {
  const { currentUser, swipes } = context
  if (!currentUser.selectors.mentalAge) return EMPTY
  return combineLatest([swipes.selectors.cards$, swipes.selectors.isLoading$]).pipe(
    first(([cards, isLoading]) => cards.length > 0 || !isLoading),
    switchMap(([[card]]) => (card ? loadFirstCardPicture(card.user) : EMPTY)),
  )
})

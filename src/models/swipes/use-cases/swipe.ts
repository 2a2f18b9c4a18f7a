import { Observable } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MediaType } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { NetInfo } from '@/core/net-info'
import { inOrder, sideBySide, type Work } from '@/core/work'
import { runWhenIdle } from '@/platform/timing/run-when-idle'

import type { SwipesDeps } from '../swipes-reducers'
import type { SwipedCard } from '../swipes-state'
import { fetchUsersAction } from './fetch-users'

const isOnline = () => NetInfo.connectionState.isConnected === true

/** Emits when the phone is idle. At this time, the cards are already rendered. */
const turn$ = new Observable<void>((waiting) =>
  runWhenIdle(() => {
    waiting.next()
    waiting.complete()
  }),
)

/** Sends and tracks a dislike. Waits until the cards have moved, because this work could interrupt their animation. */
export const { action: dislikeSwipedPersonAction } = createUseCase(
  'swipes.pass-card',
  sideBySide(async (swipe: SwipedCard, { deps, label, request }: Work<SwipesDeps>) => {
    await request(() => turn$)
    if (swipe.attendeeId) {
      deps.dislikeUser({ userId: swipe.attendeeId })
      await request(() => turn$)
      if (isOnline()) Annals.trackSwipe(AnnalsEvents.ScrollFeed, swipe)
      else deps.addDislikedUser(label, swipe)
      await request(() => turn$)
    }
    deps.persist()
  }),
)

/** Shows the next card, and dislikes the person on the previous one. */
export const { action: swipeNextAction } = createUseCase(
  'swipes.swipe-next',
  inOrder(({ index, mediaType }: { index: number; mediaType?: MediaType }, { deps, label }: Work<SwipesDeps>) => {
    const { cards, currIndex } = deps.getState()
    deps.setIndex(label, { index })
    const passed = cards[currIndex]?.user
    if (passed) {
      dislikeSwipedPersonAction({
        attendeeId: passed.id,
        mediaType: mediaType ?? passed.thumbnailType ?? MediaType.Photo,
      })
    }
    if (index < cards.length) fetchUsersAction()
  }),
)

export const { action: swipePrevAction } = createUseCase(
  'swipes.swipe-prev',
  inOrder(({ index }: { index: number }, { deps, label }: Work<SwipesDeps>) => {
    deps.setIndex(label, { index })
    deps.persist()
  }),
)

/** If the phone is online, sends the dislikes that the user made offline. Fetches more people if few cards are left. */
export const { action: resetDislikedUsersAction } = createUseCase(
  'swipes.reset-disliked-users',
  inOrder((_: void, { deps, label }: Work<SwipesDeps>) => {
    const { dislikedInOffline } = deps.getState()
    if (dislikedInOffline.length > 0 && isOnline()) {
      deps.resetDislikedUsers(label)
      for (const swipe of dislikedInOffline) {
        deps.dislikeUser({ userId: swipe.attendeeId })
        Annals.trackSwipe(AnnalsEvents.ScrollFeed, swipe)
      }
    }
    fetchUsersAction()
  }),
)

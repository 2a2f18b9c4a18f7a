import { createUseCase } from '@/core/framework'
import { inOrder, latest, type Work } from '@/core/work'
import type { UserDetails } from '@/models/people/user-details'
import type { SwipesDeps } from '../swipes-reducers'
import { removeStoredCards } from '../swipes-state'

export const { action: resetSwipesAction } = createUseCase(
  'swipes.reset-swipes',
  latest((_: void, { deps, label }: Work<SwipesDeps>) => {
    deps.reset(label)
    removeStoredCards()
  }),
)

export const { action: resetSwipesIndexAction } = createUseCase(
  'swipes.reset-swipes-index',
  latest((_: void, { deps, label }: Work<SwipesDeps>) => deps.setIndex(label, { index: 0 })),
)

export const { action: removeSwipesUserAction } = createUseCase(
  'swipes.remove-swipes-user',
  latest(({ userId }: { userId: string }, { deps, label }: Work<SwipesDeps>) => {
    if (!deps.getState().cards.some(({ user }) => user.id === userId)) return
    deps.removeUser(label, { userId })
    deps.persist()
  }),
)

/**
 * Call this if blocking a person has failed. Adds a new card for the person, because the old one is already removed.
 */
export const { action: returnUserToFeedAction } = createUseCase(
  'swipes.return-swipes-user',
  inOrder((returned: UserDetails, { deps, label }: Work<SwipesDeps>) => {
    if (deps.getState().cards.some(({ user }) => user.id === returned.id)) return
    deps.returnUser(label, returned)
    deps.persist()
  }),
)

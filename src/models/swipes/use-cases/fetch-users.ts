import { first } from 'rxjs'
import { preloadUserMedia } from '@/api/media'
import { api } from '@/api/rest'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { Logger, LoggerServices, SwipesMessages } from '@/core/logger'
import { latest, sideBySide, type Work } from '@/core/work'
import { weightedUsersAdapter } from '@/models/people/user-details'
import type { SwipesDeps } from '../swipes-reducers'
import { SwipesErrors, type SwipesState } from '../swipes-state'

const PAGE_SIZE = 14
const FEWEST_AHEAD = 4
/** How many cards at the end of the feed are compared with new people. People on these cards aren't added again. */
const COMPARED = 20

const apiGetUsers = (userId: string) => api.user(userId).weighted.get$({ select: PAGE_SIZE })

const isRunningLow = ({ cards, currIndex }: SwipesState) => cards.length - 1 - currIndex < FEWEST_AHEAD

/**
 * Preloads the photos and videos of the current and the next cards. A new page of people restarts this, so a broken
 * video can't block it for long.
 */
export const { action: preloadMediaAction } = createUseCase(
  'swipes.preload-media',
  latest((_: void, { deps }: Work<SwipesDeps>) => {
    const { cards, currIndex } = deps.getState()
    return preloadUserMedia(cards.slice(currIndex).map(({ user }) => user))
  }),
)

export const { action: fetchFeedPageAction } = createUseCase(
  'swipes.load-page',
  latest(async (_: void, { deps, label, request }: Work<SwipesDeps>) => {
    deps.setIsLoading(label, { isLoading: true })
    try {
      // Waits until the user's mental age is known. The quiz result contains the mental age.
      await request(() => deps.getCurrentUserMentalAge$().pipe(first(Boolean)))
      const answer = await request(apiGetUsers)
      if (answer.length < PAGE_SIZE) {
        const payload = { count: answer.length }
        Logger.log({ service: LoggerServices.Swipes, message: SwipesMessages.NoMoreUsersError, payload })
      }
      const weightedIds = answer.flatMap(({ id }) => id ?? [])
      deps.setLastPage(label, weightedIds)
      deps.checkDislikedUsers({ weightedIds })
      deps.checkLikedUsers({ weightedIds })

      const lastIds = deps
        .getState()
        .cards.slice(-COMPARED)
        .map(({ user }) => user.id)
      const users = weightedUsersAdapter(answer).filter(({ id }) => !lastIds.includes(id))
      if (users.length === 0) {
        // The server offers no people before it has received the user's totem.
        return deps.setError(label, { error: deps.hasTotem() ? SwipesErrors.NoUsers : SwipesErrors.Unknown })
      }
      deps.addUsers(label, users)
      preloadMediaAction()
    } finally {
      deps.setIsLoading(label, { isLoading: false })
    }
  }),
)

/** Fetches more people if only a few cards are left. If `reload` is true, always fetches more people. */
export const { action: fetchUsersAction } = createUseCase(
  'swipes.fetch-users',
  sideBySide(async (payload: ({ reload?: boolean } & ActionOptions) | void, work: Work<SwipesDeps>) => {
    const { deps, request, hasFailed } = work
    const state = deps.getState()
    if (!payload?.reload && (state.isLoading || !isRunningLow(state))) return
    if ((await request(() => outcomeOf(fetchFeedPageAction, undefined))) === 'failed') hasFailed()
  }),
)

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
/** Whoever isn't among the last ones may come again. */
const COMPARED = 20

const apiGetUsers = (userId: string) => api.user(userId).weighted.get$({ select: PAGE_SIZE })

const isRunningLow = ({ cards, currIndex }: SwipesState) => cards.length - 1 - currIndex < FEWEST_AHEAD

/** Begins anew with each page: whoever was passed is left out, and a video that doesn't come holds nobody up for long. */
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
      await request(() => deps.getCurrentUserMentalAge$().pipe(first(Boolean))) // nobody is offered before the quiz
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
        // Nobody is offered before the back end has the totem, which may still be on its way there.
        return deps.setError(label, { error: deps.hasTotem() ? SwipesErrors.NoUsers : SwipesErrors.Unknown })
      }
      deps.addUsers(label, users)
      preloadMediaAction()
    } finally {
      deps.setIsLoading(label, { isLoading: false })
    }
  }),
)

/** Adds people when few are ahead, or whenever it has to. What has nothing to read leaves a running fetch alone. */
export const { action: fetchUsersAction } = createUseCase(
  'swipes.fetch-users',
  sideBySide(async (payload: ({ reload?: boolean } & ActionOptions) | void, work: Work<SwipesDeps>) => {
    const { deps, request, hasFailed } = work
    const state = deps.getState()
    if (!payload?.reload && (state.isLoading || !isRunningLow(state))) return
    if ((await request(() => outcomeOf(fetchFeedPageAction, undefined))) === 'failed') hasFailed()
  }),
)

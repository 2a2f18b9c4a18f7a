import { getTimeLeft } from '@/core/countdown'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { MINUTE } from '@/core/utilities/duration'
import { latest, type Work } from '@/core/work'
import { runLatestCallPerPerson } from '../people/run-calls-per-person'
import { addPerson, getEventsByPerson } from '../people/use-cases'
import { hasMedia, type UserEvent } from '../people/user-event'
import { NEW_STARS_EXPIRATION_TIME } from './new-stars-period'
import type { NewStarsDeps } from './new-stars-reducers'

const MOST_STARS = 5

/** Whether a new star (suggested person) has more than a minute left. A fetch leaves out the others. */
const hasTime = ({ timestamp }: UserEvent) => getTimeLeft(timestamp + NEW_STARS_EXPIRATION_TIME) > MINUTE

const { action: fetchNewStarsAction } = createUseCase(
  'new-stars.fetch-new-stars',
  latest(async (_: ActionOptions | void, { deps, label, request }: Work<NewStarsDeps>) => {
    const { moment: asked } = deps.getState().people
    const events = await request((me) => deps.apiGetPage(me, 0, MOST_STARS))
    const people = new Map([...getEventsByPerson(events)].filter(([, star]) => hasMedia(star) && hasTime(star)))
    await Promise.all(
      Array.from(people, async ([userId, { 'user-details': user, ...star }]) => {
        const interests = await request(() => deps.apiGetInterests(userId))
        people.set(userId, { ...star, 'user-details': { id: userId, ...user, interests } })
      }),
    )
    deps.merge(label, { people, asked, newest: Infinity, oldest: -Infinity })
  }),
)

const { action: addNewStarAction } = createUseCase('new-stars.add-new-star', runLatestCallPerPerson(addPerson))

/** Call this when the server no longer suggests a person. */
const { action: removeNewStarAction } = createUseCase(
  'new-stars.remove-new-star',
  runLatestCallPerPerson(({ userId }, { deps, label }: Work<NewStarsDeps>) => deps.remove(label, { userId })),
)

const { action: removeNewStarsAction } = createUseCase(
  'new-stars.remove-new-stars',
  latest((_: void, { deps, label }: Work<NewStarsDeps>) => deps.removeAll(label)),
)

/**
 * Call this when the user has seen the new stars (suggested people). `timestamp` is the time when the server suggested
 * the first of them.
 */
const { action: hideNewStarBannerAction } = createUseCase(
  'new-stars.hide-new-star-banner',
  latest((payload: { timestamp: number }, { deps, label }: Work<NewStarsDeps>) => {
    deps.hideBanner(label, payload)
    deps.persist()
  }),
)

const { action: resetAction } = createUseCase(
  'new-stars.reset',
  latest((_: void, { deps, label }: Work<NewStarsDeps>) => deps.reset(label)),
)

export const newStarsActions = {
  fetchNewStars: fetchNewStarsAction,
  addNewStar: addNewStarAction,
  removeNewStar: removeNewStarAction,
  removeNewStars: removeNewStarsAction,
  hideNewStarBanner: hideNewStarBannerAction,
  reset: resetAction,
}

import { BehaviorSubject, type Subject } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type ActionOutcome, dispatcher } from '@/core/framework'
import { serverReachable$ } from '@/core/retries'
import { AuthMethods } from '@/models/auth/auth-state'
import { navigator, navigatorReadySubject } from '@/navigation/navigator'
import { ContactRoutes, RootRoutes, SwipesRoutes } from '@/navigation/routes'
import { OrderedInitActionsService } from './ordered-init-actions-service'

const session = vi.hoisted(() => ({
  authMethod: '',
  fetched: [] as string[],
  pending: [] as ((outcome: ActionOutcome) => void)[],
}))
dispatcher.subscribe(({ type, onEnd }) => {
  session.fetched.push(type)
  if (onEnd) session.pending.push(onEnd)
})

const feed = vi.hoisted(() => ({
  mentalAge: 0,
  cards$: undefined as unknown as BehaviorSubject<object[]>,
  isLoading$: undefined as unknown as BehaviorSubject<boolean>,
}))
const photo = vi.hoisted(() => ({ come: () => {} }))
vi.mock('@/platform/pictures/load-image', () => ({
  loadImage: () =>
    new Promise<void>((come) => {
      photo.come = come
    }),
}))

/** Mocks all models and their actions. A fetch ends when the test calls `endFetches`. */
vi.mock('@/context', () => {
  const actionsOf = (model: string) => new Proxy({}, { get: (_, name) => ({ type: `${model}.${String(name)}` }) })
  const selectorsOf: Partial<Record<string | symbol, object>> = { auth: session, currentUser: feed, swipes: feed }
  return {
    context: new Proxy({}, { get: (_, key) => ({ selectors: selectorsOf[key], actions: actionsOf(String(key)) }) }),
  }
})

const longOutages$ = vi.hoisted(() => ({ current: undefined as Subject<void> | undefined }))
vi.mock('@/api/events', async () => {
  const { Subject } = await import('rxjs')
  longOutages$.current = new Subject<void>()
  return { wsEvents: { longOutages$: longOutages$.current } }
})

const begin = (route?: string, authMethod = AuthMethods.SignInPassword) => {
  session.authMethod = authMethod
  navigator.getCurrentRoute = () => (route ? { key: route, name: route } : undefined)
  OrderedInitActionsService.start()
  navigatorReadySubject.next(true)
}
const fetched = () => session.fetched.splice(0)
const endFetches = async (...outcomes: ActionOutcome[]) => {
  for (const end of session.pending.splice(0)) end(outcomes.shift() ?? 'done')
  await vi.advanceTimersByTimeAsync(0)
}

const swipesWave = [
  'currentUser.fetchUserTotem',
  'currentUser.fetchUserTotemFriendship',
  'currentUser.fetchUserMedia',
  'totems.fetchTotemsConfig',
  'totems.fetchTotemStatesConfig',
]
const onlyAfterAuth = [
  'currentUser.fetchUserInterests',
  'interestTags.fetchInterestTagsConfig',
  'notifications.fetchNotificationSubscriptions',
]

beforeEach(() => {
  Object.assign(feed, { mentalAge: 30, cards$: new BehaviorSubject([]), isLoading$: new BehaviorSubject(false) })
  vi.useFakeTimers()
})
afterEach(() => {
  OrderedInitActionsService.stop()
  navigatorReadySubject.next(false)
  Object.assign(session, { fetched: [], pending: [] })
  vi.useRealTimers()
})

describe('the start-up fetches', () => {
  it.each([
    { route: undefined, firstWave: swipesWave },
    { route: 'Account', firstWave: swipesWave },
    { route: ContactRoutes.Likes, firstWave: ['contacts.fetchContacts', 'matches.fetchMatches'] },
    { route: RootRoutes.GroupChat, firstWave: ['currentUser.fetchUserMedia'] },
  ])('fetch the data of the first screen ($route) first', async ({ route, firstWave }) => {
    begin(route)
    expect(fetched()).toEqual(firstWave)

    await endFetches()
    const rest = fetched()
    const isOnLikes = route === ContactRoutes.Likes
    expect(rest).toHaveLength(34 - firstWave.length - (isOnLikes ? 1 : 0))
    expect(new Set([...rest, ...firstWave]).size).toBe(rest.length + firstWave.length)
    expect(rest[0]).toBe('currentUser.fetchUser')
    expect(rest).toEqual(expect.arrayContaining(onlyAfterAuth))
    expect(rest).not.toContain('currentUser.fetchUserTotemState')
    expect(rest.includes('likes.fetchLikes')).toBe(!isOnLikes)
  })

  it('continue after 5 seconds even if the first fetches aren’t complete', async () => {
    begin(SwipesRoutes.Swipes)
    fetched()
    await vi.advanceTimersByTimeAsync(4999)
    expect(fetched()).toEqual([])
    await vi.advanceTimersByTimeAsync(1)
    expect(fetched()).toHaveLength(29)
  })

  it('continue when the feed’s first card and its photo are loaded', async () => {
    feed.isLoading$.next(true)
    begin(SwipesRoutes.Swipes)
    fetched()
    await endFetches()
    feed.cards$.next([{ user: { id: 'ann', media: [{ basename: 'a', mediatype: 'image/jpeg' }] } }])
    await vi.advanceTimersByTimeAsync(100)
    expect(fetched()).toEqual([])
    photo.come()
    await vi.advanceTimersByTimeAsync(0)
    expect(fetched()).toHaveLength(29)
  })

  it('begin with the user’s record if the feed needs it', async () => {
    feed.mentalAge = 0
    feed.isLoading$.next(true)
    begin()
    expect(fetched()).toEqual(['currentUser.fetchUser', ...swipesWave])
    await endFetches('failed') // lets the fetch of the user's record fail, so that the feed can't load
    expect(fetched()).toHaveLength(28)
  })

  it('continue if the feed has no card', async () => {
    feed.isLoading$.next(true)
    begin(SwipesRoutes.Swipes)
    fetched()
    await endFetches()
    expect(fetched()).toEqual([])
    feed.isLoading$.next(false)
    expect(fetched()).toHaveLength(29)
  })

  it('leave out data that is stored on the phone', async () => {
    begin(SwipesRoutes.Swipes, AuthMethods.SignInToken)
    await endFetches()
    expect(fetched().filter((name) => onlyAfterAuth.includes(name))).toEqual([])
  })

  it('are repeated until they succeed', async () => {
    begin(SwipesRoutes.Swipes)
    fetched()
    await endFetches('failed')
    expect(fetched()).toHaveLength(29)
    await endFetches('failed')
    await vi.advanceTimersByTimeAsync(2000)
    expect(fetched()).toEqual(['currentUser.fetchUserTotem', 'currentUser.fetchUser'])
    await endFetches('failed')
    await vi.advanceTimersByTimeAsync(4000)
    expect(fetched()).toEqual(['currentUser.fetchUserTotem'])
    await endFetches()
    await vi.advanceTimersByTimeAsync(60_000)
    expect(fetched()).toEqual([])
  })

  it('are repeated as soon as the server is reachable again', async () => {
    begin(SwipesRoutes.Swipes, AuthMethods.SignInToken)
    await endFetches('failed')
    fetched()
    serverReachable$.next()
    expect(fetched()).toEqual(['currentUser.fetchUserTotem'])
  })

  it('stop at the sign-out', async () => {
    OrderedInitActionsService.start()
    OrderedInitActionsService.stop()
    navigatorReadySubject.next(true)
    expect(fetched()).toEqual([])

    begin(SwipesRoutes.Swipes)
    OrderedInitActionsService.stop()
    fetched()
    await endFetches()
    longOutages$.current?.next()
    expect(fetched()).toEqual([])
  })

  it('fetch changed data after a long outage', async () => {
    begin(SwipesRoutes.Swipes)
    await endFetches()
    await endFetches()
    fetched()
    longOutages$.current?.next()
    expect(fetched()).toEqual([
      'currentUser.fetchUser',
      'currentUser.fetchUserExperimentTags',
      'currentUser.fetchUserTotem',
      'currentUser.fetchUserTotemFriendship',
      'currentUser.fetchUserTotemState',
      'currentUser.fetchUserVerificationTag',
      'currentUser.fetchUserMedia',
      'currentUser.fetchUserTags',
      'currentUser.fetchUserExperience',
      'currentUser.fetchBadges',
      'currentUser.fetchKnownTotems',
      'currentUser.fetchConsumables',
      'currentUser.fetchUserTotemGifts',
      'contacts.fetchContacts',
      'likes.fetchLikes',
      'matches.fetchMatches',
      'invites.fetchInvitesBalance',
      'superlikes.fetchSuperlikesBalance',
      'boostProfile.fetchBoostProfileBalance',
      'shop.fetchCoinsBalance',
      'shop.fetchLeavesBalance',
      'benefits.fetchBenefits',
      'benefits.fetchSkins',
      'benefits.fetchDailyRewards',
      'tasks.fetchTasks',
    ])
  })
})

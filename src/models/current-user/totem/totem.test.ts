import { NEVER, type Observable, of, Subject, throwError } from 'rxjs'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { RestError, type RestResponse } from '@/api/rest'
import type { UserTotem } from '@/api/rest/records'
import { ExperimentTags, TotemCustomizationCategorySingular, TotemType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import type { CurrentUserRequests } from '../current-user-deps'
import { friendshipGrown$, totemGiftsReceived$ } from '../current-user-news'
import { CurrentUserErrors, type CurrentUserRecord } from '../current-user-state'
import { advanceClockByOneMinute, errorResponse, simulatedPhone, successResponse } from '../testing/simulated-phone'

const server = vi.hoisted(() => ({}) as { events$: Subject<WsEvent> })
vi.mock('@/api/events/connect-to-server-events', () => ({ connectToServerEvents: () => server.events$ }))
const hear = (type: WsEventType, payload: object) => server.events$.next({ type, payload })

const { Eye, Accessory } = TotemCustomizationCategorySingular
const needs = { appetite: 10, communication: 20, leisure: 30 }
const look = { skinId: null, eyeId: 'brown', skinToneId: null, accessoryId: null, roomId: null }
const totem = { totemId: TotemType.Lally, ...look, state: needs }
const atServer: UserTotem = { id: TotemType.Lally, ...look, image: 'lally.webp', availableSkins: [] }
const friendship = { level: 2, value: 300, userId: 'ann', levelPrevious: 1 }
const reads = {
  apiGetUserTotem: () => of(atServer),
  apiGetUserTotemState: () => of(needs),
  apiGetUserTotemFriendship: () => of(friendship),
  apiGetUserExperimentTags: () => of([]),
} satisfies Partial<CurrentUserRequests>

const start = (answers: Partial<CurrentUserRequests>, user: Partial<CurrentUserRecord> = { totem }) => {
  simulatedPhone.restart(answers)
  simulatedPhone.currentUser.actions.actualizeUser({ user })
  return simulatedPhone.currentUser.actions
}
const error = () => simulatedPhone.currentUser.store.currentUser.state.error

beforeEach(() => {
  server.events$ = new Subject()
  wsEvents.start('ann')
})

/** A request that waits until the test answers it, the oldest first. */
const aSlowRequest = <Answer>() => {
  const waiting: Subject<Answer>[] = []
  const request = vi.fn((): Observable<Answer> => {
    const answer$ = new Subject<Answer>()
    waiting.push(answer$)
    return answer$
  })
  const answer = async (answer$: Observable<Answer>) => {
    answer$.subscribe(waiting.shift())
    await vi.advanceTimersByTimeAsync(300)
  }
  return { request, answer }
}

describe('a new look', () => {
  it('is shown at once and arrives, however quickly the next one follows', async () => {
    const { request: apiPutUserTotem, answer } = aSlowRequest<RestResponse>()
    const actions = start({ apiPutUserTotem })
    actions.applyTotemCustomization({ eyeId: 'blue', types: [Eye] })
    actions.updateSkin({ skinId: 'flames' })
    actions.applyTotemCustomization({ eyeId: null, types: [Eye] })
    expect(simulatedPhone.user.totem).toMatchObject({ skinId: 'flames', eyeId: null })
    for (const _ of [1, 2, 3]) await answer(successResponse())

    expect(apiPutUserTotem.mock.calls).toEqual([
      ['ann', { totemId: 'lally', eyeId: 'blue', types: ['eye'] }],
      ['ann', { ...totem, eyeId: 'blue', skinId: 'flames' }],
      ['ann', { totemId: 'lally', eyeId: null, types: ['eye'] }],
    ])
    expect(simulatedPhone.user.totem).toEqual({ ...totem, skinId: 'flames', eyeId: null })
  })

  it('that is refused goes back alone', async () => {
    const { request: apiPutUserTotem, answer } = aSlowRequest<RestResponse>()
    const actions = start({ ...reads, apiPutUserTotem })
    actions.applyTotemCustomization({ eyeId: 'blue', types: [Eye] })
    actions.applyTotemCustomization({ accessoryId: 'hat', types: [Accessory] })
    hear(WsEventType.TotemStateChanged, { ...needs, appetite: 90 })
    await answer(errorResponse())
    expect(simulatedPhone.user.totem).toMatchObject({ eyeId: 'brown', accessoryId: 'hat', state: { appetite: 90 } })
    expect(error()).toBe(CurrentUserErrors.Unknown)
    await answer(successResponse())
    expect(simulatedPhone.user.totem).toMatchObject({ eyeId: 'brown', accessoryId: 'hat' })
  })

  it('goes back to what was accepted last when several are refused', async () => {
    const { request: apiPutUserTotem, answer } = aSlowRequest<RestResponse>()
    const actions = start({ ...reads, apiPutUserTotem })
    actions.applyTotemCustomization({ eyeId: 'blue', types: [Eye] })
    actions.applyTotemCustomization({ eyeId: 'green', types: [Eye] })
    await answer(errorResponse())
    expect(simulatedPhone.user.totem?.eyeId).toBe('green')
    await answer(errorResponse())
    expect(simulatedPhone.user.totem?.eyeId).toBe('brown')
  })

  it('isn’t covered by what the back end tells meanwhile, nor stored before it is accepted', async () => {
    const { request: apiPutUserTotem, answer } = aSlowRequest<RestResponse>()
    const actions = start({ ...reads, apiPutUserTotem })
    actions.applyTotemCustomization({ eyeId: 'blue', types: [Eye] })
    actions.fetchUserTotem()
    hear(WsEventType.TotemUpdated, { 'skin-id': null, 'eye-id': 'brown', 'room-id': 'gym' })
    await vi.advanceTimersByTimeAsync(1000)
    expect(simulatedPhone.user.totem).toMatchObject({ eyeId: 'blue' })
    expect(localStorage.getItem(StorageKeys.CurrentUser)).toContain('brown')
    expect(localStorage.getItem(StorageKeys.CurrentUser)).not.toContain('blue')
    await answer(successResponse())
    expect(localStorage.getItem(StorageKeys.CurrentUser)).toContain('blue')
  })

  it('comes over from another phone, also when it has fewer items or another skin', async () => {
    const flames = { ...atServer, skinId: 'flames', eyeId: null }
    const apiGetUserTotem = vi.fn(() => of(flames))
    start({ ...reads, apiGetUserTotem })
    for (const _ of 'ab') {
      hear(WsEventType.TotemUpdated, { 'skin-id': 'flames', 'eye-id': null })
      await vi.advanceTimersByTimeAsync(1000)
    }
    expect(simulatedPhone.user.totem).toMatchObject({ skinId: 'flames', eyeId: null })
    expect(apiGetUserTotem).toHaveBeenCalledOnce()
  })
})

describe('a treat', () => {
  const treats = (count: number) => ({ noodles: { id: 'noodles', count }, crayons: { id: 'crayons', count: 1 } })
  const noodles = { id: 'noodles', activity: '04:00:00' }
  const given = (success = true) => of({ status: 200, response: { success }, xhr: { getResponseHeader: () => null } })
  const tellCount = (count: number) => hear(WsEventType.ConsumablesChanged, { consumables: [{ id: 'noodles', count }] })

  it('is counted once, whether the event or the answer comes first', async () => {
    vi.setSystemTime('2026-05-17T09:30:00Z')
    const { request: apiPostConsumable, answer } = aSlowRequest<RestResponse<{ success: boolean }>>()
    const actions = start({ apiPostConsumable }, { consumables: treats(4) })
    actions.applyConsumable(noodles)
    actions.applyConsumable(noodles)
    actions.applyConsumable({ id: 'crayons', activity: '1.00:00:00' })
    tellCount(3)
    await answer(given())
    expect(simulatedPhone.user.consumables).toEqual(treats(3))

    await answer(given())
    expect(Object.keys(simulatedPhone.user.consumables)).toEqual(['noodles'])
    await answer(given())
    tellCount(2)
    expect(simulatedPhone.user.consumables).toEqual({ noodles: { id: 'noodles', count: 2 } })
    expect(simulatedPhone.user.activities).toEqual([
      { id: 'noodles', expiration: '2026-05-17T13:30:00Z' },
      { id: 'crayons', expiration: '2026-05-18T09:30:00Z' },
      { id: 'noodles', expiration: '2026-05-17T13:30:00Z' },
    ])
  })

  it.each([
    ['there is none left', given(false), undefined],
    ['the back end fails', throwError(() => new RestError('down', 503)), CurrentUserErrors.Unknown],
  ])('changes nothing when %s, and the treats are read again', async (_, answer$, expected) => {
    const apiGetConsumables = () => of({ consumables: [{ id: 'noodles', count: 7 }], activities: [] })
    const actions = start({ apiPostConsumable: () => answer$, apiGetConsumables }, { consumables: treats(3) })
    actions.applyConsumable(noodles)
    expect(simulatedPhone.user.consumables).toEqual(treats(3))
    await advanceClockByOneMinute()
    expect(simulatedPhone.user).toMatchObject({ consumables: { noodles: { count: 7 } }, activities: [] })
    expect(error()).toBe(expected)
  })

  it('given on another phone is seen here, and one given here only once', async () => {
    const activities = [{ id: 'noodles', expiration: '2026-05-17T13:30:00Z' }]
    const apiGetConsumables = () => of({ consumables: [{ id: 'noodles', count: 2 }], activities })
    const { request: apiPostConsumable, answer } = aSlowRequest<RestResponse<{ success: boolean }>>()
    const actions = start({ apiPostConsumable, apiGetConsumables }, { consumables: treats(3) })
    actions.applyConsumable(noodles)
    tellCount(2)
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.activities).toEqual(activities)
    await answer(given())
    expect(simulatedPhone.user.activities).toEqual(activities)
  })

  it('has arrived when there is one less: no answer is waited for, and the next one goes out', async () => {
    let count = 3
    const apiPostConsumable = () => {
      tellCount(--count)
      return NEVER
    }
    const activities = [{ id: 'noodles', expiration: '2026-05-17T13:30:00Z' }]
    const apiGetConsumables = () => of({ consumables: [{ id: 'noodles', count }], activities })
    const actions = start({ apiPostConsumable, apiGetConsumables }, { consumables: treats(3) })
    const outcomes = [outcomeOf(actions.applyConsumable, noodles), outcomeOf(actions.applyConsumable, noodles)]
    await vi.advanceTimersByTimeAsync(100)
    expect(await Promise.all(outcomes)).toEqual(['done', 'done'])
    expect(simulatedPhone.user).toMatchObject({ consumables: { noodles: { count: 1 } }, activities })
  })

  it('stays in sight while the list can’t be read', async () => {
    const apiGetConsumables = vi.fn(errorResponse)
    start({ apiGetConsumables }, { consumables: treats(3) }).fetchConsumables()
    await advanceClockByOneMinute()
    expect(apiGetConsumables).toHaveBeenCalledTimes(4)
    expect(simulatedPhone.user.consumables).toEqual(treats(3))
    expect(error()).toBe(CurrentUserErrors.Unknown)
  })
})

describe('the totem', () => {
  it('comes with its needs and its friendship, each read once', async () => {
    const apiGetUserTotemFriendship = vi.fn(reads.apiGetUserTotemFriendship)
    const actions = start({ ...reads, apiGetUserTotemFriendship }, {})
    actions.fetchUserTotem()
    actions.fetchUserTotemFriendship()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toEqual({ ...totem, friendship })
    expect(apiGetUserTotemFriendship).toHaveBeenCalledOnce()
  })

  it('comes without its needs when they can’t be read, and is asked for again', async () => {
    const outcome = outcomeOf(start({ ...reads, apiGetUserTotemState: errorResponse }, {}).fetchUserTotem, undefined)
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toMatchObject({ totemId: totem.totemId, friendship })
    expect(simulatedPhone.user.totem?.state).toBeUndefined()
    expect(await outcome).toBe('failed')
  })

  it('is null for a user who has none, and unknown after a failure', async () => {
    start({ ...reads, apiGetUserTotem: errorResponse }, {}).fetchUserTotem()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toBeUndefined()
    start({ ...reads, apiGetUserTotem: () => of(undefined) }, {}).fetchUserTotem()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toBeNull()
  })

  it('has needs that only a newer answer changes', async () => {
    const { request: apiGetUserTotemState, answer } = aSlowRequest<typeof needs>()
    start({ apiGetUserTotemState }).fetchUserTotemState()
    hear(WsEventType.TotemStateChanged, { ...needs, appetite: 90 })
    await answer(of(needs))
    expect(simulatedPhone.user.totem?.state?.appetite).toBe(90)
    await answer(of({ ...needs, appetite: 95 }))
    expect(simulatedPhone.user.totem?.state?.appetite).toBe(95)
  })
})

describe('the friendship', () => {
  const grown = vi.fn()
  friendshipGrown$.subscribe(grown)

  it.each<[string, number, ExperimentTags[], number, number]>([
    ['grows', 2, [], 2, 1],
    ['has a level of a later version', 5, [], 3, 0],
    ['is hidden from this user', 2, [ExperimentTags.TotemStateDisabled], 2, 0],
  ])('%s', async (_, level, tags, shown, times) => {
    const actions = start({
      apiGetUserTotemFriendship: () => of({ ...friendship, level }),
      apiGetUserExperimentTags: () => of(tags),
    })
    for (const _again of [1, 2]) {
      simulatedPhone.currentUser.actions.actualizeUser({ user: { totem } }) // as after a new sign-in
      actions.fetchUserTotemFriendship()
      await advanceClockByOneMinute()
    }
    expect(simulatedPhone.user.totem?.friendship?.level).toBe(shown)
    expect(grown).toHaveBeenCalledTimes(times)
    expect(simulatedPhone.user.experimentTags).toBeUndefined()
  })
})

it('tells what the totem has brought', async () => {
  const told = vi.fn()
  const following = totemGiftsReceived$.subscribe(told)
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  start({ apiGetUserTotemGifts: () => of({ rewards }) }).fetchUserTotemGifts()
  await advanceClockByOneMinute()
  expect(told).toHaveBeenCalledExactlyOnceWith({ rewards })
  following.unsubscribe()
})

it('keeps the known totems when they can’t be read, and doesn’t take that for an answer', async () => {
  const apiGetKnownTotems = vi.fn<() => Observable<string[]>>(errorResponse)
  const actions = start({ apiGetKnownTotems, apiPostKnownTotem: () => successResponse() })
  actions.fetchKnownTotems()
  expect(simulatedPhone.currentUser.selectors.knownTotems).toEqual({ totemIds: null, isLoading: true })
  await advanceClockByOneMinute()
  expect(simulatedPhone.currentUser.selectors.knownTotems).toEqual({ totemIds: null, isLoading: false })

  for (const totemId of ['isum', 'lally', 'isum']) actions.updateKnownTotems({ userId: 'ann', totemId })
  await advanceClockByOneMinute()
  actions.fetchKnownTotems()
  await advanceClockByOneMinute()
  expect(simulatedPhone.currentUser.selectors.knownTotemsIds).toEqual(['isum', 'lally'])
})

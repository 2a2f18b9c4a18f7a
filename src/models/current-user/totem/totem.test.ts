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

/**
 * Creates a fake request. Each call waits until the test sends its response. The oldest call gets the first response.
 */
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

describe('a new look of the totem', () => {
  it('is shown before the server has responded', async () => {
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

  it('is rolled back if the request fails', async () => {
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

  it('is rolled back to the accepted look if several requests fail', async () => {
    const { request: apiPutUserTotem, answer } = aSlowRequest<RestResponse>()
    const actions = start({ ...reads, apiPutUserTotem })
    actions.applyTotemCustomization({ eyeId: 'blue', types: [Eye] })
    actions.applyTotemCustomization({ eyeId: 'green', types: [Eye] })
    await answer(errorResponse())
    expect(simulatedPhone.user.totem?.eyeId).toBe('green')
    await answer(errorResponse())
    expect(simulatedPhone.user.totem?.eyeId).toBe('brown')
  })

  it('isn’t overwritten by older data from the server', async () => {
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

  it('from another phone is applied even if it has another skin', async () => {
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

describe('a treat for the totem', () => {
  const treats = (count: number) => ({ noodles: { id: 'noodles', count }, crayons: { id: 'crayons', count: 1 } })
  const noodles = { id: 'noodles', activity: '04:00:00' }
  const given = (success = true) => of({ status: 200, response: { success }, xhr: { getResponseHeader: () => null } })
  const tellCount = (count: number) => hear(WsEventType.ConsumablesChanged, { consumables: [{ id: 'noodles', count }] })

  it('is subtracted from the user’s treats only once', async () => {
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
    ['there are none left', given(false), undefined],
    ['the server fails', throwError(() => new RestError('down', 503)), CurrentUserErrors.Unknown],
  ])('isn’t given when %s', async (_, answer$, expected) => {
    const apiGetConsumables = () => of({ consumables: [{ id: 'noodles', count: 7 }], activities: [] })
    const actions = start({ apiPostConsumable: () => answer$, apiGetConsumables }, { consumables: treats(3) })
    actions.applyConsumable(noodles)
    expect(simulatedPhone.user.consumables).toEqual(treats(3))
    await advanceClockByOneMinute()
    expect(simulatedPhone.user).toMatchObject({ consumables: { noodles: { count: 7 } }, activities: [] })
    expect(error()).toBe(expected)
  })

  it('becomes active only once, even if a server event and the response report it', async () => {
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

  it('counts as given after a server event, even without a response', async () => {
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

  it('stays in the list when the treats can’t be fetched', async () => {
    const apiGetConsumables = vi.fn(errorResponse)
    start({ apiGetConsumables }, { consumables: treats(3) }).fetchConsumables()
    await advanceClockByOneMinute()
    expect(apiGetConsumables).toHaveBeenCalledTimes(4)
    expect(simulatedPhone.user.consumables).toEqual(treats(3))
    expect(error()).toBe(CurrentUserErrors.Unknown)
  })
})

describe('the totem', () => {
  it('is fetched with its needs, such as its appetite', async () => {
    const apiGetUserTotemFriendship = vi.fn(reads.apiGetUserTotemFriendship)
    const actions = start({ ...reads, apiGetUserTotemFriendship }, {})
    actions.fetchUserTotem()
    actions.fetchUserTotemFriendship()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toEqual({ ...totem, friendship })
    expect(apiGetUserTotemFriendship).toHaveBeenCalledOnce()
  })

  it('is shown without its needs if these can’t be fetched', async () => {
    const outcome = outcomeOf(start({ ...reads, apiGetUserTotemState: errorResponse }, {}).fetchUserTotem, undefined)
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toMatchObject({ totemId: totem.totemId, friendship })
    expect(simulatedPhone.user.totem?.state).toBeUndefined()
    expect(await outcome).toBe('failed')
  })

  it('is null for a user without a totem, and undefined if the fetch fails', async () => {
    start({ ...reads, apiGetUserTotem: errorResponse }, {}).fetchUserTotem()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toBeUndefined()
    start({ ...reads, apiGetUserTotem: () => of(undefined) }, {}).fetchUserTotem()
    await advanceClockByOneMinute()
    expect(simulatedPhone.user.totem).toBeNull()
  })

  it('keeps the needs from a server event when an older response arrives', async () => {
    const { request: apiGetUserTotemState, answer } = aSlowRequest<typeof needs>()
    start({ apiGetUserTotemState }).fetchUserTotemState()
    hear(WsEventType.TotemStateChanged, { ...needs, appetite: 90 })
    await answer(of(needs))
    expect(simulatedPhone.user.totem?.state?.appetite).toBe(90)
    await answer(of({ ...needs, appetite: 95 }))
    expect(simulatedPhone.user.totem?.state?.appetite).toBe(95)
  })
})

describe('a new level of the friendship with the totem', () => {
  const grown = vi.fn()
  friendshipGrown$.subscribe(grown)

  it.each<[string, number, ExperimentTags[], number, number]>([
    ['is emitted only once', 2, [], 2, 1],
    ['is limited to the highest known level', 5, [], 3, 0],
    ['isn’t emitted for a user without this feature', 2, [ExperimentTags.TotemStateDisabled], 2, 0],
  ])('%s', async (_, level, tags, shown, times) => {
    const actions = start({
      apiGetUserTotemFriendship: () => of({ ...friendship, level }),
      apiGetUserExperimentTags: () => of(tags),
    })
    for (const _again of [1, 2]) {
      // Removes the friendship level from the phone, as a new sign-in does.
      simulatedPhone.currentUser.actions.actualizeUser({ user: { totem } })
      actions.fetchUserTotemFriendship()
      await advanceClockByOneMinute()
    }
    expect(simulatedPhone.user.totem?.friendship?.level).toBe(shown)
    expect(grown).toHaveBeenCalledTimes(times)
    expect(simulatedPhone.user.experimentTags).toBeUndefined()
  })
})

it('emits the gifts that the totem has brought', async () => {
  const told = vi.fn()
  const following = totemGiftsReceived$.subscribe(told)
  const rewards = { consumables: [], invites: 1, boosts: 0, superlikes: 0 }
  start({ apiGetUserTotemGifts: () => of({ rewards }) }).fetchUserTotemGifts()
  await advanceClockByOneMinute()
  expect(told).toHaveBeenCalledExactlyOnceWith({ rewards })
  following.unsubscribe()
})

it('keeps the list of discovered totems when a fetch fails', async () => {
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

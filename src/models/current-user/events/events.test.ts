import { type Observable, Subject } from 'rxjs'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { ExperimentTags, TotemType, UserTagType, VerificationTag } from '@/core/enums'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import * as news from '../current-user-news'
import type { CurrentUserRecord } from '../current-user-state'
import { advanceClockByOneMinute, annProfile, simulatedPhone, successResponse } from '../testing/simulated-phone'

const server = vi.hoisted(() => ({}) as { events$: Subject<WsEvent> })
vi.mock('@/api/events/connect-to-server-events', () => ({ connectToServerEvents: () => server.events$ }))

const hear = (type: WsEventType, payload: object) => server.events$.next({ type, payload })
const hold = (user: Partial<CurrentUserRecord>) => simulatedPhone.currentUser.actions.actualizeUser({ user })

const told: unknown[] = []
for (const [name, news$] of Object.entries<Observable<unknown>>(news)) {
  news$.subscribe((what) => told.push([name, what]))
}

beforeEach(() => {
  server.events$ = new Subject()
  wsEvents.start('ann')
  told.length = 0
})

const look = { skinId: 'blue', eyeId: 'green', skinToneId: null, accessoryId: 'hat', roomId: null }
const totem = { totemId: TotemType.Lally, ...look }
const treat = (id: string, count: number) => ({ id, count })

it.each<[string, WsEventType, object, Partial<CurrentUserRecord>, Partial<CurrentUserRecord>]>([
  ['updates the experience', WsEventType.UserExperienceUpdated, { experience: 80 }, {}, { experience: 80 }],
  [
    'updates the verification',
    WsEventType.UserVerificationTagReplaced,
    { tags: [VerificationTag.Resend] },
    { verification: null },
    { verification: VerificationTag.Resend },
  ],
  [
    'sets the verification to null when it ends, not to undefined',
    WsEventType.UserVerificationTagReplaced,
    { tags: [] },
    { verification: VerificationTag.Resend },
    { verification: null },
  ],
  [
    'removes the tag that blocks the user',
    WsEventType.UserTagUnset,
    { tag: 'scam' },
    { tags: [UserTagType.Scam, UserTagType.Hidden] },
    { tags: [UserTagType.Hidden] },
  ],
  [
    'doesn’t remove a tag that the user sets on this phone',
    WsEventType.UserTagUnset,
    { tag: 'hidden' },
    { tags: [UserTagType.Hidden] },
    { tags: [UserTagType.Hidden] },
  ],
  [
    'updates the items of the current skin',
    WsEventType.TotemUpdated,
    { 'skin-id': 'blue', 'eye-id': null, 'accessory-id': null, 'room-id': 'gym' },
    { totem },
    { totem: { ...totem, roomId: 'gym' } },
  ],
  [
    'doesn’t change the totem if it is about another skin',
    WsEventType.TotemUpdated,
    { 'skin-id': 'red', 'eye-id': 'black' },
    { totem },
    { totem },
  ],
])('a server event %s', (_, type, payload, before, after) => {
  hold(before)
  hear(type, payload)
  expect(simulatedPhone.user).toMatchObject(after)
})

it('adds new treats at the beginning of the list', () => {
  hold({ consumables: { noodles: treat('noodles', 5), crayons: treat('crayons', 1), sushi: treat('sushi', 1) } })
  hear(WsEventType.ConsumablesChanged, {
    consumables: [treat('sushi', 2), treat('crayons', 0), treat('pancakes', 1)],
  })
  expect(Object.values(simulatedPhone.user.consumables)).toEqual([
    treat('pancakes', 1),
    treat('noodles', 5),
    treat('sushi', 2),
  ])
})

it('moves a totem to the beginning of the list when the user discovers it again', () => {
  for (const id of ['lally', 'isum', 'lally']) hear(WsEventType.TotemsKnownAdded, { 'totem-id': id })
  expect(simulatedPhone.currentUser.selectors.knownTotemsIds).toEqual(['lally', 'isum'])
})

describe('emits news about', () => {
  it('a new level, a badge and a confirmed e-mail address, each once', () => {
    hear(WsEventType.LevelUpdated, { level: 4 })
    hear(WsEventType.BadgeAchieved, { 'badge-id': 'kind' })
    hear(WsEventType.UserTagSet, { tag: 'email.confirmed' })
    hear(WsEventType.UserTagSet, { tag: 'email.confirmed' })
    expect(told).toEqual([
      ['levelAchieved$', { level: 4 }],
      ['badgeAchieved$', { badgeId: 'kind' }],
      ['emailVerified$', { verified: true }],
    ])
    expect(simulatedPhone.fetchTasks).toHaveBeenCalledOnce()
    expect(simulatedPhone.user).toMatchObject({
      level: 4,
      tags: ['email.confirmed'],
      badges: { kind: { status: 'achieved' } },
    })
  })

  it('the confirmed e-mail address only once for a server event and a response', async () => {
    simulatedPhone.restart({
      apiVerifyEmail: () => {
        hear(WsEventType.UserTagSet, { tag: 'email.confirmed' })
        return successResponse()
      },
    })
    simulatedPhone.currentUser.actions.verifyEmail({ token: 'c0ffee' })
    await advanceClockByOneMinute()
    expect(told).toEqual([
      ['emailVerified$', { verified: true }],
      ['confirmationLinkChecked$', { verified: true }],
    ])
  })

  it('a new friendship level only once per account, even after another sign-in', () => {
    const grow = (level: number) =>
      hear(WsEventType.TotemFriendshipLevelChanged, { level, value: 10, 'user-id': 'ann', 'next-level-time': '' })
    hold({ totem })
    grow(1)
    grow(1)
    expect(simulatedPhone.user.totem?.friendship).toEqual({ level: 1, value: 10, userId: 'ann' })
    simulatedPhone.signIn('')
    simulatedPhone.signIn('ann')
    grow(1)
    simulatedPhone.signIn('bob')
    grow(1)
    grow(4) // is ignored, because this version doesn't know such a high level
    hold({ experimentTags: [ExperimentTags.TotemStateLevel2] })
    grow(2)
    expect(told).toEqual([
      ['friendshipGrown$', { level: 1 }],
      ['friendshipGrown$', { level: 1 }],
    ])
  })

  it('the totem’s gifts only if there are any', () => {
    const nothing = { consumables: [], invites: 0, boosts: 0, superlikes: 0 }
    hear(WsEventType.RewardsGranted, { rewards: nothing })
    hear(WsEventType.RewardsGranted, {})
    hear(WsEventType.RewardsGranted, { rewards: { invites: 1 } })
    expect(told).toEqual([['totemGiftsReceived$', { rewards: { ...nothing, invites: 1 } }]])
  })
})

it('ignores most server events while the user is blocked as under age', () => {
  hold({ ...annProfile, tags: [UserTagType.Scam] })
  initialLocalStorage[StorageKeys.BlockedByAge] = true
  hear(WsEventType.LevelUpdated, { level: 4 })
  hear(WsEventType.UserTagUnset, { tag: 'scam' })
  expect(simulatedPhone.user).toMatchObject({ tags: [] })
  expect(told).toEqual([])

  initialLocalStorage[StorageKeys.BlockedByAge] = false
  hear(WsEventType.LevelUpdated, { level: 4 })
  expect(simulatedPhone.user.level).toBe(4)
})

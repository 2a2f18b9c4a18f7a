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
  ['experience', WsEventType.UserExperienceUpdated, { experience: 80 }, {}, { experience: 80 }],
  [
    'a verification',
    WsEventType.UserVerificationTagReplaced,
    { tags: [VerificationTag.Resend] },
    { verification: null },
    { verification: VerificationTag.Resend },
  ],
  [
    'the end of a verification, which isn’t the same as never having read it',
    WsEventType.UserVerificationTagReplaced,
    { tags: [] },
    { verification: VerificationTag.Resend },
    { verification: null },
  ],
  [
    'the end of a block',
    WsEventType.UserTagUnset,
    { tag: 'scam' },
    { tags: [UserTagType.Scam, UserTagType.Hidden] },
    { tags: [UserTagType.Hidden] },
  ],
  [
    'a tag that the user sets here',
    WsEventType.UserTagUnset,
    { tag: 'hidden' },
    { tags: [UserTagType.Hidden] },
    { tags: [UserTagType.Hidden] },
  ],
  [
    'new items for the skin shown',
    WsEventType.TotemUpdated,
    { 'skin-id': 'blue', 'eye-id': null, 'accessory-id': null, 'room-id': 'gym' },
    { totem },
    { totem: { ...totem, roomId: 'gym' } },
  ],
  ['items for another skin', WsEventType.TotemUpdated, { 'skin-id': 'red', 'eye-id': 'black' }, { totem }, { totem }],
])('takes over %s', (_, type, payload, before, after) => {
  hold(before)
  hear(type, payload)
  expect(simulatedPhone.user).toMatchObject(after)
})

it('keeps the order of the treats, with new ones in front', () => {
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

it('puts a totem that was met again in front, once', () => {
  for (const id of ['lally', 'isum', 'lally']) hear(WsEventType.TotemsKnownAdded, { 'totem-id': id })
  expect(simulatedPhone.currentUser.selectors.knownTotemsIds).toEqual(['lally', 'isum'])
})

describe('tells', () => {
  it('of a level, a badge and a confirmed address, each once', () => {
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

  it('once that the link of the e-mail has confirmed the address, also when the event overtakes the answer', async () => {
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
      ['emailLinkAnswered$', { verified: true }],
    ])
  })

  it('of a friendship level once per account, also after a new sign-in', () => {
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
    grow(4) // more than there are
    hold({ experimentTags: [ExperimentTags.TotemStateLevel2] })
    grow(2)
    expect(told).toEqual([
      ['friendshipGrown$', { level: 1 }],
      ['friendshipGrown$', { level: 1 }],
    ])
  })

  it('of gifts, when there are any', () => {
    const nothing = { consumables: [], invites: 0, boosts: 0, superlikes: 0 }
    hear(WsEventType.RewardsGranted, { rewards: nothing })
    hear(WsEventType.RewardsGranted, {})
    hear(WsEventType.RewardsGranted, { rewards: { invites: 1 } })
    expect(told).toEqual([['totemGiftsReceived$', { rewards: { ...nothing, invites: 1 } }]])
  })
})

it('hears only of the end of the block while the user is too young', () => {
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

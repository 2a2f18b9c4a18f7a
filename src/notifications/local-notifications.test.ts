import type { NavigationState } from '@react-navigation/native'
import { BehaviorSubject, Subject } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import type { ChatMessage, UserEvent } from '@/api/rest/records'
import { FeatureResolver } from '@/core/configuration'
import { emailChanged$, isEmailChanging$, passwordChanged$ } from '@/models/auth/auth-news'
import { reuseMatchScreenIfOpen } from '@/navigation/match-screens'
import { navigationStateSubject, navigator } from '@/navigation/navigator'
import { createBannerTimer } from './banner-timer'
import { type LocalNotification, NotificationType } from './local-notification'
import { LocalNotifications } from './local-notifications'

const server = vi.hoisted(() => ({}) as { events$: Subject<WsEvent> })
vi.mock('@/api/events/connect-to-server-events', () => ({ connectToServerEvents: () => server.events$ }))
const phone = vi.hoisted(() => ({}) as { active$: BehaviorSubject<boolean> })
vi.mock('@/core/session', async () => {
  const { defer } = await import('rxjs')
  return {
    Session: {
      active$: defer(() => phone.active$),
      get active() {
        return phone.active$.value
      },
    },
  }
})

const blockedUsers = vi.hoisted(() => [] as string[])
vi.mock('@/context', async () => ({
  context: {
    blockedUsers: { selectors: { blockedUsers } },
    groupChats: {
      actions: { joinGroup: { type: '' } },
      selectors: { availableGroupsIds$: (await import('rxjs')).NEVER },
    },
    contacts: { store: { contacts: { state: { people: { isListed: () => false } } } } },
  },
}))

const { EmailChanged, PasswordChanged, PhotoSent } = NotificationType
const notify = (...types: (typeof EmailChanged | typeof PasswordChanged | typeof PhotoSent)[]) => {
  for (const type of types) LocalNotifications.notify({ type, payload: null })
}

const lookAt = (name: string, params?: object) => {
  const state: NavigationState = {
    key: '',
    index: 0,
    routeNames: [],
    routes: [{ key: '', name, params }],
    type: '',
    stale: false,
  } as const
  navigator.getRootState = () => state
  navigationStateSubject.next(state)
}

/** The notices that were shown, each with the time at which it appeared. */
const seen: [time: number, type?: NotificationType, what?: LocalNotification][] = []
const timesSeen = () => seen.map(([time, type]) => [time, type])
const kindsSeen = () => seen.map(([, type]) => type)

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  phone.active$ = new BehaviorSubject(true)
  lookAt('Swipes')
  LocalNotifications.start()
  const screen = LocalNotifications.notification$.subscribe((notification) => {
    seen.push([Date.now(), notification?.type, notification])
    if (notification)
      createBannerTimer(notification, { getOffset: () => 0, slideTo: () => {}, onGone: () => {} }).show()
  })
  seen.length = 0
  return () => screen.unsubscribe()
})
afterEach(() => {
  LocalNotifications.stop()
  vi.useRealTimers()
})

it('shows one notice after another', () => {
  notify(EmailChanged, PhotoSent)
  passwordChanged$.next()
  vi.advanceTimersByTime(60_000)
  expect(timesSeen()).toEqual([
    [0, EmailChanged],
    [5350, PhotoSent],
    [10_700, PasswordChanged],
  ])
})

it('delays notices until the application is in the foreground', () => {
  phone.active$.next(false)
  notify(EmailChanged, PhotoSent)
  vi.advanceTimersByTime(60_000)
  expect(seen).toEqual([])

  phone.active$.next(true)
  vi.advanceTimersByTime(6000)
  expect(kindsSeen()).toEqual([EmailChanged, PhotoSent])
})

it('shows a single notice for several likes after a time in the background', () => {
  const payload = { timestamp: new Date(Date.now() - 300_000).toISOString() } as UserEvent
  const hearOfLike = () => LocalNotifications.notify({ type: NotificationType.Like, payload })
  phone.active$.next(false)
  hearOfLike()
  hearOfLike()
  phone.active$.next(true)
  hearOfLike() // receives an older like late, as after a lost connection
  hearOfLike()
  vi.advanceTimersByTime(60_000)
  expect(kindsSeen()).toEqual([NotificationType.Like])
})

it('shows only one reminder for each group after a time in the background', () => {
  phone.active$.next(false)
  for (const groupId of ['a', 'b', 'a', 'b', 'a']) {
    LocalNotifications.notify({ type: NotificationType.GroupMessageAuto, payload: { groupId } })
  }
  phone.active$.next(true)
  vi.advanceTimersByTime(60_000)
  expect(seen.map(([, , notification]) => notification?.payload)).toEqual([{ groupId: 'b' }, { groupId: 'a' }])
})

it('hides a visible notice that is no longer true', () => {
  notify(EmailChanged, PhotoSent)
  LocalNotifications.withdraw(PhotoSent)
  LocalNotifications.withdraw(EmailChanged)
  expect(timesSeen()).toEqual([
    [0, EmailChanged],
    [0, undefined],
    [0, PhotoSent],
  ])
})

it('removes the notices for the previous user', () => {
  notify(EmailChanged, PhotoSent)
  LocalNotifications.start()
  vi.advanceTimersByTime(60_000)
  notify(PasswordChanged)
  expect(kindsSeen()).toEqual([EmailChanged, undefined, PasswordChanged])
})

describe('a message', () => {
  const texts = () =>
    seen.flatMap(([, , notification]) =>
      notification?.type === NotificationType.Message ? [notification.payload.text] : [],
    )
  const hear = (sender: string, text: string, secondsAgo = 0) => {
    const payload = { sender, text, timestamp: Date.now() / 1000 - secondsAgo } as ChatMessage
    LocalNotifications.notify({ type: NotificationType.Message, payload })
  }

  it('has its own notice while the application is in the foreground', () => {
    hear('bob', 'Hi')
    hear('bob', 'How are you?')
    expect(texts()).toEqual(['Hi'])
    vi.advanceTimersByTime(60_000)
    expect(texts()).toEqual(['Hi', 'How are you?'])
  })

  it('isn’t shown after a long wait if the chat has a newer message', () => {
    for (let number = 1; number <= 40; number += 1) hear('bob', `News ${number}`)
    vi.advanceTimersByTime(60_000)
    expect(texts()).toEqual(['News 1', 'News 2', 'News 40'])
  })

  it.each([
    ['its own chat', 'Chat', { userId: 'eve' }, ['Hi', 'Good morning']],
    ['another chat', 'Chat', { userId: 'bob' }, ['Hi', 'Hello', 'Good morning']],
    ['the list of chats', 'Contacts', undefined, ['Hi']],
  ])('is shown only if the user hasn’t seen it yet (open screen: %s)', (_, route, params, told) => {
    hear('bob', 'Hi')
    hear('eve', 'Hello')
    hear('ian', 'Good morning')
    lookAt(route, params)
    vi.advanceTimersByTime(60_000)
    expect(texts()).toEqual(told)
  })

  it('is shown after a time in the background if it is the chat’s newest message', () => {
    phone.active$.next(false)
    hear('bob', 'Hi')
    hear('eve', 'Hello')
    hear('bob', 'Are you there?')
    phone.active$.next(true)
    hear('eve', 'See you', 300) // receives an older message late, as after a lost connection
    vi.advanceTimersByTime(60_000)
    expect(texts()).toEqual(['Are you there?', 'See you'])
  })

  it.each(['Chat', 'GroupChat', 'Contacts'])('isn’t shown on the screen %s', (route) => {
    hear('bob', 'Hi')
    lookAt(route)
    hear('bob', 'Hello?')
    LocalNotifications.notify({ type: NotificationType.Like, payload: {} as UserEvent })
    vi.advanceTimersByTime(60_000)
    expect(kindsSeen()).toEqual([NotificationType.Message, NotificationType.Like])
  })
})

const aMessage = { id: '1', sender: 'bob', status: 1, timestamp: 0 }
const aMatch = { type: 'match', 'user-id': 'ann', 'holder-id': 'bob' }

it.each<[string, WsEventType, object, NotificationType[]]>([
  ['a boost', WsEventType.UserTagSet, { 'user-id': 'ann', tag: 'boost' }, [NotificationType.ProfileBoosted]],
  [
    'the end of a boost',
    WsEventType.UserTagUnset,
    { 'user-id': 'ann', tag: 'boost' },
    [NotificationType.ProfileBoostEnded],
  ],
  ['a boost of another person', WsEventType.UserTagSet, { 'user-id': 'bob', tag: 'boost' }, []],
  [
    'a boost tag from another person',
    WsEventType.UserTagSet,
    { 'holder-id': 'bob', 'user-id': 'ann', tag: 'boost' },
    [],
  ],
  [
    'an e-mail address to confirm',
    WsEventType.UserTagUnset,
    { tag: 'email.confirmed' },
    [NotificationType.EmailVerification],
  ],
  [
    'a verified photo',
    WsEventType.UserVerificationTagReplaced,
    { tags: ['verified'] },
    [NotificationType.PhotoVerified],
  ],
  ['a message', WsEventType.Message, aMessage, [NotificationType.Message]],
  ['the user’s own message', WsEventType.Message, { ...aMessage, sender: 'ann' }, []],
  ['a message that wasn’t paid for', WsEventType.Message, { ...aMessage, status: 2 }, []],
  ['a like', WsEventType.UserEventsAdded, { ...aMatch, type: 'like.user' }, [NotificationType.Like]],
  ['a match', WsEventType.UserEventsAdded, aMatch, [NotificationType.Match]],
  ['a new star', WsEventType.UserEventsAdded, { ...aMatch, type: 'star' }, []],
  ['a used invite', WsEventType.InvitesChanged, { change: -1, balance: 4 }, [NotificationType.InvitesChanged]],
  ['new invites', WsEventType.InvitesChanged, { change: 5, balance: 9 }, []],
  ['a required verification photo', WsEventType.UserVerificationTagReplaced, { tags: ['required', 'verified'] }, []],
])('shows the right notices for %s', (_, type, payload, notices) => {
  server.events$ = new Subject()
  api.setCredentials({ userId: 'ann', token: '' })
  wsEvents.start('ann')
  const following = LocalNotifications.startAuthorized()
  server.events$.next({ type, payload })
  // Sends a message twice, as the server sometimes does.
  if (type === WsEventType.Message) server.events$.next({ type, payload })
  vi.advanceTimersByTime(1000)
  following.unsubscribe()
  server.events$.next({ type, payload })
  vi.advanceTimersByTime(60_000)
  expect(kindsSeen()).toEqual(notices)
})

it('shows first that the e-mail address has changed, and then asks to confirm it', () => {
  server.events$ = new Subject()
  wsEvents.start('ann')
  const following = LocalNotifications.startAuthorized()
  isEmailChanging$.next(true)
  server.events$.next({ type: WsEventType.UserTagUnset, payload: { tag: 'email.confirmed' } })
  emailChanged$.next()
  isEmailChanging$.next(false)
  vi.advanceTimersByTime(60_000)
  following.unsubscribe()
  expect(kindsSeen()).toEqual([EmailChanged, NotificationType.EmailVerification])
})

it('shows no notices about blocked people', () => {
  notify(EmailChanged)
  for (const userId of ['bob', 'mia']) {
    const message = { sender: userId, timestamp: 0 } as ChatMessage
    const event = { 'user-id': 'ann', 'holder-id': userId } as UserEvent
    LocalNotifications.notify({ type: NotificationType.Message, payload: message })
    LocalNotifications.notify({ type: NotificationType.Like, payload: event })
    LocalNotifications.notify({ type: NotificationType.Match, payload: event })
  }
  blockedUsers.push('mia')
  vi.advanceTimersByTime(60_000)
  expect(kindsSeen()).toEqual([EmailChanged, NotificationType.Message, NotificationType.Like, NotificationType.Match])
  expect(JSON.stringify(seen)).not.toContain('mia')
})

describe('a match', () => {
  const hearOf = (userId: string) => {
    api.setCredentials({ userId: 'ann', token: '' })
    const payload = { 'user-id': 'ann', 'holder-id': userId } as UserEvent
    LocalNotifications.notify({ type: NotificationType.Match, payload })
  }
  const people = () => seen.map(([, , notice]) => Object(notice?.payload)['holder-id'])

  it('has no notice if the user has already seen its screen', () => {
    lookAt('MatchCongratulationsDeeplinkModal', { attendeeId: 'ian' })
    hearOf('ian')
    reuseMatchScreenIfOpen(['MatchCongratulationsDeeplinkModal', { attendeeId: 'ian' }])
    lookAt('Swipes')
    hearOf('ian')
    hearOf('eve')
    vi.advanceTimersByTime(60_000)
    expect(people()).toEqual(['eve'])
  })

  it('has no notice while the screen of another match is open', () => {
    phone.active$.next(false)
    for (const userId of ['bob', 'eve', 'ian']) hearOf(userId)
    phone.active$.next(true)
    lookAt('MatchCongratulationsDeeplinkModal', { attendeeId: 'ian' })
    vi.advanceTimersByTime(300_000)
    expect(seen).toEqual([])
    lookAt('Swipes')
    vi.advanceTimersByTime(60_000)
    expect(people()).toEqual(['eve'])
  })
})

it.each([
  ['a like that makes a match', {}, [NotificationType.Match]],
  ['a perfect match, which has its own popup', { meta: { 'ideal-match': { type: 'lovers', percent: 90 } } }, []],
])('shows no extra notice for %s', (_, payload, notices) => {
  vi.spyOn(FeatureResolver, 'innerResolve').mockReturnValue(true)
  server.events$ = new Subject()
  api.setCredentials({ userId: 'ann', token: '' })
  wsEvents.start('ann')
  const following = LocalNotifications.startAuthorized()
  for (const type of ['like.user', 'match']) {
    server.events$.next({ type: WsEventType.UserEventsAdded, payload: { ...aMatch, type, payload } })
  }
  vi.advanceTimersByTime(60_000)
  following.unsubscribe()
  expect(kindsSeen()).toEqual(notices)
})

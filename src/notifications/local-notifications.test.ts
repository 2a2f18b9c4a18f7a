import { BehaviorSubject, Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type WsEvent, WsEventType, wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { passwordChanged$ } from '@/models/auth/auth-news'
import { navigator } from '@/navigation/navigator'
import { createStay } from './banner-stay'
import { type LocalNotification, NotificationType } from './local-notification'
import { LocalNotifications } from './local-notifications'

const server = vi.hoisted(() => ({}) as { events$: Subject<WsEvent> })
vi.mock('@/api/events/web-socket-connection', () => ({ webSocketConnection: () => server.events$ }))
const phone = vi.hoisted(() => ({}) as { active$: BehaviorSubject<boolean> })
vi.mock('@/core/session', () => ({
  Session: {
    get active$() {
      return phone.active$
    },
  },
}))

const { EmailChanged, PasswordChanged, PhotoSent } = NotificationType
const notify = (...types: (typeof EmailChanged | typeof PasswordChanged | typeof PhotoSent)[]) => {
  for (const type of types) LocalNotifications.notify({ type, payload: null })
}

/** What the person sees, and when. */
const seen: [time: number, what: LocalNotification['type'] | undefined][] = []
const kindsSeen = () => seen.map(([, type]) => type)

beforeEach(() => {
  vi.useFakeTimers({ now: 0 })
  phone.active$ = new BehaviorSubject(true)
  navigator.getRootState = () => ({
    key: '',
    index: 0,
    routeNames: [],
    routes: [{ key: '', name: 'App' }],
    type: '',
    stale: false,
  })
  LocalNotifications.start()
  const screen = LocalNotifications.notification$.subscribe((notification) => {
    seen.push([Date.now(), notification?.type])
    if (notification) createStay(notification, { getOffset: () => 0, slideTo: () => {}, onGone: () => {} }).show()
  })
  seen.length = 0
  return () => screen.unsubscribe()
})
afterEach(() => {
  LocalNotifications.stop()
  vi.useRealTimers()
})

it('shows one notice after the other, each for its full time and once', () => {
  notify(EmailChanged, PhotoSent)
  passwordChanged$.next()
  vi.advanceTimersByTime(60_000)
  expect(seen).toEqual([
    [0, EmailChanged],
    [5350, PhotoSent],
    [10_700, PasswordChanged],
  ])
})

it('keeps what is raised in the background until somebody looks', () => {
  phone.active$.next(false)
  notify(EmailChanged, PhotoSent)
  vi.advanceTimersByTime(60_000)
  expect(seen).toEqual([])

  phone.active$.next(true)
  vi.advanceTimersByTime(6000)
  expect(kindsSeen()).toEqual([EmailChanged, PhotoSent])
})

it('takes back what has been put right, and nothing else', () => {
  notify(EmailChanged, PhotoSent)
  LocalNotifications.withdraw(PhotoSent)
  LocalNotifications.withdraw(EmailChanged)
  expect(seen).toEqual([
    [0, EmailChanged],
    [0, undefined],
    [0, PhotoSent],
  ])
})

it('leaves nothing for the next person, and goes on for them', () => {
  notify(EmailChanged, PhotoSent)
  LocalNotifications.start()
  vi.advanceTimersByTime(60_000)
  notify(PasswordChanged)
  expect(kindsSeen()).toEqual([EmailChanged, undefined, PasswordChanged])
})

it.each<[string, WsEventType, object, NotificationType[]]>([
  ['a boost', WsEventType.UserTagSet, { 'user-id': 'ann', tag: 'boost' }, [NotificationType.ProfileBoosted]],
  ['its end', WsEventType.UserTagUnset, { 'user-id': 'ann', tag: 'boost' }, [NotificationType.ProfileBoostEnded]],
  ['a boost of somebody else', WsEventType.UserTagSet, { 'user-id': 'bob', tag: 'boost' }, []],
  ['a tag that somebody gave', WsEventType.UserTagSet, { 'holder-id': 'bob', 'user-id': 'ann', tag: 'boost' }, []],
  ['an address to confirm', WsEventType.UserTagUnset, { tag: 'email.confirmed' }, [NotificationType.EmailVerification]],
  [
    'a verified photo',
    WsEventType.UserVerificationTagReplaced,
    { tags: ['verified'] },
    [NotificationType.PhotoVerified],
  ],
  ['a photo to take', WsEventType.UserVerificationTagReplaced, { tags: ['required', 'verified'] }, []],
])('hears of %s while somebody is signed in', (_, type, payload, notices) => {
  server.events$ = new Subject()
  api.setCredentials({ userId: 'ann', token: '' })
  wsEvents.start('ann')
  const following = LocalNotifications.startAuthorized()
  server.events$.next({ type, payload })
  following.unsubscribe()
  server.events$.next({ type, payload })
  vi.advanceTimersByTime(60_000)
  expect(kindsSeen()).toEqual(notices)
})

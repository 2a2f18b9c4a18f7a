import { BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { api } from '@/api/rest'
import { serverReachable$ } from '@/core/retries'
import { initialLocalStorage, StorageKeys, store } from '@/core/storage'
import { setCredentials } from '@/models/auth/credentials'
import { loginState } from '@/models/auth/login-state'
import { testSession } from '@/models/testing/test-session'
import { endSessions } from '../../../server/world/sessions'
import { DeviceTokenApi } from './device-token-api'
import { handleBackgroundPush } from './handle-background-push'
import { PushAddressRemovals } from './push-address-removals'
import { PushNotificationsActionsHandler } from './push-notifications-actions-handler'
import { PushNotificationsHandler } from './push-notifications-handler'
import { PushNotificationsOpeningService } from './push-notifications-opening-service'
import { PushNotificationsUpdateToken } from './push-notifications-update-token'
import { StreamingPushLogger } from './streaming-push-logger'

const { user, phone, getJWT, openPush, sendMessage } = vi.hoisted(() => ({
  user: {} as { userId$: BehaviorSubject<string>; jwt$: BehaviorSubject<string>; jwt: string },
  phone: { badge: 0, shown: [] as object[], tokens: 1, verification: undefined as string | undefined },
  getJWT: vi.fn(),
  openPush: vi.fn(),
  sendMessage: vi.fn(({ options }: { options: { finalize: () => void } }) => options.finalize()),
}))
vi.mock('@/context/launch-context', () => ({
  launchContext: { auth: { selectors: user }, streaming: { selectors: user, actions: { getJWT } } },
}))
vi.mock('@/context', () => ({
  context: { currentUser: { selectors: { user: phone } }, messages: { actions: { sendMessage } } },
}))
vi.mock('@/navigation/links/open-link', () => ({ openScreenForPush: openPush }))
vi.mock('@/platform/device/platform-name', () => ({ platformName: () => 'android' }))
vi.mock('@/platform/pushes/pushes', () => ({
  pushes: {
    register: async () => PushNotificationsHandler.onRegister({ token: `phone${phone.tokens}` }),
    unregister: async () => {
      phone.tokens += 1
    },
    clear: async () => {},
    hide: async () => {},
    show: async (notification: object) => void phone.shown.push(notification),
    getBadge: async () => phone.badge,
    setBadge: async (count: number) => {
      phone.badge = count
    },
  },
}))

const me = () => testSession.person('Anna')
const calls = () => testSession.backEnd.world.deviceCalls.map(({ method, params }) => ({ method, params }))

beforeEach(async () => {
  const { jwt } = await api.streaming(testSession.userId).identity.get()
  Object.assign(user, { userId$: new BehaviorSubject(testSession.userId), jwt$: new BehaviorSubject(jwt) })
  Object.assign(phone, { badge: 0, shown: [], tokens: 1 })
  initialLocalStorage[StorageKeys.ApiCPSHost] = `push.${testSession.backEnd.domain}`
  loginState.setLoggedIn(true)
  vi.clearAllMocks()
})
afterEach(() => PushNotificationsHandler.token$.next(''))

/** Waits until the check succeeds. Retries happen at once, without a pause. */
const soon = (check: () => void) =>
  vi.waitFor(() => {
    serverReachable$.next()
    check()
  })

describe('the push address of this phone', () => {
  const signOut = () => {
    const { value: jwt } = user.jwt$
    user.userId$.next('')
    loginState.setLoggedIn(false)
    PushNotificationsUpdateToken.stop()
    PushNotificationsUpdateToken.deleteFCMTokenForUser(testSession.userId, jwt)
    api.clearCredentials()
  }

  it('is registered until the sign-out', async () => {
    testSession.backEnd.faults.fail({ host: 'push' }, 503, 1)
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(me().pushAddresses).toEqual(['phone1@android']))
    const params = { platform: 'android', type: 'default', address: 'phone1' }
    await soon(() => expect(calls()).toEqual([{ method: 'cps.addDevice', params }]))

    testSession.backEnd.faults.fail({ path: /delete$/ }, 503, 1)
    signOut()
    await soon(() => expect(me().pushAddresses).toEqual([]))
    expect(calls().at(-1)).toEqual({ method: 'cps.removeDevice', params: { address: 'phone1' } })
  })

  it('is registered with a new streaming token if the old token has expired', async () => {
    user.jwt = 'over'
    user.jwt$.next(user.jwt)
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(getJWT).toHaveBeenCalledOnce())
    expect(calls()).toMatchObject([{ method: 'cps.addDevice' }])
    const pushService = { host: 'push' }
    const end = testSession.backEnd.faults.silence(pushService)
    signOut()
    await vi.waitFor(() => expect(testSession.backEnd.requests.find(pushService)).toHaveLength(3))
    end()
    await PushAddressRemovals.resume()
    await vi.waitFor(() => expect(calls()).toMatchObject([{}, { method: 'cps.removeDevice' }]))
  })

  it('is removed after a restart if the server didn’t respond before', async () => {
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(me().pushAddresses).toHaveLength(1))
    const removals = { path: /delete$/ }
    const end = testSession.backEnd.faults.silence(removals)
    signOut()
    await vi.waitFor(() => expect(testSession.backEnd.requests.find(removals)).toHaveLength(1))
    end()
    await PushAddressRemovals.resume()
    await vi.waitFor(() => expect(me().pushAddresses).toEqual([]))
  })

  it('is replaced if the server refuses to remove it', async () => {
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(me().pushAddresses).toEqual(['phone1@android']))
    endSessions(testSession.backEnd.world, testSession.userId)
    signOut()
    await vi.waitFor(() => expect(phone.tokens).toBe(2))
    expect(PushNotificationsHandler.token$.value).toBe('')

    await testSession.signIn('newcomer@example.org')
    loginState.setLoggedIn(true)
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(testSession.person('Nina').pushAddresses).toEqual(['phone2@android']))
  })

  it('isn’t removed if the same user signs in again', async () => {
    PushNotificationsUpdateToken.start()
    await vi.waitFor(() => expect(me().pushAddresses).toHaveLength(1))
    const removals = { path: /delete$/ }
    testSession.backEnd.faults.fail(removals, 503, 1)
    signOut()
    await vi.waitFor(() => expect(testSession.backEnd.requests.find(removals)).toHaveLength(1))
    user.userId$.next(testSession.userId)
    for (let time = 0; time < 10; time += 1) {
      serverReachable$.next()
      await new Promise((passed) => setTimeout(passed, 20))
    }
    expect(testSession.backEnd.requests.find(removals)).toHaveLength(1)
  })
})

it('opens the screen of a tapped push only once', async () => {
  const streamed = { uri: 'likes', cpsBadge: '', notificationId: '1', data: { notificationId: '2' } }
  // The push arrives before the service starts, as if the push had launched the application.
  PushNotificationsHandler.onNotification({ data: streamed })
  PushNotificationsOpeningService.start()
  PushNotificationsOpeningService.stop()
  PushNotificationsOpeningService.start()
  PushNotificationsHandler.onNotification({ data: { uri: 'dialogs/7' } })
  PushNotificationsOpeningService.stop()

  expect(openPush.mock.calls).toEqual([['likes'], ['dialogs/7']])
  const params = { notificationId: '2', notification: streamed, platform: 'android', type: 'opened' }
  await vi.waitFor(() => expect(calls()).toEqual([{ method: 'cps.log', params }]))
})

it('reports a tapped push only if a user is signed in', () => {
  const sendLog = vi.spyOn(DeviceTokenApi, 'sendLog')
  loginState.setLoggedIn(false)
  StreamingPushLogger.log('opened', { notificationId: '1' })
  loginState.setLoggedIn(true)
  expect(sendLog).not.toHaveBeenCalled()
  StreamingPushLogger.log('opened', { notificationId: '2' })
  expect(sendLog).toHaveBeenCalledOnce()
})

it.each([
  { isSignedIn: true, replyTo: '7', replyText: 'On my way', isSent: true },
  { isSignedIn: false, replyTo: '7', replyText: 'On my way', isSent: false },
  { isSignedIn: true, replyTo: '../7', replyText: 'On my way', isSent: false },
  { isSignedIn: true, replyTo: '7', replyText: ' ', isSent: false },
  { isSignedIn: true, replyTo: '7', replyText: 'On my way', isSent: false, verification: 'required' },
])('sends only valid replies from notifications: %o', async (reply) => {
  const { isSignedIn, replyTo, replyText, isSent, verification } = reply
  Object.assign(phone, { badge: 3, verification })
  loginState.setLoggedIn(null as never)
  const replying = PushNotificationsActionsHandler.onAction({ action: 'Reply', data: { replyTo }, replyText })
  expect(sendMessage).not.toHaveBeenCalled()
  loginState.setLoggedIn(isSignedIn)
  await replying
  const message = { type: 'text', content: replyText }
  expect(sendMessage.mock.calls).toMatchObject(isSent ? [[{ userId: replyTo, message }]] : [])
  expect(phone.badge).toBe(isSent ? 2 : 3)
})

it('shows background pushes only while a user is signed in', async () => {
  await handleBackgroundPush({ data: { title: 'Ben', text: 'Hi', badge: '1' } })
  expect(phone).toMatchObject({ badge: 0, shown: [] })
  await setCredentials(testSession.userId, 'token')
  await store(StorageKeys.CommonBadgeCount, 2)
  const badges: number[] = []
  for (const data of [{ cpsBadge: '3' }, { badge: '1' }, { cpsBadge: '' }]) {
    await handleBackgroundPush({ data })
    badges.push(phone.badge)
  }
  expect(badges).toEqual([5, 4, 4])

  phone.shown = []
  await handleBackgroundPush({ data: { title: 'Ben', text: 'Hi', image: '/ben.png', replyTo: '7' } })
  expect(phone.shown).toMatchObject([
    {
      title: 'Ben',
      message: 'Hi',
      largeIconUrl: expect.stringMatching(/^http.*\/ben\.png$/),
      reply: { action: 'Reply', placeholder: 'Write your response...' },
    },
  ])
})

import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { LoadState, outcomeOf } from '@/core/framework'
import { initialLocalStorage, load, StorageKeys } from '@/core/storage'
import { testSession } from '@/models/testing/test-session'
import { createNotificationsModel } from './create-notifications-model'

const subscriptionsOf = { path: /^\/notifications\/subscriptions/ }
const GROUP = '5f0c2b'

let model: ReturnType<typeof createNotificationsModel>
const state = () => model.store.notifications.state
const me = () => testSession.person('Anna')
const fetch = () => outcomeOf(model.actions.fetchNotificationSubscriptions, undefined)
const update = (subscriptions: Record<string, number>) =>
  outcomeOf(model.actions.updateNotificationSubscriptions, { subscriptions })

beforeEach(() => {
  model = createNotificationsModel(testSession)
})
afterEach(() => model.dispose())

it('fetches the push settings again only after a failed fetch', async () => {
  me().subscriptions.match = 0
  testSession.backEnd.faults.fail(subscriptionsOf, 500, 1)
  expect(await fetch()).toBe('failed')
  expect(state().notificationSubscriptions).toMatchObject({ match: 1, 'like-user': 1 })

  await fetch()
  await fetch()
  expect(state().notificationSubscriptions).toMatchObject({ match: 0, 'like-user': 1 })
  expect(testSession.backEnd.requests.find(subscriptionsOf)).toHaveLength(2)
})

it('rolls back only the push settings whose request has failed', async () => {
  await fetch()
  testSession.backEnd.faults.fail({ ...subscriptionsOf, method: 'PATCH' }, 500, 1)
  const refused = update({ match: 0 })
  expect(state().notificationSubscriptions).toMatchObject({ match: 0 })
  const accepted = update({ 'like-user': 0 })

  expect(await Promise.all([refused, accepted])).toEqual(['failed', 'done'])
  expect(state().notificationSubscriptions).toMatchObject({ match: 1, 'like-user': 0 })
  expect(me().subscriptions).toMatchObject({ match: 1, 'like-user': 0 })
})

it('restores the push settings after a restart', async () => {
  await fetch()
  const end = testSession.backEnd.faults.silence({ ...subscriptionsOf, method: 'PATCH' })
  update({ match: 0 })
  initialLocalStorage[StorageKeys.NotificationsConfig] = await load(StorageKeys.NotificationsConfig)
  const next = createNotificationsModel(testSession)
  expect(next.store.notifications.state).toMatchObject({
    notificationSubscriptions: { 'like-user': 1 },
    notificationSubscriptionsUpdateState: LoadState.Initial,
  })
  next.dispose()
  end()
})

it('keeps a group chat muted if the server can’t unmute it', async () => {
  const { updateGroupChatNotificationStatus, fetchGroupChatNotificationStatus } = model.actions
  await outcomeOf(updateGroupChatNotificationStatus, { groupId: GROUP, isMuted: true })
  expect(me().mutedGroups).toEqual([GROUP])

  testSession.backEnd.faults.fail({ path: /mute$/ }, 500, 2)
  await outcomeOf(updateGroupChatNotificationStatus, { groupId: GROUP, isMuted: false })
  await outcomeOf(fetchGroupChatNotificationStatus, { groupId: GROUP })
  expect(model.selectors.groupChatNotificationsState).toEqual({ [GROUP]: true })

  testSession.signOut()
  expect(state()).toMatchObject({ notificationSubscriptions: {}, groupChatNotificationsState: {} })
  await vi.waitFor(async () => expect(await load(StorageKeys.NotificationsConfig)).toBeNull())
  await testSession.signIn()
})

import { beforeEach, expect, it, vi } from 'vitest'

// Replaces the models, which these tests don't use. Each test loads all modules again, which would take long with the
// models.
vi.mock('@/context/launch-context', () => ({ launchContext: {} }))

type Permission = 'undecided' | 'granted' | 'refused'

/** Starts the tracker, as at a launch. `permission` is the user's earlier answer about tracking. */
const aStart = async (permission: Permission, userId = '') => {
  vi.resetModules()
  globalThis.tovraCalls = []
  const { trackingPermission } = await import('@/platform/sdks/tracking-permission')
  vi.spyOn(trackingPermission, 'check').mockResolvedValue(permission)
  const { api } = await import('@/api/rest')
  api.setCredentials({ userId, token: 'secret' })
  const { AdTrackingOffering } = await import('./ad-tracking')
  const { MarketingTracker } = await import('./marketing-tracker')
  MarketingTracker.start()
  MarketingTracker.start()
  await vi.advanceTimersByTimeAsync(0)
  return { AdTrackingOffering, MarketingTracker }
}

const calls = () => (globalThis.tovraCalls ?? []).map(({ port, call }) => `${port} ${call}`)
const sdkEvents = () => (globalThis.tovraCalls ?? []).filter(({ call }) => call === 'track').map(({ values }) => values)

beforeEach(() => void vi.useFakeTimers())

it.each([
  ['ann', 5],
  ['', 30],
])('for the user id "%s", starts the advertising SDK after %i seconds', async (userId, seconds) => {
  const { MarketingTracker } = await aStart('granted', userId)
  MarketingTracker.trackEvent('af_login', { authMethod: 'email' })
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1)
  const attributed = ['attribution start', ...(userId && ['attribution setCustomerUserId']), 'attribution logEvent']
  expect(calls()).toEqual(attributed)

  await vi.advanceTimersByTimeAsync(1)
  expect(calls()).toEqual([...attributed, 'advertising start', 'advertising track'])
})

it.each([
  ['has refused', 'refused' as const],
  ['refuses', 'undecided' as const],
])('tracks nothing if the user %s the permission for tracking', async (_, permission) => {
  const { AdTrackingOffering, MarketingTracker } = await aStart(permission, 'ann')
  MarketingTracker.trackEvent('af_login', {})
  if (permission === 'undecided') AdTrackingOffering.rejectOffer()
  await vi.advanceTimersByTimeAsync(600_000)
  expect(calls()).toEqual([])
})

it('starts tracking after five minutes if the user doesn’t answer the question', async () => {
  const { AdTrackingOffering, MarketingTracker } = await aStart('undecided')
  MarketingTracker.trackEvent('app_open', {})
  await vi.advanceTimersByTimeAsync(299_000)
  expect(calls()).toEqual([])
  await vi.advanceTimersByTimeAsync(1000)
  expect(calls()).toEqual(['attribution start', 'attribution logEvent', 'advertising start'])

  AdTrackingOffering.rejectOffer()
  MarketingTracker.trackEvent('app_open', {})
  expect(calls()).toHaveLength(3)
})

it('sends only known events to the advertising SDK', async () => {
  const { MarketingTracker } = await aStart('granted')
  await vi.advanceTimersByTimeAsync(30_000)
  MarketingTracker.trackEvent('inapp_purchase', { benefitId: 'boost', count: 0, chatType: 'personal' })
  MarketingTracker.trackEvent('af_level_achieved', { screen: 'Chat', level: 3 })
  MarketingTracker.trackEvent('share_totem', { totem: 'kittysu' })
  MarketingTracker.trackEvent('add_photo', { screen: 'Chat' })

  expect(sdkEvents()).toEqual([
    ['purchase', { itemCategory: 'personal' }],
    ['level-achieved', { level: '3' }],
    ['totem-shared', undefined],
  ])
})

it.each([
  ['starts', 'the newest hundred', async () => true, 100],
  ['isn’t available', 'none', async () => false, 0],
  ['fails to start', 'none', () => Promise.reject(new Error('no SDK')), 0],
])('if the advertising SDK %s, the SDK receives %s of the earlier events', async (_, __, start, reached) => {
  const { MarketingTracker } = await aStart('granted')
  const { advertisingSdk } = await import('@/platform/sdks/advertising')
  vi.spyOn(advertisingSdk, 'start').mockImplementation(start)
  for (let level = 1; level <= 150; level += 1) MarketingTracker.trackEvent('af_level_achieved', { level })
  await vi.advanceTimersByTimeAsync(30_000)
  const levels = Array.from({ length: reached }, (_, index) => ['level-achieved', { level: String(index + 51) }])
  expect(sdkEvents()).toEqual(levels)

  MarketingTracker.trackEvent('share_totem', {})
  expect(sdkEvents()).toHaveLength(reached && reached + 1)
})

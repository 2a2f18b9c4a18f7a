import { beforeEach, expect, it, vi } from 'vitest'

// Each start loads its modules anew. The models are many, and nothing here asks them.
vi.mock('@/context/launch-context', () => ({ launchContext: {} }))

type Permission = 'undecided' | 'granted' | 'refused'

/** A start of the application on a phone whose system has this answer. */
const aStart = async (permission: Permission, userId = '') => {
  vi.resetModules()
  globalThis.tovraCalls = []
  const { trackingPermission } = await import('@/platform/kits/tracking-permission')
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
const kitEvents = () => (globalThis.tovraCalls ?? []).filter(({ call }) => call === 'track').map(({ values }) => values)

beforeEach(() => void vi.useFakeTimers())

it.each([
  ['ann', 5],
  ['', 30],
])('starts each service once, the advertising kit for "%s" after %i seconds', async (userId, seconds) => {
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
  ['refuses now', 'undecided' as const],
])('tells nothing of somebody who %s to be tracked', async (_, permission) => {
  const { AdTrackingOffering, MarketingTracker } = await aStart(permission, 'ann')
  MarketingTracker.trackEvent('af_login', {})
  if (permission === 'undecided') AdTrackingOffering.rejectOffer()
  await vi.advanceTimersByTimeAsync(600_000)
  expect(calls()).toEqual([])
})

it('waits for the answer, but not longer than five minutes', async () => {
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

it('puts events into the advertising kit’s words', async () => {
  const { MarketingTracker } = await aStart('granted')
  await vi.advanceTimersByTimeAsync(30_000)
  MarketingTracker.trackEvent('inapp_purchase', { benefitId: 'boost', count: 0, chatType: 'personal' })
  MarketingTracker.trackEvent('af_level_achieved', { screen: 'Chat', level: 3 })
  MarketingTracker.trackEvent('share_totem', { totem: 'kittysu' })
  MarketingTracker.trackEvent('add_photo', { screen: 'Chat' })

  expect(kitEvents()).toEqual([
    ['purchase', { itemCategory: 'personal' }],
    ['level-achieved', { level: '3' }],
    ['totem-shared', undefined],
  ])
})

it.each([
  ['starts', 'the newest hundred', async () => true, 100],
  ['has no kit', 'none', async () => false, 0],
  ['fails', 'none', () => Promise.reject(new Error('no kit')), 0],
])('of the events before a start that %s, %s reach the advertising kit', async (_, __, start, reached) => {
  const { MarketingTracker } = await aStart('granted')
  const { advertisingSdk } = await import('@/platform/kits/advertising')
  vi.spyOn(advertisingSdk, 'start').mockImplementation(start)
  for (let level = 1; level <= 150; level += 1) MarketingTracker.trackEvent('af_level_achieved', { level })
  await vi.advanceTimersByTimeAsync(30_000)
  const levels = Array.from({ length: reached }, (_, index) => ['level-achieved', { level: String(index + 51) }])
  expect(kitEvents()).toEqual(levels)

  MarketingTracker.trackEvent('share_totem', {})
  expect(kitEvents()).toHaveLength(reached && reached + 1)
})

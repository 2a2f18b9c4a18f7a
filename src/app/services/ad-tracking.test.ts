import { BehaviorSubject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { trackingPermission } from '@/platform/sdks/tracking-permission'

const { selectors } = vi.hoisted(() => ({ selectors: { userId$: {} } }))
vi.mock('@/context/launch-context', () => ({ launchContext: { auth: { selectors } } }))
const { AdTrackingOfferrer, AdTrackingService } = await import('./ad-tracking')

const setSwitch = (isOn: boolean) => config.update({ features: { 'user-tracking-request-enabled': isOn } })
const settle = () => new Promise((passed) => setTimeout(passed))
let userId$ = new BehaviorSubject('')

const start = async () => {
  AdTrackingOfferrer.start()
  AdTrackingService.start()
  await settle()
}

beforeEach(() => {
  userId$ = new BehaviorSubject('')
  selectors.userId$ = userId$
  vi.spyOn(trackingPermission, 'check').mockResolvedValue('undecided')
  vi.spyOn(trackingPermission, 'request').mockResolvedValue('granted')
  vi.spyOn(Annals, 'trackEvent').mockImplementation(() => {})
})
afterEach(() => {
  AdTrackingOfferrer.stop()
  AdTrackingService.stop()
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
  setSwitch(true)
})

it.each([
  ['the feature is turned off', () => setSwitch(false)],
  ['the version of iOS is too old', () => vi.spyOn(trackingPermission, 'systemVersion').mockReturnValue(14.4)],
  ['the user has answered before', () => vi.spyOn(trackingPermission, 'check').mockResolvedValue('refused')],
  ['the application is in the background', () => vi.stubGlobal('document', { visibilityState: 'hidden' })],
])('doesn’t ask for permission to track the user if %s', async (_, arrange) => {
  arrange()
  await start()
  expect(trackingPermission.request).not.toHaveBeenCalled()
})

it.each([
  ['granted' as const, AnnalsEvents.IDFAaccepted],
  ['refused' as const, AnnalsEvents.IDFAdeclined],
])('tracks once that the user has %s the permission for tracking', async (answer, event) => {
  vi.spyOn(trackingPermission, 'request').mockResolvedValue(answer)
  await start()
  expect(Annals.trackEvent).not.toHaveBeenCalled()

  for (const userId of ['ann', '', 'ben']) userId$.next(userId)
  expect(vi.mocked(Annals.trackEvent).mock.calls).toEqual([[event]])
})

import {
  BehaviorSubject,
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  first,
  map,
  merge,
  of,
  shareReplay,
  timeout,
} from 'rxjs'
import { api } from '@/api/rest'
import { config } from '@/core/configuration'
import { messageOf } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { advertising } from '@/platform/advertising'
import { attribution } from '@/platform/attribution'
import { trackingPermission } from '@/platform/tracking-permission'
import { AdTrackingOffering } from './ad-tracking'
import { kitParameters, snapAdapter } from './advertising-events'

const SECONDS = 1000
const LONGEST_WAIT_FOR_ANSWER = 300 * SECONDS

const answers$ = merge(
  defer(trackingPermission.check).pipe(
    catchError(() => EMPTY),
    filter((permission) => permission !== 'undecided'),
    map((permission) => permission === 'granted'),
  ),
  AdTrackingOffering.systemOfferInteracted.pipe(map((answer) => answer === 'accepted')),
)

/** Who refuses to be tracked stays unknown to both services. Who doesn't answer in time wasn't asked. */
const isAllowed$ = answers$.pipe(
  timeout({ first: LONGEST_WAIT_FOR_ANSWER, with: () => concat(of(true), answers$) }),
  shareReplay(1),
)
const onceAllowed = (tell: () => void) => isAllowed$.pipe(first(), filter(Boolean)).subscribe(tell)

/** Neither service's failure is anybody's concern. */
const attribute = (call: () => Promise<unknown>) => onceAllowed(() => void call().catch(() => {}))

const snapIsInitialized$ = new BehaviorSubject(false)

const startAdvertising = async () => {
  try {
    snapIsInitialized$.next(await advertising.start([config.config.snapchatAdsKitClientId]))
  } catch (error) {
    Logger.log({
      service: LoggerServices.MarketingTracker,
      message: LoggerMessages.SnapchatAdsKitInitError,
      payload: { type: 'text', error: messageOf(error) },
    })
  }
}

let isStarted = false

/** Tells the attribution service and the advertising kit what came of an advertisement. */
export const MarketingTracker = {
  /** Both services run until the process ends, so a second start has nothing to do. */
  start() {
    if (isStarted) return
    isStarted = true
    attribute(() => attribution.start({ ...config.config.appsflyerSDK, isDebug: false }))
    setTimeout(() => onceAllowed(startAdvertising), (api.userId ? 5 : 30) * SECONDS)
  },

  setCustomerUserId(userId: string) {
    attribute(() => attribution.setCustomerUserId(userId))
  },

  /** The name is the one under which the attribution service knows the event. */
  trackEvent(name: string, payload: object) {
    if (api.userId) MarketingTracker.setCustomerUserId(api.userId)
    attribute(() => attribution.logEvent(name, payload))

    const event = snapAdapter[name]
    if (!event) return
    const parameters = kitParameters(payload)
    onceAllowed(() => snapIsInitialized$.pipe(first(Boolean)).subscribe(() => advertising.track(event, parameters)))
  },
}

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
import { errorMessageOf } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { advertisingSdk } from '@/platform/sdks/advertising'
import { attributionSdk } from '@/platform/sdks/attribution'
import { trackingPermission } from '@/platform/sdks/tracking-permission'
import { AdTrackingOffering } from './ad-tracking'
import { snapAdapter, toAdvertisingParameters } from './advertising-events'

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

/** Emits whether the user allows tracking. Without an answer, tracking is allowed after five minutes. */
const isAllowed$ = answers$.pipe(
  timeout({ first: LONGEST_WAIT_FOR_ANSWER, with: () => concat(of(true), answers$) }),
  shareReplay(1),
)
const onceAllowed = (tell: () => void) => isAllowed$.pipe(first(), filter(Boolean)).subscribe(tell)

/** Calls the attribution service if the user allows tracking. Errors are ignored. */
const attribute = (call: () => Promise<unknown>) => onceAllowed(() => void call().catch(() => {}))

type SdkEvent = Parameters<typeof advertisingSdk.track>

const MOST_WAITING = 100

const snapIsInitialized$ = new BehaviorSubject(false)
/** Events that wait until the advertising SDK has started. Undefined when no more events have to wait. */
let waiting: SdkEvent[] | undefined = []

const trackWithSdk = (event: SdkEvent) => {
  if (snapIsInitialized$.value) onceAllowed(() => advertisingSdk.track(...event))
  else waiting = waiting && [...waiting, event].slice(-MOST_WAITING)
}

/** Sends the waiting events to the advertising SDK. If the SDK hasn't started, this drops the events. */
const endWaiting = () => {
  const events = waiting ?? []
  waiting = undefined
  events.forEach(trackWithSdk)
}

const startAdvertising = async () => {
  try {
    snapIsInitialized$.next(await advertisingSdk.start([config.config.snapchatAdsKitClientId]))
  } catch (error) {
    Logger.log({
      service: LoggerServices.MarketingTracker,
      message: LoggerMessages.SnapchatAdsKitInitError,
      payload: { type: 'text', error: errorMessageOf(error) },
    })
  }
  endWaiting()
}

let isStarted = false

/** Sends events to the attribution service and the advertising SDK, to measure the success of advertisements. */
export const MarketingTracker = {
  /**
   * Starts the attribution service and the advertising SDK. They can't be stopped, so only the first call has an
   * effect.
   */
  start() {
    if (isStarted) return
    isStarted = true
    attribute(() => attributionSdk.start({ ...config.config.appsflyerSDK, isDebug: false }))
    const startSdk = () =>
      isAllowed$.pipe(first()).subscribe((isAllowed) => (isAllowed ? startAdvertising() : endWaiting()))
    setTimeout(startSdk, (api.userId ? 5 : 30) * SECONDS)
  },

  setCustomerUserId(userId: string) {
    attribute(() => attributionSdk.setCustomerUserId(userId))
  },

  /** `name` is the event's name at the attribution service. */
  trackEvent(name: string, payload: object) {
    if (api.userId) MarketingTracker.setCustomerUserId(api.userId)
    attribute(() => attributionSdk.logEvent(name, payload))

    const event = snapAdapter[name]
    if (event) trackWithSdk([event, toAdvertisingParameters(payload)])
  },
}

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
import { advertisingSdk } from '@/platform/kits/advertising'
import { attributionSdk } from '@/platform/kits/attribution'
import { trackingPermission } from '@/platform/kits/tracking-permission'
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

/** Who refuses to be tracked stays unknown to both services. Who doesn't answer in time wasn't asked. */
const isAllowed$ = answers$.pipe(
  timeout({ first: LONGEST_WAIT_FOR_ANSWER, with: () => concat(of(true), answers$) }),
  shareReplay(1),
)
const onceAllowed = (tell: () => void) => isAllowed$.pipe(first(), filter(Boolean)).subscribe(tell)

/** Neither service's failure is anybody's concern. */
const attribute = (call: () => Promise<unknown>) => onceAllowed(() => void call().catch(() => {}))

type KitEvent = Parameters<typeof advertisingSdk.track>

const MOST_WAITING = 100

const snapIsInitialized$ = new BehaviorSubject(false)
/** The newest events, until it is known whether the advertising kit starts. */
let waiting: KitEvent[] | undefined = []

const tellKit = (event: KitEvent) => {
  if (snapIsInitialized$.value) onceAllowed(() => advertisingSdk.track(...event))
  else waiting = waiting && [...waiting, event].slice(-MOST_WAITING)
}

/** Tells the kit what has waited for it, or drops it when the kit hasn't started. */
const endWaiting = () => {
  const events = waiting ?? []
  waiting = undefined
  events.forEach(tellKit)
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

/** Tells the attribution service and the advertising kit what came of an advertisement. */
export const MarketingTracker = {
  /** Both services run until the process ends, so a second start has nothing to do. */
  start() {
    if (isStarted) return
    isStarted = true
    attribute(() => attributionSdk.start({ ...config.config.appsflyerSDK, isDebug: false }))
    const startKit = () =>
      isAllowed$.pipe(first()).subscribe((isAllowed) => (isAllowed ? startAdvertising() : endWaiting()))
    setTimeout(startKit, (api.userId ? 5 : 30) * SECONDS)
  },

  setCustomerUserId(userId: string) {
    attribute(() => attributionSdk.setCustomerUserId(userId))
  },

  /** The name is the one under which the attribution service knows the event. */
  trackEvent(name: string, payload: object) {
    if (api.userId) MarketingTracker.setCustomerUserId(api.userId)
    attribute(() => attributionSdk.logEvent(name, payload))

    const event = snapAdapter[name]
    if (event) tellKit([event, toAdvertisingParameters(payload)])
  },
}

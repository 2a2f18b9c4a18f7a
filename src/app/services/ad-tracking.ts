import { catchError, combineLatest, defer, EMPTY, filter, first, map, Subject, switchMap } from 'rxjs'
import { launchContext } from '@/context/launch-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { createService } from '@/core/create-service'
import { getApplicationState } from '@/platform/device/app-state'
import { trackingPermission } from '@/platform/sdks/tracking-permission'

/** The first version of iOS in which applications have to ask for permission to track the user. */
const FIRST_SYSTEM = 14.5

const isOffered$ = defer(() => config.paramWithPath$('features.user-tracking-request-enabled')).pipe(
  map((isEnabled) => isEnabled && trackingPermission.systemVersion() >= FIRST_SYSTEM),
)

const answers = new Subject<'accepted' | 'declined'>()

/** The question whether the user allows tracking, and the user's answer. */
export const AdTrackingOffering = {
  offer: isOffered$.pipe(
    switchMap((isOffered) => (isOffered ? defer(trackingPermission.check).pipe(catchError(() => EMPTY)) : EMPTY)),
    filter((permission) => permission !== 'undecided' || getApplicationState() === 'active'),
    map((permission) => (permission === 'undecided' ? 'system' : null)),
  ),
  systemOfferInteracted: answers.asObservable(),
  acceptOffer: () => answers.next('accepted'),
  rejectOffer: () => answers.next('declined'),
}

/** Asks for the permission to track the user with the system's dialog, if the user hasn't decided yet. */
export const AdTrackingOfferrer = createService(() =>
  AdTrackingOffering.offer
    .pipe(switchMap((offer) => (offer ? defer(trackingPermission.request).pipe(catchError(() => EMPTY)) : EMPTY)))
    .subscribe((permission) =>
      permission === 'granted' ? AdTrackingOffering.acceptOffer() : AdTrackingOffering.rejectOffer(),
    ),
)

/** Sends the user's answer about tracking to analytics. Waits for the sign-in first. */
export const AdTrackingService = createService(() =>
  AdTrackingOffering.systemOfferInteracted
    .pipe(
      switchMap((answer) =>
        combineLatest([isOffered$, launchContext.auth.selectors.userId$]).pipe(
          first(([isOffered, userId]) => isOffered && userId !== ''),
          map(() => answer),
        ),
      ),
    )
    .subscribe((answer) =>
      Annals.trackEvent(answer === 'accepted' ? AnnalsEvents.IDFAaccepted : AnnalsEvents.IDFAdeclined),
    ),
)

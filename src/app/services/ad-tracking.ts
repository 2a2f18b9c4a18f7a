import { catchError, combineLatest, defer, EMPTY, filter, first, map, Subject, switchMap } from 'rxjs'
import { launchContext } from '@/context/launch-context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { createService } from '@/core/create-service'
import { getApplicationState } from '@/platform/device/app-state'
import { trackingPermission } from '@/platform/kits/tracking-permission'

/** Earlier systems don't know the question. */
const FIRST_SYSTEM = 14.5

const isOffered$ = defer(() => config.paramWithPath$('features.user-tracking-request-enabled')).pipe(
  map((isEnabled) => isEnabled && trackingPermission.systemVersion() >= FIRST_SYSTEM),
)

const answers = new Subject<'accepted' | 'declined'>()

/** Whether to ask the person for the permission to track them now, and what they answer. */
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

/** Shows the system's question. */
export const AdTrackingOfferrer = createService(() =>
  AdTrackingOffering.offer
    .pipe(switchMap((offer) => (offer ? defer(trackingPermission.request).pipe(catchError(() => EMPTY)) : EMPTY)))
    .subscribe((permission) =>
      permission === 'granted' ? AdTrackingOffering.acceptOffer() : AdTrackingOffering.rejectOffer(),
    ),
)

/** Reports the answer, once somebody is signed in. */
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

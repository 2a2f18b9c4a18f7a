import { distinctUntilChanged, filter } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { context } from '@/core/context'
import { focusedRoute$ } from './bar-services'
import { createService } from './create-service'

/** Reports each screen that is gone to. */
export const NavigationTracker = createService(() =>
  focusedRoute$.pipe(distinctUntilChanged(), filter(Boolean)).subscribe((visitedScreen) => {
    const track = context.auth.selectors.userId ? Annals.trackEvent : Annals.trackEventWithoutAuth
    track(AnnalsEvents.PageView, { visitedScreen })
  }),
)

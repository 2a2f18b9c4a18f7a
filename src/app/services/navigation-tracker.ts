import { distinctUntilChanged, filter } from 'rxjs'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { Navigator } from '@/navigation/navigator'
import { hasNestedScreens } from '@/navigation/navigator-tree'
import { getAnalyticsScreenName } from '@/navigation/routes'

/** Whether the route is a single screen. Analytics doesn't count routes that contain other screens. */
const isScreen = (route: string) => route !== '' && !hasNestedScreens(route)

export const NavigationTracker = createService(() =>
  Navigator.currentRoute$.pipe(filter(isScreen), distinctUntilChanged()).subscribe((route) => {
    const track = context.auth.selectors.userId ? Annals.trackEvent : Annals.trackEventWithoutAuth
    track(AnnalsEvents.PageView, { visitedScreen: getAnalyticsScreenName(route) })
  }),
)

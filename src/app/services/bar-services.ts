import { BehaviorSubject } from 'rxjs'
import { createService } from '@/core/create-service'
import { errorForLog } from '@/core/errors'
import { Navigator } from '@/navigation/navigator'
import { navigationBar } from '@/platform/screen/navigation-bar'
import { statusBar } from '@/platform/screen/status-bar'
import { lightStatusBarRoutes, whiteNavigationBarRoutes } from './bar-routes'

/** Keeps time and battery readable on every screen. */
export const StatusBarService = createService(() =>
  Navigator.currentRoute$.subscribe((route) =>
    statusBar.setContent(lightStatusBarRoutes.has(route) ? 'light' : 'dark'),
  ),
)

export const isNavigationBarWhite$ = new BehaviorSubject(false)

/** Lets Android's system buttons go with the screen above them. */
export const NavigationBarService = createService(() =>
  Navigator.currentRoute$.subscribe((route) => {
    const isWhite = whiteNavigationBarRoutes.has(route)
    isNavigationBarWhite$.next(isWhite)
    navigationBar
      .setButtons(isWhite ? 'dark' : 'light')
      .catch((error) => console.error('changeNavBarColor error', errorForLog(error)))
  }),
)

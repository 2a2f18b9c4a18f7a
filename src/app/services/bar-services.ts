import { BehaviorSubject, combineLatest } from 'rxjs'
import { activeLayers$ } from '@/components/layers/open-layers'
import { createService } from '@/core/create-service'
import { errorForLog } from '@/core/errors'
import { Navigator } from '@/navigation/navigator'
import { androidNavigationBar } from '@/platform/screen/navigation-bar'
import { statusBar } from '@/platform/screen/status-bar'
import { routesWithLightStatusBar, routesWithWhiteNavigationBar } from './bar-routes'

const shown$ = combineLatest([Navigator.currentRoute$, activeLayers$])

/** Keeps time and battery readable on every screen. */
export const StatusBarService = createService(() =>
  shown$.subscribe(([route, layers]) =>
    statusBar.setContent(routesWithLightStatusBar.has(route) || layers.includes('dark') ? 'light' : 'dark'),
  ),
)

export const isNavigationBarWhite$ = new BehaviorSubject(false)

/** Lets Android's system buttons go with the screen above them. What is open above it covers their ground. */
export const NavigationBarService = createService(() =>
  shown$.subscribe(([route, layers]) => {
    const isWhite = routesWithWhiteNavigationBar.has(route)
    isNavigationBarWhite$.next(isWhite)
    androidNavigationBar
      .setButtons((isWhite || layers.includes('sheets')) && !layers.includes('dark') ? 'dark' : 'light')
      .catch((error) => console.error('changeNavBarColor error', errorForLog(error)))
  }),
)

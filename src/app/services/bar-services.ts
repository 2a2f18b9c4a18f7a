import { BehaviorSubject, combineLatest } from 'rxjs'
import { activeLayers$ } from '@/components/layers/open-layers'
import { createService } from '@/core/create-service'
import { errorForLog } from '@/core/errors'
import { Navigator } from '@/navigation/navigator'
import { androidNavigationBar } from '@/platform/screen/navigation-bar'
import { statusBar } from '@/platform/screen/status-bar'
import { routesWithLightStatusBar, routesWithWhiteNavigationBar } from './bar-routes'

const shown$ = combineLatest([Navigator.currentRoute$, activeLayers$])

/** Sets the status bar to light or dark text, so that it is readable on every screen. */
export const StatusBarService = createService(() =>
  shown$.subscribe(([route, layers]) =>
    statusBar.setContent(routesWithLightStatusBar.has(route) || layers.includes('dark') ? 'light' : 'dark'),
  ),
)

export const isNavigationBarWhite$ = new BehaviorSubject(false)

/** Sets Android's system buttons to light or dark, so that they are visible on every screen and sheet. */
export const NavigationBarService = createService(() =>
  shown$.subscribe(([route, layers]) => {
    const isWhite = routesWithWhiteNavigationBar.has(route)
    isNavigationBarWhite$.next(isWhite)
    androidNavigationBar
      .setButtons((isWhite || layers.includes('sheets')) && !layers.includes('dark') ? 'dark' : 'light')
      .catch((error) => console.error('changeNavBarColor error', errorForLog(error)))
  }),
)

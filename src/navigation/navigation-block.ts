import { distinctUntilChanged, map, merge } from 'rxjs'
import { isRecord } from '@/core/utilities/is-record'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { Navigator, navigator, openRoute } from './navigator'
import type { Destination } from './route-params'
import { RootRoutes } from './routes'

interface Screen {
  name: string
  params?: object
}

const outermostScreens = (): readonly Screen[] => navigator.getRootState?.()?.routes ?? []

/** Screens that somebody has to deal with first: nothing may lead past them. */
const holdsBack = ({ params }: Screen) =>
  isRecord(params) && (params.preventNavigate === true || params.ageLessThanEighteen === true)

/** What a message's photo or video opens in. */
const viewers = new Set<string>([
  RootRoutes.PhotoMessageModal,
  RootRoutes.VideoMessageModal,
  RootRoutes.CustomerSupportVideoModal,
])

/** The support team is for everybody: there a mistake is put right. */
const isOfSupport = ({ name, params }: Screen) =>
  viewers.has(name) || (isRecord(params) && typeof params.userId === 'string' && isCustomerSupport(params.userId))

export const isNavigationAllowed = () => !outermostScreens().some(holdsBack)
export const isNavigationAllowed$ = merge(Navigator.navigationState$, Navigator.navigatorReady$).pipe(
  map(isNavigationAllowed),
  distinctUntilChanged(),
)

/** Whether the screen holds somebody back who is still there, or has gone from there to the support team. */
export const isBlockingScreenOpen = (route: `${RootRoutes}`) => {
  const screens = outermostScreens()
  const place = screens.findLastIndex((screen) => screen.name === route && holdsBack(screen))
  return place >= 0 && screens.slice(place + 1).every(isOfSupport)
}

/** For whatever leads somewhere from outside of the screens, such as a notice, a push or a link. */
export const openFromOutside = (...[name, params]: Destination) =>
  Navigator.callWhenNavigationReady(() => {
    const isSupportChat = name === RootRoutes.Chat && isOfSupport({ name, params })
    if (isNavigationAllowed() || isSupportChat) openRoute(name, params)
  })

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

/** Whether the user can't leave this screen yet, for instance because they have to verify their photo first. */
const blocksNavigation = ({ params }: Screen) =>
  isRecord(params) && (params.preventNavigate === true || params.ageLessThanEighteen === true)

/** The screens that show a message's photo or video. */
const viewers = new Set<string>([
  RootRoutes.PhotoMessageModal,
  RootRoutes.VideoMessageModal,
  RootRoutes.CustomerSupportVideoModal,
])

/** Whether the screen belongs to the support chat. A blocked user can also open this chat, to get help. */
const isOfSupport = ({ name, params }: Screen) =>
  viewers.has(name) || (isRecord(params) && typeof params.userId === 'string' && isCustomerSupport(params.userId))

/** Whether the user can open other screens. False while a screen blocks navigation. */
export const isNavigationAllowed = () => !outermostScreens().some(blocksNavigation)
export const isNavigationAllowed$ = merge(Navigator.navigationState$, Navigator.navigatorReady$).pipe(
  map(isNavigationAllowed),
  distinctUntilChanged(),
)

/** Whether this screen is open and blocks navigation. The support chat may cover it. */
export const isBlockingScreenOpen = (route: `${RootRoutes}`) => {
  const screens = outermostScreens()
  const place = screens.findLastIndex((screen) => screen.name === route && blocksNavigation(screen))
  return place >= 0 && screens.slice(place + 1).every(isOfSupport)
}

/** Opens a screen for a notice, a push or a link. While a screen blocks navigation, only the support chat opens. */
export const openFromOutside = (...[name, params]: Destination) =>
  Navigator.callWhenNavigationReady(() => {
    const isSupportChat = name === RootRoutes.Chat && isOfSupport({ name, params })
    if (isNavigationAllowed() || isSupportChat) openRoute(name, params)
  })

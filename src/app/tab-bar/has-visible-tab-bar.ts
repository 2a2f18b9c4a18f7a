import { getFocusedRouteNameFromRoute, type ParamListBase, type TabNavigationState } from '@react-navigation/native'
import { AccountRoutes, AppRoutes, ContactRoutes, ShopRoutes, SwipesRoutes, TotemRoutes } from '@/navigation/routes'

type TabRoute = TabNavigationState<ParamListBase>['routes'][number]

/** The screens that show the tab bar. */
const tabRoots = new Set<string>([
  ...Object.values(AppRoutes),
  ...Object.values(ContactRoutes),
  ShopRoutes.Shop,
  SwipesRoutes.Swipes,
  AccountRoutes.Account,
  TotemRoutes.TotemCustomization,
])

/** The screen in front in a tab, or the one it is about to open. */
const focusedScreen = (tab: TabRoute) => getFocusedRouteNameFromRoute(tab) ?? tab.name

export const hasVisibleTabBar = (tab?: TabRoute) => tab !== undefined && tabRoots.has(focusedScreen(tab))

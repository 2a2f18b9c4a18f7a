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

/** Returns the name of the focused screen in a tab. Before the tab's first render, this may be the tab's own name. */
const focusedScreen = (tab: TabRoute) => getFocusedRouteNameFromRoute(tab) ?? tab.name

export const hasVisibleTabBar = (tab?: TabRoute) => tab !== undefined && tabRoots.has(focusedScreen(tab))

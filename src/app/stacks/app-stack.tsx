import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions, type NavigationState } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { ErrorBoundary } from '@/components/error-boundary/error-boundary'
import { LocalErrorBoundary } from '@/components/error-boundary/local-error-boundary'
import { useIsUnityEnabled } from '@/hooks'
import { nestedRoutes } from '@/navigation/navigator-tree'
import { reportException } from '@/navigation/report-exception'
import { AccountRoutes, AppRoutes, RootRoutes } from '@/navigation/routes'
import { tabBarStyles } from '@/navigation/screen-options/tab-bar-styles'
import { tabNavigatorOptions } from '@/navigation/stack-behaviour'
import { hiddenScreenStyle } from '@/platform/screen/hidden-screen-style'
import { strings } from '@/resources/strings'
import { TotemNavigationBlocker } from '@/totem/components/totem-navigation-blocker'
import { AccountTabBarItem } from '../tab-bar/account-tab-bar-item'
import { AutoHideBottomTabBar } from '../tab-bar/auto-hide-bottom-tab-bar'
import { ChatsTabBarItem } from '../tab-bar/chats-tab-bar-item'
import { hasVisibleTabBar } from '../tab-bar/has-visible-tab-bar'
import { NavigationButton } from '../tab-bar/navigation-button'
import { ShopTabBarItem } from '../tab-bar/shop-tab-bar-item'
import { BottomTabBarTabs, TabBarIcon } from '../tab-bar/tab-bar-icon'
import { TabContent } from '../tab-bar/tab-content'
import { totemTabItemStyle } from '../tab-bar/totem-tab-bar-item/ring-layout'
import { TotemTabBarItem } from '../tab-bar/totem-tab-bar-item/totem-tab-bar-item'
import { AccountStack } from './account-stack'
import { ContactsStack } from './contacts-stack'
import { ShopStack } from './shop-stack'
import { SwipesStack } from './swipes-stack'
import { TotemStack } from './totem-stack'

interface TabDefinition {
  component: ComponentType
  label: string
  /** The tab's icon. Undefined if the tab renders its own button. */
  type?: BottomTabBarTabs
  /** Replaces the plain icon, for instance to show a dot or the user's photo. */
  Icon?: ComponentType<{ active: boolean }>
}

const tabs: Record<AppRoutes, TabDefinition> = {
  [AppRoutes.ShopTab]: {
    component: ShopStack,
    label: strings.shop,
    type: BottomTabBarTabs.Shop,
    Icon: ShopTabBarItem,
  },
  [AppRoutes.SwipesTab]: { component: SwipesStack, label: strings.friends, type: BottomTabBarTabs.Swipes },
  [AppRoutes.TotemTab]: { component: TotemStack, label: strings.totem },
  [AppRoutes.ContactsTab]: {
    component: ContactsStack,
    label: strings.chats,
    type: BottomTabBarTabs.Chats,
    Icon: ChatsTabBarItem,
  },
  [AppRoutes.AccountTab]: {
    component: AccountStack,
    label: strings.profile,
    type: BottomTabBarTabs.Account,
    Icon: AccountTabBarItem,
  },
}

/** If a tab's own icon fails to render, the plain icon takes its place. */
const iconOf = ({ type, Icon }: TabDefinition): BottomTabNavigationOptions['tabBarIcon'] =>
  type &&
  (({ focused }) => {
    const plain = <TabBarIcon type={type} active={focused} />
    if (!Icon) return plain
    return (
      <ErrorBoundary onError={reportException} renderFailure={() => plain}>
        <Icon active={focused} />
      </ErrorBoundary>
    )
  })

const Tabs = createBottomTabNavigator()

const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  lazy: false,
  tabBarShowLabel: false,
  tabBarStyle: tabBarStyles.tabBarPrimary,
  tabBarIconStyle: { flex: 1 }, // centres the icon, because there is no label
}
/** The tab bar floats above the screen's bottom edge, so it needs no safe area. */
const safeAreaInsets = { top: 0, right: 0, bottom: 0, left: 0 }

const buttonOf = (name: AppRoutes, isUnityEnabled: boolean): BottomTabNavigationOptions['tabBarButton'] => {
  if (name === AppRoutes.TotemTab) return (props) => <TotemTabBarItem {...props} />
  return isUnityEnabled ? (props) => <NavigationButton {...props} name={name} /> : undefined
}

/**
 * Tabs whose effects already run before the user opens the tab. These tabs have long lists or pictures, which take time
 * to load.
 */
const runningAhead = new Set<string>([
  AppRoutes.ContactsTab,
  AppRoutes.ShopTab,
  AppRoutes.TotemTab,
  AppRoutes.AccountTab,
])

/** Whether the tab is selected, even if another screen covers all tabs. */
const isOpenTab = ({ routes, index }: NavigationState, { key }: { key: string }) => routes[index]?.key === key

const openFirstScreen = CommonActions.navigate(AppRoutes.AccountTab, { screen: AccountRoutes.Account, pop: true })

/** The five tabs for signed-in users. */
export const AppStack = () => {
  const isUnityEnabled = useIsUnityEnabled() ?? false

  return (
    <>
      <Tabs.Navigator
        {...tabNavigatorOptions}
        screenOptions={({ navigation, route }) => ({
          ...screenOptions,
          sceneStyle: !isOpenTab(navigation.getState(), route) && hiddenScreenStyle,
        })}
        screenLayout={({ route, children }) => (
          <TabContent runsAhead={runningAhead.has(route.name)}>{children}</TabContent>
        )}
        safeAreaInsets={safeAreaInsets}
        tabBar={(props) => (
          <LocalErrorBoundary>
            <AutoHideBottomTabBar {...props} />
          </LocalErrorBoundary>
        )}
      >
        {nestedRoutes[RootRoutes.App].map((name) => {
          const { component, label } = tabs[name]
          return (
            <Tabs.Screen
              key={name}
              name={name}
              component={component}
              options={{
                title: label,
                tabBarAccessibilityLabel: label,
                tabBarIcon: iconOf(tabs[name]),
                tabBarButton: buttonOf(name, isUnityEnabled),
                tabBarItemStyle: [tabBarStyles.tabBarItem, name === AppRoutes.TotemTab && totemTabItemStyle],
              }}
              listeners={({ route, navigation }) => ({
                tabPress: (event) => {
                  if (name !== AppRoutes.AccountTab || hasVisibleTabBar(route)) return
                  // Always opens the first screen of the account tab, even if the user has left another screen of this
                  // tab open.
                  event.preventDefault()
                  navigation.dispatch({ ...openFirstScreen, target: navigation.getState().key })
                },
              })}
            />
          )
        })}
      </Tabs.Navigator>
      <TotemNavigationBlocker />
    </>
  )
}

import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { ComponentType } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { Navigator } from '../navigator'
import { nestedRoutes } from '../navigator-tree'
import { AccountRoutes, AppRoutes, RootRoutes } from '../routes'
import { tabBarStyles } from '../screen-options/tab-bar-styles'
import { AutoHideBottomTabBar } from '../tab-bar/auto-hide-bottom-tab-bar'
import { isTabRoot } from '../tab-bar/is-tab-root'
import { TabBarIcon } from '../tab-bar/tab-bar-icon'
import { AccountStack } from './account-stack'
import { ContactsStack } from './contacts-stack'
import { ShopStack } from './shop-stack'
import { SwipesStack } from './swipes-stack'
import { TotemStack } from './totem-stack'

interface TabDefinition {
  component: ComponentType
  label: string
  icon: ImageSourcePropType
}

const tabs: Record<AppRoutes, TabDefinition> = {
  [AppRoutes.ShopTab]: { component: ShopStack, label: strings.shop, icon: images.tabBarShop },
  [AppRoutes.SwipesTab]: { component: SwipesStack, label: strings.friends, icon: images.tabBarSwipes },
  [AppRoutes.TotemTab]: { component: TotemStack, label: strings.totem, icon: images.pawFilled },
  [AppRoutes.ContactsTab]: { component: ContactsStack, label: strings.chats, icon: images.tabBarChats },
  [AppRoutes.AccountTab]: { component: AccountStack, label: strings.profile, icon: images.tabBarAccount },
}

const Tabs = createBottomTabNavigator<Record<string, object | undefined>>()

const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarShowLabel: false,
  tabBarStyle: tabBarStyles.tabBarPrimary,
  tabBarItemStyle: tabBarStyles.tabBarItem,
  tabBarIconStyle: { flex: 1 }, // in the middle of the bar, where the label would be
}
/** The bar floats above the edge, so the system's bars don't touch it. */
const safeAreaInsets = { top: 0, right: 0, bottom: 0, left: 0 }

const goToAccountRoot = () =>
  Navigator.navigate(RootRoutes.App, { screen: AppRoutes.AccountTab, params: { screen: AccountRoutes.Account } })

/** The five tabs of somebody who is signed in. */
export const AppStack = () => (
  <Tabs.Navigator
    initialRouteName={AppRoutes.SwipesTab}
    backBehavior="initialRoute"
    screenOptions={screenOptions}
    safeAreaInsets={safeAreaInsets}
    tabBar={(props) => <AutoHideBottomTabBar {...props} />}
  >
    {nestedRoutes[RootRoutes.App].map((name) => {
      const { component, label, icon } = tabs[name]
      return (
        <Tabs.Screen
          key={name}
          name={name}
          component={component}
          options={{
            title: label,
            tabBarAccessibilityLabel: label,
            tabBarIcon: ({ focused }) => <TabBarIcon image={icon} active={focused} />,
          }}
          listeners={({ route }) => ({
            tabPress: (event) => {
              if (name !== AppRoutes.AccountTab || isTabRoot(route)) return
              event.preventDefault() // the account always opens on its first screen
              goToAccountRoot()
            },
          })}
        />
      )
    })}
  </Tabs.Navigator>
)

import {
  BaseNavigationContainer,
  createNavigatorFactory,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/core'
import { act, Fragment, type ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { type AnyNavigationState, navigationStateSubject, navigator, navigatorReadySubject } from '../navigator'
import { nestedRoutes, signedInRoutes, signedOutRoutes } from '../navigator-tree'
import { RootRoutes } from '../routes'
import { customizeStackRouter, getScreenId, tabNavigatorOptions } from '../stack-behaviour'

interface NavigatorProps {
  children: ReactNode
  initialRouteName?: string
}

const StackView = (props: NavigatorProps) => {
  const options = { ...props, UNSTABLE_router: customizeStackRouter }
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, options)
  const screens = state.routes.map(({ key }) => <Fragment key={key}>{descriptors[key]?.render()}</Fragment>)
  return <NavigationContent>{screens}</NavigationContent>
}
const TabView = (props: NavigatorProps) => {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(TabRouter, props)
  const screens = state.routes.map(({ key }) => <Fragment key={key}>{descriptors[key]?.render()}</Fragment>)
  return <NavigationContent>{screens}</NavigationContent>
}
const Stack = createNavigatorFactory(StackView)()
const Tabs = createNavigatorFactory(TabView)()

const toScreens = ({ Screen }: typeof Stack, routes: readonly string[]) =>
  routes.map((name) => <Screen key={name} name={name} component={componentOf(name)} getId={getScreenId} />)

const App = () => (
  <Tabs.Navigator {...tabNavigatorOptions}>{toScreens(Tabs, nestedRoutes[RootRoutes.App])}</Tabs.Navigator>
)
const Empty = () => null

const components: Record<string, () => ReactNode> = { [RootRoutes.App]: App }
for (const [host, routes] of Object.entries(nestedRoutes)) {
  components[host] ??= () => <Stack.Navigator>{toScreens(Stack, routes)}</Stack.Navigator>
}
const componentOf = (name: string) => components[name] ?? Empty

/** Returns functions that render and unmount the application's navigators, with empty screens. */
export const mountScreens = () => {
  const root = createRoot(document.createElement('div'))
  const draw = (isSignedIn: boolean) =>
    act(() =>
      root.render(
        <BaseNavigationContainer
          ref={(container) => void Object.assign(navigator, container)}
          onStateChange={(state) => navigationStateSubject.next(state)}
          onReady={() => navigatorReadySubject.next(true)}
        >
          <Stack.Navigator key={String(isSignedIn)}>
            {toScreens(Stack, isSignedIn ? signedInRoutes : signedOutRoutes)}
          </Stack.Navigator>
        </BaseNavigationContainer>,
      ),
    )
  const unmount = () => {
    act(() => root.unmount())
    navigatorReadySubject.next(false)
  }
  return { draw, unmount }
}

/**
 * Returns the open screens from bottom to top, such as "App > SwipesTab > Swipes" and "Chat". Leaves out hidden tabs.
 */
export const getOpenScreens = (state: AnyNavigationState | undefined = navigator.getRootState?.()): string[] =>
  (state?.routes ?? [])
    .filter((_, index) => state?.type !== 'tab' || index === state.index)
    .flatMap(({ name, state: inner }) =>
      inner ? getOpenScreens(inner).map((screen) => `${name} > ${screen}`) : [name],
    )

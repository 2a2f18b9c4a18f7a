import { createStackNavigator, type StackNavigationOptions, type StackScreenProps } from '@react-navigation/stack'
import { type ComponentType, type ReactNode, Suspense } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import { PlaceholderScreen } from '@/components/placeholder-screen/placeholder-screen'
import type { AnyParams } from '../routes'
import { defaultScreenOptions } from '../screen-options/default-screen-options'
import { identifyScreen, startOver } from '../stack-behaviour'

export interface ScreenDefinition {
  component?: ComponentType
  /** What has to be known before the screen's code has loaded: its header, its way in, whether it can be swiped away. */
  options?: StackNavigationOptions | ((props: StackScreenProps<AnyParams>) => StackNavigationOptions)
  initialParams?: object
}

/** A route that isn't in the table yet stands as a placeholder. */
export type ScreenTable<Route extends string> = Partial<Record<Route, ScreenDefinition>>

/** For screens that hold a stack of their own, which brings the headers and has a first screen to stay on. */
export const fixedScreenOptions: StackNavigationOptions = { headerShown: false, gestureEnabled: false }

interface StackProps<Route extends string> {
  routes: readonly Route[]
  screens: ScreenTable<Route>
  initialRouteName?: string
  screenOptions?: StackNavigationOptions
}

const Stack = createStackNavigator<AnyParams>()

const withLoading = ({ children }: { children: ReactNode }) => <Suspense fallback={null}>{children}</Suspense>

const atOnce = { animation: 'timing', config: { duration: 0 } } as const
/** For people who want less motion. Without any animation there would be no swipe back, either. */
const calm: StackNavigationOptions = { transitionSpec: { open: atOnce, close: atOnce } }

/** A stack of screens with the look that all stacks share. */
export const ScreenStack = <Route extends string>(props: StackProps<Route>) => (
  <Stack.Navigator
    initialRouteName={props.initialRouteName}
    screenOptions={{ ...defaultScreenOptions, ...props.screenOptions, ...(useReducedMotion() && calm) }}
    screenLayout={withLoading}
    UNSTABLE_router={startOver}
  >
    {props.routes.map((name) => {
      const { component = PlaceholderScreen, options, initialParams }: ScreenDefinition = props.screens[name] ?? {}
      return (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={options}
          initialParams={initialParams}
          getId={identifyScreen}
        />
      )
    })}
  </Stack.Navigator>
)

import type { ParamListBase } from '@react-navigation/native'
import { createStackNavigator, type StackNavigationOptions, type StackNavigationProp } from '@react-navigation/stack'
import { type ComponentType, useEffect, useRef } from 'react'
import { preloadCodeWhenIdle } from '@/core/load-code'
import type { RouteName, RouteParams } from '@/navigation/route-params'
import { registerScreenCode } from '@/navigation/screen-code'
import { defaultScreenOptions } from '@/navigation/screen-options/default-screen-options'
import { customizeStackRouter, getScreenId } from '@/navigation/stack-behaviour'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { withErrorBoundary } from './with-error-boundary'

type WaysBack = Pick<StackNavigationProp<ParamListBase>, 'goBack' | 'pop'>

/** A method's type, so that one stack can draw the tables of all. */
type OptionsFor<Params> = {
  of(props: { route: { params?: Params }; navigation: WaysBack }): StackNavigationOptions
}['of']

export interface ScreenDefinition<Params = object> {
  /** The stack's first screen, or what `createLazyScreen` makes of any other. */
  component: ComponentType & { load?: () => Promise<void> }
  /** What has to be known before the screen's code has loaded: its header, its way in, whether it can be swiped away. */
  options?: StackNavigationOptions | OptionsFor<Params>
  initialParams?: Partial<Params>
}

export type ScreenDefinitions<Routes extends RouteName> = {
  [Route in Routes]: ScreenDefinition<NonNullable<RouteParams[Route]>>
}

/** For screens that hold a stack of their own, which brings the headers and has a first screen to stay on. */
export const noSwipeBackScreenOptions: StackNavigationOptions = { headerShown: false, gestureEnabled: false }

interface StackProps<Route extends RouteName> {
  routes: readonly Route[]
  screens: ScreenDefinitions<Route>
  initialRouteName?: string
  screenOptions?: StackNavigationOptions
}

const Stack = createStackNavigator()

const atOnce = { animation: 'timing', config: { duration: 0 } } as const
/** For people who want less motion. Without any animation there would be no swipe back, either. */
const calm: StackNavigationOptions = { transitionSpec: { open: atOnce, close: atOnce } }

/** A stack of screens with the look that all stacks share. */
export const ScreenStack = <Route extends RouteName>(props: StackProps<Route>) => {
  const screens = useRef<[string, ScreenDefinition][]>(Object.entries(props.screens))

  useEffect(() => {
    const later = screens.current.flatMap(([route, { component }]) =>
      component.load ? [{ route, load: component.load }] : [],
    )
    for (const { route, load } of later) registerScreenCode(route, load)
    preloadCodeWhenIdle(later.map(({ load }) => load))
  }, [])

  return (
    <Stack.Navigator
      initialRouteName={props.initialRouteName}
      screenOptions={{ ...defaultScreenOptions, ...props.screenOptions, ...(useReducedMotion() && calm) }}
      screenLayout={withErrorBoundary}
      UNSTABLE_router={customizeStackRouter}
    >
      {props.routes.map((name) => {
        const { component, options, initialParams }: ScreenDefinition = props.screens[name]
        return (
          <Stack.Screen
            key={name}
            name={name}
            component={component}
            options={options}
            initialParams={initialParams}
            getId={getScreenId}
          />
        )
      })}
    </Stack.Navigator>
  )
}

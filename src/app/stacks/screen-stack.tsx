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

/** Declared as a method, so that TypeScript accepts the options of all screens in one stack. */
type OptionsFor<Params> = {
  of(props: { route: { params?: Params }; navigation: WaysBack }): StackNavigationOptions
}['of']

export interface ScreenDefinition<Params = object> {
  /** A component whose code loads together with the stack, or a `createLazyScreen`, whose code loads later. */
  component: ComponentType & { load?: () => Promise<void> }
  /** The options that are needed before the screen's code is loaded, such as the header and the transition. */
  options?: StackNavigationOptions | OptionsFor<Params>
  initialParams?: Partial<Params>
}

export type ScreenDefinitions<Routes extends RouteName> = {
  [Route in Routes]: ScreenDefinition<NonNullable<RouteParams[Route]>>
}

/** For screens without a header, which the user can't close with a swipe. */
export const noSwipeBackScreenOptions: StackNavigationOptions = { headerShown: false, gestureEnabled: false }

interface StackProps<Route extends RouteName> {
  routes: readonly Route[]
  screens: ScreenDefinitions<Route>
  initialRouteName?: string
  screenOptions?: StackNavigationOptions
}

const Stack = createStackNavigator()

const atOnce = { animation: 'timing', config: { duration: 0 } } as const
/**
 * For users who have turned on reduced motion. Transitions take no time. They aren't switched off, because swiping back
 * needs them.
 */
const calm: StackNavigationOptions = { transitionSpec: { open: atOnce, close: atOnce } }

/** A stack navigator with the design and behaviour that all stacks share. */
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

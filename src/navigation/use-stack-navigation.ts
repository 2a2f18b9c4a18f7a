import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { RouteName, RouteParams } from './route-params'

/** For a screen that replaces itself, or changes its own parameters: `useStackNavigation<'EditName'>().setParams(…)`. */
export const useStackNavigation = <Route extends RouteName>() =>
  useNavigation<StackNavigationProp<RouteParams, Route>>()

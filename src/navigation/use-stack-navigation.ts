import { useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import type { RouteName, RouteParams } from './route-params'

/**
 * Returns the stack's navigation, for screens that replace themselves or change their own parameters:
 * `useStackNavigation<'EditName'>().setParams(…)`.
 */
export const useStackNavigation = <Route extends RouteName>() =>
  useNavigation<StackNavigationProp<RouteParams, Route>>()

import { useRoute } from '@react-navigation/native'
import type { RouteName, RouteParams } from './route-params'

/** Returns the parameters of the current screen: `const { userId } = useParams<'Chat'>()`. */
export function useParams<Route extends RouteName>(): Readonly<NonNullable<RouteParams[Route]>>
export function useParams() {
  return useRoute().params ?? {}
}

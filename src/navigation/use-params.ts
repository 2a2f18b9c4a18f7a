import { useRoute } from '@react-navigation/native'
import type { RouteName, RouteParams } from './route-params'

/** What the screen was opened with: `const { userId } = useParams<'Chat'>()`. */
export function useParams<Route extends RouteName>(): Readonly<NonNullable<RouteParams[Route]>>
export function useParams() {
  return useRoute().params ?? {}
}

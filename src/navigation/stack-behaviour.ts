import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native'

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>

/** Another person's chat or profile is another screen; the same person's is the one that is open already. */
export const identifyScreen = ({ params }: { params?: object }) => {
  const { userId, groupId }: { userId?: unknown; groupId?: unknown } = params ?? {}
  const id = userId ?? groupId
  return id === undefined ? undefined : String(id)
}

/** Signing in or out exchanges all screens of the outermost stack. Without this, one that both sets hold would stay. */
export const startOver = <Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForRouteNamesChange: (_state, options) => router.getInitialState(options),
})

import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native'

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>

interface Identity {
  userId?: unknown
  groupId?: unknown
  /** Of an answer to a question, and of a list of them. */
  pageId?: unknown
  title?: unknown
}

/** Another person's chat or profile is another screen; the same person's is the one that is open already. */
export const identifyScreen = ({ params }: { params?: object }) => {
  const { userId, groupId, pageId, title }: Identity = params ?? {}
  const id = userId ?? groupId ?? pageId ?? title
  return id === undefined ? undefined : String(id)
}

/** Signing in or out exchanges all screens of the outermost stack. Without this, one that both sets hold would stay. */
export const startOver = <Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForRouteNamesChange: (_state, options) => router.getInitialState(options),
})

import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
  TabNavigationState,
} from '@react-navigation/native'
import { isEntryForClosedScreens, type RootStackState, reopenClosedScreens, storeClosedScreens } from './closed-screens'
import { AppRoutes } from './routes'

type StackRouter<Action extends NavigationAction> = Router<StackNavigationState<ParamListBase>, Action>
type TabsRouter<Action extends NavigationAction> = Router<TabNavigationState<ParamListBase>, Action>

interface Identity {
  userId?: unknown
  groupId?: unknown
  /** Of an answer to a question, and of a list of them. */
  pageId?: unknown
  title?: unknown
}

/** Another person's chat or profile is another screen; the same person's is the one that is open already. */
export const getScreenId = ({ params }: { params?: object }) => {
  const { userId, groupId, pageId, title }: Identity = params ?? {}
  const id = userId ?? groupId ?? pageId ?? title
  return id === undefined ? undefined : String(id)
}

/** Signing in or out exchanges all screens of the outermost stack. Without this, one that both sets hold would stay. */
export const customizeStackRouter = <Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForRouteNamesChange: (_state, options) => router.getInitialState(options),
  getStateForAction: (state: RootStackState, action, options) => {
    const next = router.getStateForAction(state, action, options)
    if (action.type === 'NAVIGATE' && next?.stale === false) return storeClosedScreens(state, next)
    return action.type === 'GO_BACK' && next === null ? reopenClosedScreens(state) : next
  },
})

/** The tab bar names the tabs' own navigator; whatever else changes the tab is the application leading somebody there. */
const isPressOnTab = ({ target }: NavigationAction) => target !== undefined

const rememberWay = <Action extends NavigationAction>(router: TabsRouter<Action>): Partial<TabsRouter<Action>> => ({
  getStateForAction: (state, action, options) => {
    const next = router.getStateForAction(state, action, options)
    if (action.type !== 'NAVIGATE' || isPressOnTab(action) || next?.stale !== false) return next
    const isSameTab = next.index === state.index && !isEntryForClosedScreens(state.history.at(-1))
    const way = isSameTab ? [] : next.history.slice(-1)
    return { ...next, history: [...state.history, ...way] }
  },
})

/** Back leads to the feed, but to where somebody was if the application itself has led them to another tab. */
export const tabNavigatorOptions = {
  initialRouteName: AppRoutes.SwipesTab,
  backBehavior: 'initialRoute',
  UNSTABLE_router: rememberWay,
} as const

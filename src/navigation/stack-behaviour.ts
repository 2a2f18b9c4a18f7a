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
  /** For the FAQ: `pageId` is the id of an answer, and `title` is the title of a list of answers. */
  pageId?: unknown
  title?: unknown
}

/**
 * Returns an id for a screen, for instance the person's id for a chat. Two open screens of a stack never have the same
 * name and id.
 */
export const getScreenId = ({ params }: { params?: object }) => {
  const { userId, groupId, pageId, title }: Identity = params ?? {}
  const id = userId ?? groupId ?? pageId ?? title
  return id === undefined ? undefined : String(id)
}

/**
 * Changes how a stack navigator works. A sign-in or sign-out replaces all screens. Going back can open closed chats and
 * profiles again.
 */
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

/** Whether the user has pressed a tab. Only such an action has a target, the navigator of the tabs. */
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

/**
 * If the user has pressed a tab, going back opens the feed. If the application itself has opened the tab, going back
 * opens the previous screen.
 */
export const tabNavigatorOptions = {
  initialRouteName: AppRoutes.SwipesTab,
  backBehavior: 'initialRoute',
  UNSTABLE_router: rememberWay,
} as const

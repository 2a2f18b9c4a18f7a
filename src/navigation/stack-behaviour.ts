import type {
  NavigationAction,
  ParamListBase,
  Router,
  StackNavigationState,
  TabNavigationState,
} from '@react-navigation/native'
import { isRecord } from '@/core/utilities/is-record'
import { AppRoutes, RootRoutes } from './routes'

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
export const identifyScreen = ({ params }: { params?: object }) => {
  const { userId, groupId, pageId, title }: Identity = params ?? {}
  const id = userId ?? groupId ?? pageId ?? title
  return id === undefined ? undefined : String(id)
}

interface ClosedScreens {
  routes: StackNavigationState<ParamListBase>['routes']
  /** Closed before those, when one way led on from another. */
  closed?: ClosedScreens | undefined
}
type OutermostState = StackNavigationState<ParamListBase> & Pick<ClosedScreens, 'closed'>

/** Stands among the tabs that lead back. It is none, so the tabs leave that step to the stack around them. */
const ABOVE_TABS = 'above-tabs'

const people = new Set<string>([RootRoutes.Chat, RootRoutes.GroupChat, RootRoutes.Profile])
/** The feed and the list of chats are where somebody goes who has done with a person. */
const sideways = new Set<unknown>([AppRoutes.ShopTab, AppRoutes.TotemTab, AppRoutes.AccountTab])

/** Nothing while another kind of navigator is in front, such as that of visitors. */
const tabsOf = (state: OutermostState) => {
  const inner = state.routes.at(-1)?.state
  return inner?.stale === false && inner.type === 'tab' ? (inner as TabNavigationState<ParamListBase>) : undefined
}

/** Tabs can't open beneath a chat, so it closes for them; what was there is kept for the way back. */
const keepWayBack = (state: OutermostState, next: OutermostState): OutermostState => {
  const [tabs, app] = [tabsOf(next), next.routes.at(-1)]
  const above = state.routes.slice(next.routes.length).filter(({ name }) => people.has(name))
  if (!app || !tabs || above.length === 0 || !sideways.has(isRecord(app.params) && app.params.screen)) return next

  const beneath = state.routes.slice(0, next.routes.length)
  const isOnSuchWay = tabs.history.some(({ key }) => key === ABOVE_TABS)
  const history = [...tabs.history, { type: 'route' as const, key: ABOVE_TABS }]
  return {
    ...next,
    routes: [...next.routes.slice(0, -1), { ...app, state: { ...tabs, history } }],
    closed: { routes: [...beneath, ...above], closed: isOnSuchWay ? state.closed : undefined },
  }
}

/** Signing in or out exchanges all screens of the outermost stack. Without this, one that both sets hold would stay. */
export const stackBehaviour = <Action extends NavigationAction>(
  router: StackRouter<Action>,
): Partial<StackRouter<Action>> => ({
  getStateForRouteNamesChange: (_state, options) => router.getInitialState(options),
  getStateForAction: (state: OutermostState, action, options) => {
    const next = router.getStateForAction(state, action, options)
    if (action.type === 'NAVIGATE' && next?.stale === false) return keepWayBack(state, next)
    const isBackFromTabs =
      action.type === 'GO_BACK' && next === null && tabsOf(state)?.history.at(-2)?.key === ABOVE_TABS
    if (!isBackFromTabs || !state.closed) return next
    return { ...state, ...state.closed, index: state.closed.routes.length - 1 }
  },
})

/** The tab bar names the tabs' own navigator; whatever else changes the tab is the application leading somebody there. */
const isPressOnTab = ({ target }: NavigationAction) => target !== undefined

const rememberWay = <Action extends NavigationAction>(router: TabsRouter<Action>): Partial<TabsRouter<Action>> => ({
  getStateForAction: (state, action, options) => {
    const next = router.getStateForAction(state, action, options)
    if (action.type !== 'NAVIGATE' || isPressOnTab(action) || next?.stale !== false) return next
    const isSameTab = next.index === state.index && state.history.at(-1)?.key !== ABOVE_TABS
    const way = isSameTab ? [] : next.history.slice(-1)
    return { ...next, history: [...state.history, ...way] }
  },
})

/** Back leads to the feed, but to where somebody was if the application itself has led them to another tab. */
export const tabsBehaviour = {
  initialRouteName: AppRoutes.SwipesTab,
  backBehavior: 'initialRoute',
  UNSTABLE_router: rememberWay,
} as const

import type { ParamListBase, StackNavigationState, TabNavigationState } from '@react-navigation/native'
import { isRecord } from '@/core/utilities/is-record'
import { AppRoutes, RootRoutes } from './routes'

interface ClosedScreens {
  routes: StackNavigationState<ParamListBase>['routes']
  /** The screens that were closed earlier. They open when the user goes back further. */
  closed?: ClosedScreens | undefined
}
export type RootStackState = StackNavigationState<ParamListBase> & Pick<ClosedScreens, 'closed'>

/**
 * Marks a point in the tabs' history at which chats or profiles were closed. When the user goes back to this point,
 * these screens open again.
 */
const ABOVE_TABS = 'above-tabs'

type Step = TabNavigationState<ParamListBase>['history'][number]
export const isEntryForClosedScreens = (step: Step | undefined) => step?.key === ABOVE_TABS

const people = new Set<string>([RootRoutes.Chat, RootRoutes.GroupChat, RootRoutes.Profile])
/** The tabs from which the user can go back to a closed chat or profile. */
const tabsWithWayBack = new Set<unknown>([AppRoutes.ShopTab, AppRoutes.TotemTab, AppRoutes.AccountTab])

/** The state of the tabs. Undefined if another screen covers them, or if they aren't rendered. */
const tabsOf = (state: RootStackState) => {
  const inner = state.routes.at(-1)?.state
  return inner?.stale === false && inner.type === 'tab' ? (inner as TabNavigationState<ParamListBase>) : undefined
}

/**
 * Opening a tab closes the chats and profiles above the tabs. If the tab is one of `tabsWithWayBack`, this function
 * stores them, so that going back can open them again.
 */
export const storeClosedScreens = (state: RootStackState, next: RootStackState): RootStackState => {
  const [tabs, app] = [tabsOf(next), next.routes.at(-1)]
  const above = state.routes.slice(next.routes.length).filter(({ name }) => people.has(name))
  if (!app || !tabs || above.length === 0 || !tabsWithWayBack.has(isRecord(app.params) && app.params.screen))
    return next

  const beneath = state.routes.slice(0, next.routes.length)
  const isOnSuchWay = tabs.history.some(isEntryForClosedScreens)
  const history = [...tabs.history, { type: 'route' as const, key: ABOVE_TABS }]
  return {
    ...next,
    routes: [...next.routes.slice(0, -1), { ...app, state: { ...tabs, history } }],
    closed: { routes: [...beneath, ...above], closed: isOnSuchWay ? state.closed : undefined },
  }
}

/**
 * Call this when the user goes back. Opens the chats and profiles again that the current tab has closed, or returns
 * null.
 */
export const reopenClosedScreens = (state: RootStackState): RootStackState | null => {
  if (!state.closed || !isEntryForClosedScreens(tabsOf(state)?.history.at(-2))) return null
  return { ...state, ...state.closed, index: state.closed.routes.length - 1 }
}

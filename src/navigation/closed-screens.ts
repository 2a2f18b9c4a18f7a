import type { ParamListBase, StackNavigationState, TabNavigationState } from '@react-navigation/native'
import { isRecord } from '@/core/utilities/is-record'
import { AppRoutes, RootRoutes } from './routes'

interface ClosedScreens {
  routes: StackNavigationState<ParamListBase>['routes']
  /** Closed before those, when one way led on from another. */
  closed?: ClosedScreens | undefined
}
export type RootStackState = StackNavigationState<ParamListBase> & Pick<ClosedScreens, 'closed'>

/** Stands among the tabs that lead back. It is none, so the tabs leave that step to the stack around them. */
const ABOVE_TABS = 'above-tabs'

type Step = TabNavigationState<ParamListBase>['history'][number]
export const isEntryForClosedScreens = (step: Step | undefined) => step?.key === ABOVE_TABS

const people = new Set<string>([RootRoutes.Chat, RootRoutes.GroupChat, RootRoutes.Profile])
/** The feed and the list of chats are where somebody goes who has done with a person. */
const sideways = new Set<unknown>([AppRoutes.ShopTab, AppRoutes.TotemTab, AppRoutes.AccountTab])

/** Nothing while another kind of navigator is in front, such as that of visitors. */
const tabsOf = (state: RootStackState) => {
  const inner = state.routes.at(-1)?.state
  return inner?.stale === false && inner.type === 'tab' ? (inner as TabNavigationState<ParamListBase>) : undefined
}

/** Tabs can't open beneath a chat, so it closes for them; what was there is kept for the way back. */
export const storeClosedScreens = (state: RootStackState, next: RootStackState): RootStackState => {
  const [tabs, app] = [tabsOf(next), next.routes.at(-1)]
  const above = state.routes.slice(next.routes.length).filter(({ name }) => people.has(name))
  if (!app || !tabs || above.length === 0 || !sideways.has(isRecord(app.params) && app.params.screen)) return next

  const beneath = state.routes.slice(0, next.routes.length)
  const isOnSuchWay = tabs.history.some(isEntryForClosedScreens)
  const history = [...tabs.history, { type: 'route' as const, key: ABOVE_TABS }]
  return {
    ...next,
    routes: [...next.routes.slice(0, -1), { ...app, state: { ...tabs, history } }],
    closed: { routes: [...beneath, ...above], closed: isOnSuchWay ? state.closed : undefined },
  }
}

/** Back from the tabs that closed a chat leads to it. Nothing when no chat was closed for them. */
export const reopenClosedScreens = (state: RootStackState): RootStackState | null => {
  if (!state.closed || !isEntryForClosedScreens(tabsOf(state)?.history.at(-2))) return null
  return { ...state, ...state.closed, index: state.closed.routes.length - 1 }
}

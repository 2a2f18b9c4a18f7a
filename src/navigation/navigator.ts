import type { NavigationContainerRef, NavigationState, ParamListBase, PartialState } from '@react-navigation/native'
import { BehaviorSubject, distinctUntilChanged, filter, map, skip, take } from 'rxjs'
import { isRecord } from '@/core/utilities/is-record'
import { findScreenPath, hasNestedScreens } from './navigator-tree'
import type { Destination } from './route-params'
import { AuthRoutes, RootRoutes, ShopRoutes, SwipesRoutes } from './routes'

export type NavigationRef = NavigationContainerRef<ParamListBase>
export type AnyNavigationState = NavigationState | PartialState<NavigationState>

/** The container's handle; empty until the container is mounted. */
export const navigator: Partial<NavigationRef> = {}

export const navigationStateSubject = new BehaviorSubject<NavigationState | undefined>(undefined)
export const navigatorReadySubject = new BehaviorSubject(false)

const navigationState$ = navigationStateSubject.asObservable()
const navigatorReady$ = navigatorReadySubject.asObservable()

/** The names of the screens in front, from the outermost in. */
export const getStackFromState = (state?: AnyNavigationState): string[] => {
  const route = state?.routes[state.index ?? state.routes.length - 1]
  return route ? [route.name, ...getStackFromState(route.state)] : []
}

const focusedScreen = (state?: AnyNavigationState): AnyNavigationState['routes'][number] | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1]
  return route?.state ? focusedScreen(route.state) : route
}
const screen$ = navigationState$.pipe(map(focusedScreen))

/** Runs the callback as soon as there are screens to move between. Waiting callbacks keep their order. */
const callWhenNavigationReady = (callback: () => void) => {
  navigatorReady$.pipe(filter(Boolean), take(1)).subscribe(() => callback())
}

/** Callers may name the screen inside a tab themselves: `navigate(tab, { screen, params })`. */
const followNestedScreen = (chain: string[], params?: object): { chain: string[]; params?: object } => {
  const host = chain.at(-1)
  if (!isRecord(params) || !host || !hasNestedScreens(host) || typeof params.screen !== 'string')
    return { chain, params }
  return followNestedScreen([...chain, params.screen], isRecord(params.params) ? params.params : undefined)
}

/** `pop` goes back to a screen that is open already. `initial: false` leaves a navigator's first screen beneath. */
const toPayload = ([name = '', ...inner]: string[], params?: object): { name: string; params?: object; pop: true } => {
  if (inner.length === 0) return { name, params, pop: true }
  const { name: screen, ...nested } = toPayload(inner, params)
  const isQuiz = name === RootRoutes.RegistationQuiz // its steps replace one another, so nothing lies beneath them
  return { name, params: { screen, ...nested, initial: isQuiz }, pop: true }
}

/** False when no navigator holds such a screen now. Callers use `navigate`, which knows the parameters. */
export const openRoute = (name: string, params?: object) => {
  const state = navigator.getRootState?.()
  const found = state && findScreenPath(name, getStackFromState(state), state.routeNames)
  if (!found) return false
  const target = followNestedScreen(found, params)
  const payload = toPayload(target.chain, target.params)
  navigator.dispatch?.({ type: 'NAVIGATE', payload, target: state.key })
  return true
}

export const navigate = (...[route, params]: Destination) => callWhenNavigationReady(() => openRoute(route, params))

export const pop = () => callWhenNavigationReady(() => navigator.dispatch?.({ type: 'GO_BACK' }))

export const goToInitialScreen = () => navigate(AuthRoutes.Initial)

export const goToProfile = (userId: string, basename?: string, isPerfectMatch?: boolean) =>
  navigate(RootRoutes.Profile, { userId, ...(basename && { basename }), ...(isPerfectMatch && { isPerfectMatch }) })

export const goToShop = () => navigate(ShopRoutes.Shop)

/**
 * Moves between screens, for code that isn't one and for screens that lead out of their own stack.
 * Callers name a screen; where it lives is known here.
 */
export const Navigator = {
  navigatorReady$,
  get navigatorReady() {
    return navigatorReadySubject.value
  },
  navigationState$,
  get navigationState() {
    return navigationStateSubject.value
  },
  get canShowMatchScreen() {
    return Navigator.currentRoute === SwipesRoutes.Swipes
  },
  /** The screen in front; empty while there is none. */
  get currentRoute() {
    return navigator.getCurrentRoute?.()?.name ?? ''
  },
  /** Tells when another screen comes to the front. The state also changes when tabs behind it are drawn ahead. */
  screenChanged$: screen$.pipe(
    map((screen) => screen?.key),
    distinctUntilChanged(),
    skip(1),
  ),
  /** The one in front, with what it was opened with. */
  screen$,
  currentRoute$: navigationState$.pipe(map((state) => getStackFromState(state).at(-1) ?? '')),
  get currentStack() {
    return getStackFromState(navigator.getRootState?.())
  },
  getStackFromState,
  navigate,
  pop,
  goToInitialScreen,
  goToProfile,
  callWhenNavigationReady,
}

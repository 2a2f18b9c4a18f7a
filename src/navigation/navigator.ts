import type { NavigationContainerRef, NavigationState, ParamListBase, PartialState } from '@react-navigation/native'
import { BehaviorSubject, distinctUntilChanged, filter, map, skip, take } from 'rxjs'
import { isRecord } from '@/core/utilities/is-record'
import { findScreenPath, hasNestedScreens } from './navigator-tree'
import type { Destination } from './route-params'
import { AuthRoutes, RootRoutes, ShopRoutes, SwipesRoutes } from './routes'

export type NavigationRef = NavigationContainerRef<ParamListBase>
export type AnyNavigationState = NavigationState | PartialState<NavigationState>

/** React Navigation's container for all screens. An empty object until the container is mounted. */
export const navigator: Partial<NavigationRef> = {}

export const navigationStateSubject = new BehaviorSubject<NavigationState | undefined>(undefined)
export const navigatorReadySubject = new BehaviorSubject(false)

const navigationState$ = navigationStateSubject.asObservable()
const navigatorReady$ = navigatorReadySubject.asObservable()

/** Returns the path to the focused screen, for instance `['App', 'AccountTab', 'EditName']`. */
export const getStackFromState = (state?: AnyNavigationState): string[] => {
  const route = state?.routes[state.index ?? state.routes.length - 1]
  return route ? [route.name, ...getStackFromState(route.state)] : []
}

const focusedScreen = (state?: AnyNavigationState): AnyNavigationState['routes'][number] | undefined => {
  const route = state?.routes[state.index ?? state.routes.length - 1]
  return route?.state ? focusedScreen(route.state) : route
}
const screen$ = navigationState$.pipe(map(focusedScreen))

/** Runs the callback as soon as the screens are rendered. Waiting callbacks run in order. */
const callWhenNavigationReady = (callback: () => void) => {
  navigatorReady$.pipe(filter(Boolean), take(1)).subscribe(() => callback())
}

/** Adds the screen that the caller has named in `params` to the path, as in `navigate(tab, { screen, params })`. */
const followNestedScreen = (chain: string[], params?: object): { chain: string[]; params?: object } => {
  const host = chain.at(-1)
  if (!isRecord(params) || !host || !hasNestedScreens(host) || typeof params.screen !== 'string')
    return { chain, params }
  return followNestedScreen([...chain, params.screen], isRecord(params.params) ? params.params : undefined)
}

/** Converts a path to the parameters of React Navigation. `pop: true` goes back to the screen if it is already open. */
const toPayload = ([name = '', ...inner]: string[], params?: object): { name: string; params?: object; pop: true } => {
  if (inner.length === 0) return { name, params, pop: true }
  const { name: screen, ...nested } = toPayload(inner, params)
  // A quiz step has no other step below it, because the steps replace one another.
  const isQuiz = name === RootRoutes.RegistationQuiz
  return { name, params: { screen, ...nested, initial: isQuiz }, pop: true }
}

/**
 * Opens a screen at once. Returns false if the screen doesn't exist at the moment. Use `navigate` if possible, because
 * it checks the types of the parameters.
 */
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

/** Opens and closes screens, also from code outside of React components. */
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
  /** The name of the focused screen. Empty while there is none. */
  get currentRoute() {
    return navigator.getCurrentRoute?.()?.name ?? ''
  },
  /**
   * Emits when another screen is focused. `navigationState$` emits more often, for instance when a hidden tab is
   * rendered.
   */
  screenChanged$: screen$.pipe(
    map((screen) => screen?.key),
    distinctUntilChanged(),
    skip(1),
  ),
  /** Emits the focused screen with its parameters. */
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

import {
  AccountRoutes,
  AppRoutes,
  AuthRoutes,
  ContactRoutes,
  RegistrationQuizRoutes,
  RootRoutes,
  ShopRoutes,
  SwipesRoutes,
  TotemRoutes,
} from './routes'

/** The screens of the root stack while a user is signed in. */
export const signedInRoutes = Object.values(RootRoutes).filter(
  (route) => route !== RootRoutes.Auth && route !== RootRoutes.SignInModal && route !== RootRoutes.EndpointsModal,
)

export const signedOutRoutes = [
  RootRoutes.Auth,
  RootRoutes.SignInModal,
  RootRoutes.EndpointsModal,
  RootRoutes.EighteenPlus,
] as const

/**
 * The screens inside each navigator, by the name of the screen that contains the navigator. By default, the first
 * screen opens, or in `App` the tab of the feed.
 */
export const nestedRoutes = {
  [RootRoutes.App]: Object.values(AppRoutes),
  [RootRoutes.Auth]: Object.values(AuthRoutes),
  [RootRoutes.RegistationQuiz]: Object.values(RegistrationQuizRoutes),
  [AppRoutes.ShopTab]: Object.values(ShopRoutes),
  [AppRoutes.SwipesTab]: Object.values(SwipesRoutes),
  [AppRoutes.TotemTab]: Object.values(TotemRoutes).filter((route) => route !== TotemRoutes.Friendship),
  [AppRoutes.ContactsTab]: Object.values(ContactRoutes),
  [AppRoutes.AccountTab]: Object.values(AccountRoutes).filter(
    (route) => route !== AccountRoutes.CustomerSupport && route !== AccountRoutes.CustomerSupportChat,
  ),
}

const routesByHost: Record<string, readonly string[] | undefined> = nestedRoutes

export const hasNestedScreens = (route: string) => route in routesByHost
const routesIn = (host = '') => routesByHost[host] ?? []

const searchLevel = (name: string, chains: string[][]): string[] | undefined => {
  if (chains.length === 0) return
  const found = chains.find((chain) => chain.at(-1) === name)
  return (
    found ??
    searchLevel(
      name,
      chains.flatMap((chain) => routesIn(chain.at(-1)).map((route) => [...chain, route])),
    )
  )
}

/**
 * Returns the path to a screen, for instance `['App', 'AccountTab', 'EditName']`. Undefined if there is no such screen.
 * If several screens have this name, the nearest to the focused screen is used.
 */
export const findScreenPath = (name: string, focusedStack: readonly string[], rootRoutes: readonly string[]) => {
  for (let depth = focusedStack.length; depth > 0; depth--) {
    const hosts = focusedStack.slice(0, depth)
    if (routesIn(hosts.at(-1)).includes(name)) return [...hosts, name]
  }
  return searchLevel(
    name,
    rootRoutes.map((route) => [route]),
  )
}

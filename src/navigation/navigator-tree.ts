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

/** The outermost screens while somebody is signed in. */
export const signedInRoutes = [
  RootRoutes.App,
  RootRoutes.Friendship,
  RootRoutes.TurnOnNotifications,
  RootRoutes.Profile,
  RootRoutes.Chat,
  RootRoutes.GroupChat,
  RootRoutes.GroupInfo,
  RootRoutes.GroupLeave,
  RootRoutes.VideoModal,
  RootRoutes.VideoMessageModal,
  RootRoutes.PhotoMessageModal,
  RootRoutes.CustomerSupportVideoModal,
  RootRoutes.VerifyPhoto,
  RootRoutes.AchievementModal,
  RootRoutes.ReshuffleModal,
  RootRoutes.FAQ,
  RootRoutes.FAQAnswersList,
  RootRoutes.FAQAnswer,
  RootRoutes.TotemDescription,
  RootRoutes.Share,
  RootRoutes.Badges,
  RootRoutes.Coins,
  RootRoutes.BuyPower,
  RootRoutes.BuySkin,
  RootRoutes.BuyTreat,
  RootRoutes.AddContent,
  RootRoutes.FriendsUp,
  RootRoutes.TotemGifts,
  RootRoutes.Report,
  RootRoutes.PerfectMatchBannerModal,
  RootRoutes.PerfectMatchModal,
  RootRoutes.ViewMedia,
  RootRoutes.GrabCoinsCongratulationModal,
  RootRoutes.NewStars,
  RootRoutes.Likes,
  RootRoutes.Matches,
  RootRoutes.RegistationQuiz,
  RootRoutes.EighteenPlus,
] as const

export const signedOutRoutes = [
  RootRoutes.Auth,
  RootRoutes.SignInModal,
  RootRoutes.EndpointsModal,
  RootRoutes.EighteenPlus,
] as const

/** What stands inside the screens that hold a navigator of their own; each starts with its first unless told. */
export const nestedRoutes = {
  [RootRoutes.App]: Object.values(AppRoutes),
  [RootRoutes.Auth]: Object.values(AuthRoutes),
  [RootRoutes.RegistationQuiz]: Object.values(RegistrationQuizRoutes),
  [AppRoutes.ShopTab]: Object.values(ShopRoutes),
  [AppRoutes.SwipesTab]: Object.values(SwipesRoutes),
  [AppRoutes.TotemTab]: [TotemRoutes.TotemCustomization] as const,
  [AppRoutes.ContactsTab]: Object.values(ContactRoutes),
  [AppRoutes.AccountTab]: Object.values(AccountRoutes).filter(
    (route) => route !== AccountRoutes.CustomerSupport && route !== AccountRoutes.CustomerSupportChat,
  ),
}

const routesByHost: Record<string, readonly string[] | undefined> = nestedRoutes

export const holdsNavigator = (route: string) => route in routesByHost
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
 * The screens to go through from the outermost to the one named. Some names stand in two places:
 * the navigator on screen comes first, then those around it, then the rest from the outside in.
 */
export const findChain = (name: string, focusedStack: readonly string[], rootRoutes: readonly string[]) => {
  for (let depth = focusedStack.length; depth > 0; depth--) {
    const hosts = focusedStack.slice(0, depth)
    if (routesIn(hosts.at(-1)).includes(name)) return [...hosts, name]
  }
  return searchLevel(
    name,
    rootRoutes.map((route) => [route]),
  )
}

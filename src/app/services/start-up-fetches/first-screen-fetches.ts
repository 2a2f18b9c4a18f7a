import { ContactRoutes, RootRoutes, SwipesRoutes, TotemRoutes } from '@/navigation/routes'
import type { ActionsOnAppInitKey } from './actions-on-app-init'

const people: ActionsOnAppInitKey[] = ['contactsFetchContacts', 'likesFetchLikes', 'matchesFetchMatches']

const swipes: ActionsOnAppInitKey[] = [
  'currentUserFetchUserTotem',
  'currentUserFetchUserTotemFriendship',
  'currentUserFetchUserMedia',
  'totemsFetchTotemsConfig',
  'totemsFetchTotemStatesConfig',
]

/** The data to fetch first at launch, for screens that may open then. */
const firstWaveActionsByRoute: Partial<Record<string, ActionsOnAppInitKey[]>> = {
  [ContactRoutes.Likes]: people,
  [ContactRoutes.Contacts]: people,
  [RootRoutes.Chat]: ['matchesFetchMatches', 'currentUserFetchKnownTotems', 'currentUserFetchUserMedia'],
  [RootRoutes.GroupChat]: ['currentUserFetchUserMedia'],
  [RootRoutes.Profile]: [
    ...people,
    'badgesFetchBadgesConfig',
    'currentUserFetchKnownTotems',
    'totemsFetchTotemsConfig',
  ],
  [RootRoutes.BuyPower]: [
    'boostProfileFetchBoostProfileBalance',
    'shopFetchCoinsBalance',
    'shopFetchLeavesBalance',
    'benefitsFetchBenefits',
    'benefitsFetchDailyRewards',
  ],
  [SwipesRoutes.MatchCongratulationsDeeplinkModal]: ['currentUserFetchUser', 'currentUserFetchUserMedia'],
  [TotemRoutes.TotemCustomization]: [
    'currentUserFetchUserTotem',
    'currentUserFetchConsumables',
    'benefitsFetchConsumablesConfig',
    'totemsFetchTotemsConfig',
    'benefitsFetchBenefits',
    'benefitsFetchSkins',
    'totemsFetchTotemStatesConfig',
  ],
  [SwipesRoutes.Swipes]: swipes,
}

/** Returns the fetches that a screen needs first. Screens without their own list use that of the feed. */
export const getFirstScreenFetches = (route: string, isUserKnown: boolean) => {
  const wave = firstWaveActionsByRoute[route] ?? swipes
  return wave === swipes && !isUserKnown ? (['currentUserFetchUser', ...wave] as const) : wave
}

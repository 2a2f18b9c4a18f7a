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

/** What the first visible screen needs. */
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

/** The feed waits for the signed-in person's record, which only a later start finds stored. */
export const getFirstScreenFetches = (route: string, isUserKnown: boolean) => {
  const wave = firstWaveActionsByRoute[route] ?? swipes
  return wave === swipes && !isUserKnown ? (['currentUserFetchUser', ...wave] as const) : wave
}

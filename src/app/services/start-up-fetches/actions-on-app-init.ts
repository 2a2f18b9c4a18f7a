import { context } from '@/core/context'
import type { ActionOptions, FeatureModel } from '@/core/framework'
import { ContactRoutes } from '@/navigation/routes'

type IsActionEnabled = (route: string, isSignedInByToken: boolean) => boolean

export interface ActionOnAppInit {
  action: (payload: ActionOptions) => void
  /** Runs again when the server answers after a long outage. */
  fetchAfterWsReconnectionFlag?: boolean
  /** Whether the start-up run dispatches it; always, when left out. */
  getIsActionEnabled?: IsActionEnabled
}

type Line = [model: string, action: string, conditions?: Omit<ActionOnAppInit, 'action'>]

/** With a stored session the data is stored, too. */
export const enableActionOnlyAfterAuth: IsActionEnabled = (_route, isSignedInByToken) => !isSignedInByToken

const afterAuth = { getIsActionEnabled: enableActionOnlyAfterAuth }
const again = { fetchAfterWsReconnectionFlag: true }

/**
 * What a signed-in session reads when it begins, in this order. A line counts as soon as `context` has a model with
 * that action.
 */
const lines = {
  currentUserFetchUser: ['currentUser', 'fetchUser'],
  currentUserFetchUserExperimentTags: ['currentUser', 'fetchUserExperimentTags', again],
  currentUserFetchUserTotem: ['currentUser', 'fetchUserTotem'],
  currentUserFetchUserTotemFriendship: ['currentUser', 'fetchUserTotemFriendship', again],
  currentUserFetchUserTotemState: [
    'currentUser',
    'fetchUserTotemState',
    { ...again, getIsActionEnabled: () => false }, // comes with the totem at start-up
  ],
  currentUserFetchUserVerificationTag: ['currentUser', 'fetchUserVerificationTag', again],
  currentUserFetchUserMedia: ['currentUser', 'fetchUserMedia'],
  currentUserFetchUserTags: ['currentUser', 'fetchUserTags', again],
  currentUserFetchUserExperience: ['currentUser', 'fetchUserExperience'],
  currentUserFetchBadges: ['currentUser', 'fetchBadges', again],
  currentUserFetchKnownTotems: ['currentUser', 'fetchKnownTotems'],
  currentUserFetchConsumables: ['currentUser', 'fetchConsumables'],
  currentUserFetchUserTotemGifts: ['currentUser', 'fetchUserTotemGifts', again],
  currentUserFetchUserInterests: ['currentUser', 'fetchUserInterests', afterAuth],
  totemsFetchTotemStatesConfig: ['totems', 'fetchTotemStatesConfig'],
  totemsFetchTotemsConfig: ['totems', 'fetchTotemsConfig'],
  contactsFetchContacts: ['contacts', 'fetchContacts', again],
  likesFetchLikes: [
    'likes',
    'fetchLikes',
    { ...again, getIsActionEnabled: (route) => route !== ContactRoutes.Likes }, // that screen reads them itself
  ],
  matchesFetchMatches: ['matches', 'fetchMatches', again],
  invitesFetchInvitesBalance: ['invites', 'fetchInvitesBalance'],
  superlikesFetchSuperlikesBalance: ['superlikes', 'fetchSuperlikesBalance'],
  boostProfileFetchBoostProfileBalance: ['boostProfile', 'fetchBoostProfileBalance'],
  shopFetchCoinsBalance: ['shop', 'fetchCoinsBalance'],
  shopFetchLeavesBalance: ['shop', 'fetchLeavesBalance'],
  benefitsFetchBenefits: ['benefits', 'fetchBenefits'],
  benefitsFetchConsumablesConfig: ['benefits', 'fetchConsumablesConfig'],
  benefitsFetchSkins: ['benefits', 'fetchSkins'],
  benefitsFetchBenefitCodes: ['benefits', 'fetchBenefitCodes'],
  benefitsFetchDailyRewards: ['benefits', 'fetchDailyRewards'],
  tasksFetchTasks: ['tasks', 'fetchTasks'],
  badgesFetchBadgesConfig: ['badges', 'fetchBadgesConfig'],
  pronounsFetchPronounsConfig: ['pronouns', 'fetchPronounsConfig'],
  interestTagsFetchInterestTagsConfig: ['interestTags', 'fetchInterestTagsConfig', afterAuth],
  constantsFetchIcebreakersConfig: ['constants', 'fetchIcebreakersConfig'],
  notificationsFetchNotificationSubscriptions: ['notifications', 'fetchNotificationSubscriptions', afterAuth],
} satisfies Record<string, Line>

export type ActionsOnAppInitKey = keyof typeof lines

const actionOf = (model: string, name: string): ActionOnAppInit['action'] | undefined => {
  const { actions = {} }: Partial<FeatureModel> = Reflect.get(context, model) ?? {}
  return Reflect.get(actions, name)
}

/** A new table each time. Reading it makes the models, so that each is there to serve its action. */
export const getActionsOnAppInit = () => {
  const table = new Map<string, ActionOnAppInit>()
  for (const [key, [model, name, conditions]] of Object.entries<Line>(lines)) {
    const action = actionOf(model, name)
    if (action) table.set(key, { action, ...conditions })
  }
  return table
}

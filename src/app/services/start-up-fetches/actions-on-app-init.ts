import { context, type RootContext } from '@/context'
import type { ActionOptions } from '@/core/framework'
import { ContactRoutes } from '@/navigation/routes'

type IsActionEnabled = (route: string, isSignedInByToken: boolean) => boolean

export interface ActionOnAppInit {
  action: { (payload: ActionOptions): void; type: string }
  /** Whether the action is dispatched again after a long outage of the connection. */
  fetchAfterWsReconnectionFlag?: boolean
  /** Whether to dispatch the action at launch and after a sign-in. If undefined, the action is always dispatched. */
  getIsActionEnabled?: IsActionEnabled
}

/**
 * For data that is stored on the phone. It is fetched after a new sign-in, but not at a launch with a stored session.
 */
export const enableActionOnlyAfterAuth: IsActionEnabled = (_route, isSignedInByToken) => !isSignedInByToken

const afterAuth = { getIsActionEnabled: enableActionOnlyAfterAuth }
const again = { fetchAfterWsReconnectionFlag: true }

/** The fetches for a signed-in user. Those for the first screen start first, and then the others in this order. */
const entriesOf = ({
  currentUser,
  totems,
  contacts,
  likes,
  matches,
  invites,
  superlikes,
  boostProfile,
  shop,
  benefits,
  tasks,
  badges,
  pronouns,
  interestTags,
  constants,
  notifications,
}: RootContext) => ({
  currentUserFetchUser: { action: currentUser.actions.fetchUser, ...again },
  currentUserFetchUserExperimentTags: { action: currentUser.actions.fetchUserExperimentTags, ...again },
  currentUserFetchUserTotem: { action: currentUser.actions.fetchUserTotem, ...again },
  currentUserFetchUserTotemFriendship: { action: currentUser.actions.fetchUserTotemFriendship, ...again },
  currentUserFetchUserTotemState: {
    action: currentUser.actions.fetchUserTotemState,
    ...again,
    getIsActionEnabled: () => false, // not needed at launch, because `fetchUserTotem` fetches the state, too
  },
  currentUserFetchUserVerificationTag: { action: currentUser.actions.fetchUserVerificationTag, ...again },
  currentUserFetchUserMedia: { action: currentUser.actions.fetchUserMedia, ...again },
  currentUserFetchUserTags: { action: currentUser.actions.fetchUserTags, ...again },
  currentUserFetchUserExperience: { action: currentUser.actions.fetchUserExperience, ...again },
  currentUserFetchBadges: { action: currentUser.actions.fetchBadges, ...again },
  currentUserFetchKnownTotems: { action: currentUser.actions.fetchKnownTotems, ...again },
  currentUserFetchConsumables: { action: currentUser.actions.fetchConsumables, ...again },
  currentUserFetchUserTotemGifts: { action: currentUser.actions.fetchUserTotemGifts, ...again },
  currentUserFetchUserInterests: { action: currentUser.actions.fetchUserInterests, ...afterAuth },
  totemsFetchTotemStatesConfig: { action: totems.actions.fetchTotemStatesConfig },
  totemsFetchTotemsConfig: { action: totems.actions.fetchTotemsConfig },
  contactsFetchContacts: { action: contacts.actions.fetchContacts, ...again },
  likesFetchLikes: {
    action: likes.actions.fetchLikes,
    ...again,
    // The screen of likes fetches the likes itself, so this isn't needed if it opens first.
    getIsActionEnabled: (route: string) => route !== ContactRoutes.Likes,
  },
  matchesFetchMatches: { action: matches.actions.fetchMatches, ...again },
  invitesFetchInvitesBalance: { action: invites.actions.fetchInvitesBalance, ...again },
  superlikesFetchSuperlikesBalance: { action: superlikes.actions.fetchSuperlikesBalance, ...again },
  boostProfileFetchBoostProfileBalance: { action: boostProfile.actions.fetchBoostProfileBalance, ...again },
  shopFetchCoinsBalance: { action: shop.actions.fetchCoinsBalance, ...again },
  shopFetchLeavesBalance: { action: shop.actions.fetchLeavesBalance, ...again },
  benefitsFetchBenefits: { action: benefits.actions.fetchBenefits, ...again },
  benefitsFetchConsumablesConfig: { action: benefits.actions.fetchConsumablesConfig },
  benefitsFetchSkins: { action: benefits.actions.fetchSkins, ...again },
  benefitsFetchBenefitCodes: { action: benefits.actions.fetchBenefitCodes },
  benefitsFetchDailyRewards: { action: benefits.actions.fetchDailyRewards, ...again },
  tasksFetchTasks: { action: tasks.actions.fetchTasks, ...again },
  badgesFetchBadgesConfig: { action: badges.actions.fetchBadgesConfig },
  pronounsFetchPronounsConfig: { action: pronouns.actions.fetchPronounsConfig },
  interestTagsFetchInterestTagsConfig: { action: interestTags.actions.fetchInterestTagsConfig, ...afterAuth },
  constantsFetchIcebreakersConfig: { action: constants.actions.fetchIcebreakersConfig },
  notificationsFetchNotificationSubscriptions: {
    action: notifications.actions.fetchNotificationSubscriptions,
    ...afterAuth,
  },
})

export type ActionsOnAppInitKey = keyof ReturnType<typeof entriesOf>

/** Returns the fetches by name. Also creates the models that they need. */
export const getActionsOnAppInit = () => new Map<string, ActionOnAppInit>(Object.entries(entriesOf(context)))

import { context, type RootContext } from '@/context'
import type { ActionOptions } from '@/core/framework'
import { ContactRoutes } from '@/navigation/routes'

type IsActionEnabled = (route: string, isSignedInByToken: boolean) => boolean

export interface ActionOnAppInit {
  action: { (payload: ActionOptions): void; type: string }
  /** Runs again when the server answers after a long outage. */
  fetchAfterWsReconnectionFlag?: boolean
  /** Whether the start-up run dispatches it; always, when left out. */
  getIsActionEnabled?: IsActionEnabled
}

/** With a stored session the data is stored, too. */
export const enableActionOnlyAfterAuth: IsActionEnabled = (_route, isSignedInByToken) => !isSignedInByToken

const afterAuth = { getIsActionEnabled: enableActionOnlyAfterAuth }
const again = { fetchAfterWsReconnectionFlag: true }

/** What a signed-in session reads when it begins, in this order. */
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
    getIsActionEnabled: () => false, // comes with the totem at start-up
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
    getIsActionEnabled: (route: string) => route !== ContactRoutes.Likes, // that screen reads them itself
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

/** A new table each time. Reading it makes the models, so that each is there to serve its action. */
export const getActionsOnAppInit = () => new Map<string, ActionOnAppInit>(Object.entries(entriesOf(context)))

import { distinctUntilChanged, map } from 'rxjs'
import { outcomeOf } from '@/core/framework'
import { createBadgesModel } from '@/models/badges/create-badges-model'
import { createBoostProfileModel } from '@/models/balances/create-boost-profile-model'
import { createInvitesModel } from '@/models/balances/create-invites-model'
import { createSuperlikesModel } from '@/models/balances/create-superlikes-model'
import { createBenefitsModel } from '@/models/benefits/create-benefits-model'
import { addPriceToCustomization } from '@/models/benefits/prices'
import { createBlockedUsersModel } from '@/models/blocked-users/create-blocked-users-model'
import { createConstantsModel } from '@/models/constants/create-constants-model'
import { createContactsModel } from '@/models/contacts/create-contacts-model'
import { createGroupChatsModel } from '@/models/group-chats/create-group-chats-model'
import { createInterestTagsModel } from '@/models/interest-tags/create-interest-tags-model'
import { createLikesModel } from '@/models/likes/create-likes-model'
import { createMatchesModel } from '@/models/matches/create-matches-model'
import { createMessagesModel } from '@/models/messages/create-messages-model'
import { createMyLikesModel } from '@/models/my-likes/create-my-likes-model'
import { createNewStarsModel } from '@/models/new-stars/create-new-stars-model'
import { createNotificationsModel } from '@/models/notifications/create-notifications-model'
import { createPronounsModel } from '@/models/pronouns/create-pronouns-model'
import { createShopModel } from '@/models/shop/create-shop-model'
import { createSwipesModel } from '@/models/swipes/create-swipes-model'
import { createTasksModel } from '@/models/tasks/create-tasks-model'
import { createTotemsModel } from '@/models/totems/create-totems-model'
import { createUnityModel } from '@/models/unity/create-unity-model'
import { createUsersModel } from '@/models/users/create-users-model'
import { createWinksModel } from '@/models/winks/create-winks-model'
import { contextLoaded$, type LaunchContext, launchContext } from './launch-context'
import { addLazyMembers } from './lazy-object'

/** The type of `context`, with all models. TypeScript can't infer this type, because the models refer to `context`. */
export interface RootContext extends LaunchContext {
  badges: ReturnType<typeof createBadgesModel>
  benefits: ReturnType<typeof createBenefitsModel>
  blockedUsers: ReturnType<typeof createBlockedUsersModel>
  boostProfile: ReturnType<typeof createBoostProfileModel>
  constants: ReturnType<typeof createConstantsModel>
  contacts: ReturnType<typeof createContactsModel>
  groupChats: ReturnType<typeof createGroupChatsModel>
  interestTags: ReturnType<typeof createInterestTagsModel>
  invites: ReturnType<typeof createInvitesModel>
  likes: ReturnType<typeof createLikesModel>
  myLikes: ReturnType<typeof createMyLikesModel>
  matches: ReturnType<typeof createMatchesModel>
  newStars: ReturnType<typeof createNewStarsModel>
  notifications: ReturnType<typeof createNotificationsModel>
  messages: ReturnType<typeof createMessagesModel>
  pronouns: ReturnType<typeof createPronounsModel>
  shop: ReturnType<typeof createShopModel>
  swipes: ReturnType<typeof createSwipesModel>
  superlikes: ReturnType<typeof createSuperlikesModel>
  tasks: ReturnType<typeof createTasksModel>
  totems: ReturnType<typeof createTotemsModel>
  unity: ReturnType<typeof createUnityModel>
  users: ReturnType<typeof createUsersModel>
  winks: ReturnType<typeof createWinksModel>
}

const getCurrentUserId = () => context.auth.selectors.userId

/** All models of the application, including those of `launchContext`. */
export const context: RootContext = addLazyMembers<LaunchContext, RootContext>(launchContext, {
  badges: createBadgesModel,
  benefits: () =>
    createBenefitsModel({
      getCurrentUserId,
      stocks: {
        coins: () => ({
          count$: context.shop.selectors.currentBalance$,
          fetch: context.shop.actions.fetchCoinsBalance,
        }),
        leaves: () => ({
          count$: context.shop.selectors.currentLeavesBalance$,
          fetch: context.shop.actions.fetchLeavesBalance,
        }),
        invites: () => ({
          count$: context.invites.selectors.currentBalance$,
          fetch: context.invites.actions.fetchInvitesBalance,
        }),
        superlikes: () => ({
          count$: context.superlikes.selectors.currentBalance$,
          fetch: context.superlikes.actions.fetchSuperlikesBalance,
        }),
        boosts: () => ({
          count$: context.boostProfile.selectors.currentBalance$,
          fetch: context.boostProfile.actions.fetchBoostProfileBalance,
        }),
        treat: (id) => ({
          count$: context.currentUser.selectors.treatCount$(id),
          fetch: context.currentUser.actions.fetchConsumables,
        }),
      },
    }),
  blockedUsers: () => createBlockedUsersModel({ getCurrentUserId }),
  boostProfile: () => createBoostProfileModel({ getCurrentUserId }),
  constants: createConstantsModel,
  contacts: () =>
    createContactsModel({
      getCurrentUserId,
      removeMatch: (payload) => context.matches.actions.removeMatch(payload),
      relistMatch: (payload) => context.matches.actions.relistMatch(payload),
      removeMessages: (payload) => context.messages.actions.removeMessages(payload),
      readMessages: (payload) => outcomeOf(context.messages.actions.catchUp, payload),
      hasMessages: (userId) => context.messages.selectors.hasMessages(userId),
    }),
  groupChats: () =>
    createGroupChatsModel({
      getCurrentUserId,
      fetchGroupChatNotificationStatus: (payload) =>
        context.notifications.actions.fetchGroupChatNotificationStatus(payload),
    }),
  interestTags: createInterestTagsModel,
  invites: () => createInvitesModel({ getCurrentUserId }),
  likes: () =>
    createLikesModel({
      getCurrentUserId,
      checkLikedUsers: (payload) => context.myLikes.actions.checkLikedUsers(payload),
    }),
  matches: () =>
    createMatchesModel({
      getCurrentUserId,
      hasChat: (userId) => context.contacts.selectors.hasChat(userId),
    }),
  messages: () =>
    createMessagesModel({
      getCurrentUserId,
      getCurrentUserName: () => context.currentUser.selectors.name,
      getKnownTotemsIds: () => context.currentUser.selectors.knownTotemsIds,
    }),
  myLikes: () => createMyLikesModel({ getCurrentUserId }),
  newStars: () => createNewStarsModel({ getCurrentUserId }),
  notifications: () => createNotificationsModel({ getCurrentUserId }),
  pronouns: createPronounsModel,
  shop: () =>
    createShopModel({
      getCurrentUserId,
      getItemsOfNewSkin: (newSkinId) => {
        const { customizations = [] } = context.totems.selectors.newSkinsById[newSkinId] ?? {}
        return customizations.map((item) =>
          addPriceToCustomization(item, context.benefits.selectors.customizationPrices),
        )
      },
    }),
  superlikes: () => createSuperlikesModel({ getCurrentUserId }),
  swipes: () =>
    createSwipesModel({
      getCurrentUserId,
      getCurrentUserMentalAge$: () =>
        context.currentUser.selectors.user$.pipe(
          // A user without a totem has to complete the quiz first. The age 0 means that the feed isn't fetched.
          map(({ totem, mentalAge }) => (totem === null ? 0 : mentalAge)),
          distinctUntilChanged(),
        ),
      hasTotem: () => Boolean(context.currentUser.selectors.user.totem),
      dislikeUser: (payload) => context.myLikes.actions.dislikeUser(payload),
      checkDislikedUsers: (payload) => context.myLikes.actions.checkDislikedUsers(payload),
      checkLikedUsers: (payload) => context.myLikes.actions.checkLikedUsers(payload),
    }),
  tasks: () => createTasksModel({ getCurrentUserId }),
  totems: createTotemsModel,
  unity: () =>
    createUnityModel({
      getCurrentUserId,
      getCurrentUserId$: () => context.auth.selectors.userId$,
      getQuizState$: () => context.quiz.store.quiz$,
      getCurrentUserTotem: () => context.currentUser.selectors.totem,
      getTotemsConfig: () => context.totems.selectors.totems,
    }),
  users: () => createUsersModel({ getCurrentUserId }),
  winks: () => createWinksModel({ getCurrentUserId }),
})

contextLoaded$.next(context)

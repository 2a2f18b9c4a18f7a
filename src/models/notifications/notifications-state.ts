import { LoadState } from '@/core/framework'
import { persisted, StorageKeys } from '@/core/storage'

export enum NotificationsError {
  Unknown = 'Unknown',
}

/** The kinds of pushes. The strings are the server's names. */
export enum NotificationSubscriptionType {
  NewMessage = 'new-message',
  FavoriteMessage = 'favorite-message',
  GmMessage = 'gm-message',
  GmMessageDigest = 'gm-message-digest',
  GmShuffled = 'gm-shuffled',
  MessagesDigest = 'messages-digest',
  DailyRewardsRemind = 'daily-rewards-remind',
  TotemsStateChanged = 'totems-state-changed',
  PromoterIncomingMessage = 'promoter-incoming-message',
  StreamStarted = 'stream-started',
  ProfileSuggestion = 'profile-suggestion',
  ContactSuggestion = 'contact-suggestion',
  Match = 'match',
  LikeUser = 'like-user',
  LikesUserDigest = 'likes-user-digest',
  StreamingGoalFinished = 'streaming-goal-finished',
  StreamStartedNew = 'stream-started-new',
}

/** For each kind of push: 1 if the user gets it, else 0. */
export type NotificationSubscriptions = Record<string, number>

/** The push settings of a new account. */
export const defaultNotificationSubscriptions: NotificationSubscriptions = Object.fromEntries(
  Object.values(NotificationSubscriptionType).map((key) => [key, 1]),
)

interface Settings {
  notificationSubscriptions: NotificationSubscriptions
  /** Whether each group chat is muted, by the group's id. */
  groupChatNotificationsState: Record<string, boolean>
}

export interface NotificationsState extends Settings {
  notificationSubscriptionsLoadState: LoadState
  notificationSubscriptionsUpdateState: LoadState
  /** The state of the newest request that checks whether a group chat is muted. */
  groupChatIsMutedLoadState: LoadState
  groupChatIsMutedUpdateState: LoadState
  error?: string
}

const initialState: NotificationsState = {
  notificationSubscriptions: {},
  notificationSubscriptionsLoadState: LoadState.Initial,
  notificationSubscriptionsUpdateState: LoadState.Initial,
  groupChatNotificationsState: {},
  groupChatIsMutedLoadState: LoadState.Initial,
  groupChatIsMutedUpdateState: LoadState.Initial,
}

const place = persisted<Settings>(StorageKeys.NotificationsConfig)
export const { removeFromPersistence } = place

/** Stores the settings without the load states, because a restart ends all requests. */
export const storeToPersistence = ({ notificationSubscriptions, groupChatNotificationsState }: NotificationsState) =>
  place.storeToPersistence({ notificationSubscriptions, groupChatNotificationsState })

export const restoreNotifications = (): NotificationsState => {
  const { notificationSubscriptions, groupChatNotificationsState } = place.seed(initialState)
  return { ...initialState, notificationSubscriptions, groupChatNotificationsState }
}

type LoadStates = Partial<Omit<NotificationsState, keyof Settings | 'error'>>

export const setNotificationSubscriptions = (
  state: NotificationsState,
  { subscriptions, ...loadStates }: { subscriptions: NotificationSubscriptions } & LoadStates,
): NotificationsState => ({ ...state, ...loadStates, notificationSubscriptions: subscriptions })

export const setGroupChatMuted = (
  state: NotificationsState,
  { groupId, isMuted, ...loadStates }: { groupId: string; isMuted: boolean } & LoadStates,
): NotificationsState => {
  const { groupChatNotificationsState: groups } = state
  const isKnown = groups[groupId] === isMuted
  return {
    ...state,
    ...loadStates,
    groupChatNotificationsState: isKnown ? groups : { ...groups, [groupId]: isMuted },
  }
}

export const setLoadState = (state: NotificationsState, loadStates: LoadStates): NotificationsState => ({
  ...state,
  ...loadStates,
})

export const setError = (state: NotificationsState, { error }: { error: string }): NotificationsState => ({
  ...state,
  error,
})

export const reset = () => initialState

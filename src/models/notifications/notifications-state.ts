import { LoadState } from '@/core/framework'
import { persisted, StorageKeys } from '@/core/storage'

export enum NotificationsError {
  Unknown = 'Unknown',
}

/** What pushes tell of. */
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

/** 1 when the user gets pushes of that kind, else 0. */
export type NotificationSubscriptions = Record<string, number>

/** As a new account has them. */
export const defaultNotificationSubscriptions: NotificationSubscriptions = Object.fromEntries(
  Object.values(NotificationSubscriptionType).map((key) => [key, 1]),
)

interface Settings {
  notificationSubscriptions: NotificationSubscriptions
  /** Whether a group chat is muted. */
  groupChatNotificationsState: Record<string, boolean>
}

export interface NotificationsState extends Settings {
  notificationSubscriptionsLoadState: LoadState
  notificationSubscriptionsUpdateState: LoadState
  /** Of the last group; they are read one after another. */
  groupChatIsMutedLoadState: LoadState
  groupChatIsMutedUpdateState: LoadState
  /** Why the last request failed. */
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

/** A request ends with the application, so how it stood isn't kept. */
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

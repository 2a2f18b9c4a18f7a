/** The keys of the local storage. Never change these strings, because phones have stored data under them. */
export enum StorageKeys {
  AddContentModalShownCount = 'add-content-modal-shown-count',
  Annals = 'annals',
  ApiHost = 'api-host',
  ApiHostsList = 'api-hosts-list',
  ApiGroupChatsHost = 'api-group-chats-host',
  ApiGroupChatsMediaHost = 'api-group-chats-media-host',
  ApiCPSHost = 'api-cps-host',
  ApiResourceHost = 'api-resource-host',
  AppliedSkinClones = 'applied-skin-clones',
  AppliedTreatsCount = 'applied-treats-count',
  AppliedTreatsCells = 'applied-treats-cells',
  Auth = 'auth',
  Badges = 'badges',
  Benefits = 'benefits',
  BlockedByAge = 'blocked-by-age',
  BlockedUsers = 'blocked-users',
  BoostProfile = 'boost-profile',
  ChosenFiles = 'chosen-files',
  CommonBadgeCount = 'common-badge-count',
  Config = 'cofig',
  Constants = 'constants',
  Contacts = 'contacts',
  CurrentUser = 'current-user',
  Drafts = 'drafts',
  ExperimentalTitles = 'experimental-titles',
  FriendsUpModalShown = 'friends-up-modal-shown',
  FriendshipHintsShown = 'friendship-hints-shown',
  GroupChats = 'group-chats',
  InterestTagsConfig = 'interests-tags-config',
  Invites = 'invites',
  IcebreakerIndicatorShown = 'icebreaker-indicator-shown',
  LastLike = 'last-like',
  LastSessionTime = 'last-session-time',
  Likes = 'likes',
  Matches = 'matches',
  Messages = 'messages',
  MessagesCount = 'messages-count',
  NotificationsScreenTimeDiff = 'notifications-screen-time-diff',
  NotificationsRequest = 'notifications-request',
  NewStars = 'new-stars',
  NotificationsConfig = 'notifications-config',
  Owner = 'owner',
  OwnRestart = 'own-restart',
  PerfectMatches = 'perfect-matches',
  PrideChatConfettiDisplayed = 'pride-chat-confetti-displayed',
  Pronouns = 'pronouns',
  PronounsConfig = 'pronouns-config',
  QuizResult = 'quiz-result',
  QuizStep = 'quiz-step',
  QuizProcessedResult = 'quiz-processed-result',
  QuizTemporaryAnswers = 'quiz-temporary-answers',
  RegistrationStep = 'registration-step',
  Session = 'session',
  Shop = 'shop',
  ShouldCheckEmail = 'should-check-email',
  Superlikes = 'superlikes',
  Streaming = 'streaming',
  StreamingBadgeCount = 'streaming-badge-count',
  SwipesCount = 'swipes-count',
  SwipeUsers = 'swipe-users',
  Totems = 'totems',
  TotemHintsShown = 'totem-hints-shown',
  UserName = 'user-name',
  UnremovedSecrets = 'unremoved-secrets',
  Uuid = 'uuid',
  UnitySceneItems = 'unity-scene-items',
  Unity = 'unity',
  UserToken = 'user-token',
  MyLikes = 'my-likes',
}

/**
 * The keys that a sign-out doesn't remove, such as the hosts that a developer has chosen. `UserToken` is removed
 * separately.
 */
const keysKeptAtSignOut: ReadonlySet<string> = new Set([
  StorageKeys.ApiHost,
  StorageKeys.ApiHostsList,
  StorageKeys.ApiGroupChatsHost,
  StorageKeys.ApiGroupChatsMediaHost,
  StorageKeys.ApiCPSHost,
  StorageKeys.ApiResourceHost,
  StorageKeys.ExperimentalTitles,
  StorageKeys.FriendsUpModalShown,
  StorageKeys.FriendshipHintsShown,
  StorageKeys.IcebreakerIndicatorShown,
  StorageKeys.NotificationsRequest,
  StorageKeys.Unity,
  StorageKeys.UserToken,
])

/**
 * The keys that also stay when another user signs in. Most of them contain data from before the sign-in, such as the
 * answers of the quiz.
 */
const keysOfVisitors: ReadonlySet<string> = new Set([
  StorageKeys.Annals,
  StorageKeys.Pronouns,
  StorageKeys.QuizProcessedResult,
  StorageKeys.QuizResult,
  StorageKeys.QuizStep,
  StorageKeys.QuizTemporaryAnswers,
  StorageKeys.RegistrationStep,
  StorageKeys.UnremovedSecrets,
  StorageKeys.UserName,
])

/** The keys whose value is a string. */
export const keysWithTextValues: ReadonlySet<string> = new Set([
  StorageKeys.ApiHost,
  StorageKeys.ApiGroupChatsHost,
  StorageKeys.ApiGroupChatsMediaHost,
  StorageKeys.ApiCPSHost,
  StorageKeys.ApiResourceHost,
  StorageKeys.LastLike,
  StorageKeys.Owner,
  StorageKeys.RegistrationStep,
  StorageKeys.UserName,
  StorageKeys.UserToken,
  StorageKeys.Uuid,
])

const keys: ReadonlySet<string> = new Set(Object.values(StorageKeys))

/**
 * Splits keys such as "likes/likes/0" and "messages:123". The mark ":" means that the value is loaded when it is
 * needed, not at launch.
 */
const partsOf = (key: string) => {
  const [owner = '', mark] = key.split(/([/:])/, 2)
  return { owner, mark }
}

export const isKeyKeptAtSignOut = (key: string) => keysKeptAtSignOut.has(partsOf(key).owner)

export const isKeyKeptForNextUser = (key: string) => keysOfVisitors.has(partsOf(key).owner)

export const isKeyLoadedOnDemand = (key: string) => {
  const { owner, mark } = partsOf(key)
  return mark === ':' && keys.has(owner)
}

/**
 * The screens of the root stack. `App` contains the tabs. It is the first, because the first screen opens by default.
 */
export enum RootRoutes {
  App = 'App',
  AchievementModal = 'AchievementModal',
  AddContent = 'AddContent',
  Auth = 'Auth',
  Badges = 'Badges',
  BuyPower = 'BuyPower',
  BuySkin = 'BuySkin',
  BuyTreat = 'BuyTreat',
  Chat = 'Chat',
  Coins = 'Coins',
  CustomerSupportVideoModal = 'CustomerSupportVideoModal',
  EighteenPlus = 'EighteenPlus',
  EndpointsModal = 'EndpointsModal',
  FAQ = 'FAQ',
  FAQAnswer = 'FAQAnswer',
  FAQAnswersList = 'FAQAnswersList',
  FriendsUp = 'FriendsUp',
  Friendship = 'Friendship',
  GroupChat = 'GroupChat',
  GroupInfo = 'GroupInfo',
  GroupLeave = 'GroupLeave',
  GrabCoinsCongratulationModal = 'GrabCoinsCongratulationModal',
  Likes = 'Likes',
  Matches = 'Matches',
  NewStars = 'NewStars',
  Profile = 'Profile',
  RegistationQuiz = 'RegistationQuiz',
  ReshuffleModal = 'ReshuffleModal',
  PhotoMessageModal = 'PhotoMessageModal',
  PerfectMatchBannerModal = 'PerfectMatchBannerModal',
  PerfectMatchModal = 'PerfectMatchModal',
  Report = 'Report',
  Share = 'Share',
  SignInModal = 'SignInModal',
  TotemDescription = 'TotemDescription',
  TotemGifts = 'TotemGifts',
  TurnOnNotifications = 'TurnOnNotifications',
  VerifyPhoto = 'VerifyPhoto',
  VideoModal = 'VideoModal',
  VideoMessageModal = 'VideoMessageModal',
  ViewMedia = 'ViewMedia',
}

/** The five tabs. */
export enum AppRoutes {
  ShopTab = 'ShopTab',
  SwipesTab = 'SwipesTab',
  TotemTab = 'TotemTab',
  ContactsTab = 'ContactsTab',
  AccountTab = 'AccountTab',
}

export enum AuthRoutes {
  Initial = 'Initial',
  EmailSignIn = 'EmailSignIn',
  EmailSignUp = 'EmailSignUp',
  PasswordReset = 'PasswordReset',
  PasswordRecovery = 'PasswordRecovery',
  PrivacyPolicyTerms = 'PrivacyPolicyTerms',
  RegistationQuiz = 'RegistationQuiz',
}

export enum ContactRoutes {
  Contacts = 'Contacts',
  Likes = 'Likes',
  Matches = 'Matches',
}

/** The screens of the quiz. The strings are stored as the current step and sent to analytics: don't change them. */
export enum RegistrationQuizRoutes {
  NameQuestion = 'NameQuestion',
  WelcomeApp = 'WelcomeApp',
  PronounsQuestion = 'PronounsQuestion',
  FoodQuestion = 'FoodQuestion',
  FriendsQuestion = 'FriendsQuestion',
  SelfDescriptionQuestion = 'SelfDescriptionQuestion',
  HeadOrHeartQuestion = 'HeadOrHeartQuestion',
  DescribesYouQuestion = 'DescribesYouQuestion',
  ConflictsQuestion = 'ConflictsQuestion',
  PartnerQuestion = 'PartnerQuestion',
  SayQuestion = 'SayQuestion',
  DailyRoutineQuestion = 'DailyRoutineQuestion',
  GenderNeutralQuestion = 'GenderNeutralQuestion',
  SocialLifeQuestion = 'SocialLifeQuestion',
  YourTypeQuestion = 'YourTypeQuestion',
  PartyQuestion = 'PartyQuestion',
  MusicArtistQuestion = 'MusicArtistQuestion',
  ResultsLoader = 'ResultsLoader',
  RestartQuizModal = 'RestartQuizModal',
  QuizResults = 'QuizResults',
  ShareResults = 'ShareResults',
  SignUpAndSave = 'SignUpAndSave',
}

export enum SwipesRoutes {
  Swipes = 'Swipes',
  TotemModal = 'TotemModal',
  LevelDescriptionModal = 'LevelDescriptionModal',
  MatchCongratulationsModal = 'MatchCongratulationsModal',
  MatchCongratulationsDeeplinkModal = 'MatchCongratulationsDeeplinkModal',
  SuperMatchCongratulationsModal = 'SuperMatchCongratulationsModal',
}

export enum ShopRoutes {
  Shop = 'Shop',
  Coins = 'Coins',
  GiftsModal = 'GiftsModal',
}

export enum AccountRoutes {
  Account = 'Account',
  Personalities = 'Personalities',
  ViewMedia = 'AccountTab/ViewMedia',
  EditAccount = 'EditAccount',
  EditPronouns = 'EditPronouns',
  EditAbout = 'EditAbout',
  EditTags = 'EditTags',
  EditName = 'EditName',
  VerifyEmail = 'VerifyEmail',
  VerifyAge = 'VerifyAge',
  CheckEmailVerification = 'CheckEmailVerification',
  Settings = 'Settings',
  Terms = 'Terms',
  PrivacyPolicy = 'PrivacyPolicy',
  AccountSettings = 'AccountSettings',
  CustomerSupport = 'CustomerSupport',
  CustomerSupportChat = 'CustomerSupportChat',
  ChangeEmail = 'ChangeEmail',
  ChangePassword = 'ChangePassword',
  DeleteAccountCategories = 'DeleteAccountCategories',
  DeleteAccountGrabCoins = 'DeleteAccountGrabCoins',
  DeleteAccountReasons = 'DeleteAccountReasons',
  DeleteAccountReasonDescription = 'DeleteAccountReasonDescription',
  AccountActionDescription = 'AccountActionDescription',
  NotificationsConfig = 'NotificationsConfig',
}

export enum TotemRoutes {
  TotemCustomization = 'TotemCustomization',
  Friendship = 'Friendship',
}

/** Returns the name of a screen in analytics. Removes the prefix of a route such as "AccountTab/ViewMedia". */
export const getAnalyticsScreenName = (route: string) => route.slice(route.lastIndexOf('/') + 1)

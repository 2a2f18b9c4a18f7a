import {
  AccountRoutes,
  AppRoutes,
  AuthRoutes,
  ContactRoutes,
  RegistrationQuizRoutes,
  RootRoutes,
  ShopRoutes,
  SwipesRoutes,
} from '@/navigation/routes'

/** Screens with a dark top, on which the status bar has light text. */
export const routesWithLightStatusBar: ReadonlySet<string> = new Set([
  AppRoutes.AccountTab,
  AppRoutes.SwipesTab,

  AuthRoutes.Initial,
  AuthRoutes.EmailSignIn,
  AuthRoutes.EmailSignUp,
  AuthRoutes.PasswordRecovery,
  AuthRoutes.PasswordReset,

  RegistrationQuizRoutes.NameQuestion,
  RegistrationQuizRoutes.WelcomeApp,
  RegistrationQuizRoutes.PronounsQuestion,
  RegistrationQuizRoutes.FoodQuestion,
  RegistrationQuizRoutes.FriendsQuestion,
  RegistrationQuizRoutes.DescribesYouQuestion,
  RegistrationQuizRoutes.ConflictsQuestion,
  RegistrationQuizRoutes.PartnerQuestion,
  RegistrationQuizRoutes.SayQuestion,
  RegistrationQuizRoutes.SocialLifeQuestion,
  RegistrationQuizRoutes.SelfDescriptionQuestion,
  RegistrationQuizRoutes.PartyQuestion,
  RegistrationQuizRoutes.MusicArtistQuestion,
  RegistrationQuizRoutes.QuizResults,
  RegistrationQuizRoutes.ShareResults,
  RegistrationQuizRoutes.SignUpAndSave,

  SwipesRoutes.Swipes,
  SwipesRoutes.LevelDescriptionModal,
  SwipesRoutes.MatchCongratulationsModal,
  SwipesRoutes.MatchCongratulationsDeeplinkModal,
  SwipesRoutes.SuperMatchCongratulationsModal,
  SwipesRoutes.TotemModal,

  AccountRoutes.Account,
  AccountRoutes.Personalities,
  AccountRoutes.ViewMedia,

  RootRoutes.Profile,
  RootRoutes.ViewMedia,
  RootRoutes.Share,
  RootRoutes.TotemDescription,
  RootRoutes.Badges,
  RootRoutes.AddContent,
  RootRoutes.PhotoMessageModal,
  RootRoutes.VideoMessageModal,
  RootRoutes.FriendsUp,
  RootRoutes.TotemGifts,
  RootRoutes.EighteenPlus,
  RootRoutes.Chat,
  RootRoutes.GroupChat,
  RootRoutes.GroupInfo,
  RootRoutes.GroupLeave,

  // These popups darken the screen below them.
  RegistrationQuizRoutes.RestartQuizModal,
  RootRoutes.AchievementModal,
  RootRoutes.BuyPower,
  RootRoutes.BuySkin,
  RootRoutes.BuyTreat,
  RootRoutes.EndpointsModal,
  RootRoutes.GrabCoinsCongratulationModal,
  RootRoutes.PerfectMatchBannerModal,
  RootRoutes.PerfectMatchModal,
  RootRoutes.ReshuffleModal,
  RootRoutes.SignInModal,
  RootRoutes.VideoModal,
  ShopRoutes.GiftsModal,
])

const darkAccountRoutes = [AccountRoutes.Account, AccountRoutes.Personalities, AccountRoutes.ViewMedia]

/** Screens on which Android's navigation bar is white. */
export const routesWithWhiteNavigationBar: ReadonlySet<string> = new Set([
  AppRoutes.ShopTab,
  AppRoutes.ContactsTab,
  RootRoutes.Chat,
  RootRoutes.FAQAnswersList,
  RootRoutes.PhotoMessageModal,
  RootRoutes.Share,
  RootRoutes.VerifyPhoto,
  RootRoutes.FAQ,
  RootRoutes.FAQAnswer,
  ...Object.values(ContactRoutes),
  ...Object.values(ShopRoutes).filter((route) => route !== ShopRoutes.GiftsModal),
  ...Object.values(AccountRoutes).filter((route) => !darkAccountRoutes.includes(route)),
])

import type { BuiltInPicture, MediaSource } from '@/api/media'
import type { DailyReward, FaqIndex, GrantedRewards, TreatConfig } from '@/api/rest/records'
import type {
  AchievementType,
  ActionScreen,
  Documentation,
  GrabCoinsType,
  PurchaseType,
  ReasonScreen,
  TabTitle,
} from '@/core/enums'
import type { MediaFile } from '@/models/current-user/current-user-state'
import type { UserDetails, UserMediaFile } from '@/models/people/user-details'
import type { QuizResultEntry } from '@/models/quiz/quiz-state'
import type {
  AccountRoutes,
  AppRoutes,
  AuthRoutes,
  ContactRoutes,
  RegistrationQuizRoutes,
  RootRoutes,
  ShopRoutes,
  SwipesRoutes,
  TotemRoutes,
} from './routes'

export type RouteName = `${
  | RootRoutes
  | AppRoutes
  | AuthRoutes
  | ContactRoutes
  | RegistrationQuizRoutes
  | SwipesRoutes
  | ShopRoutes
  | AccountRoutes
  | TotemRoutes}`

/** The parameters of screens that can be popups. `onComplete` ends the popup, so that the next one can open. */
interface Popup {
  onComplete?: () => void
}

/** For editors with a save button in their header. The screen passes the button's handler and state to the header. */
interface SaveButton {
  onSave?: () => void
  saveDisabled?: boolean
}

interface CredentialsSaveButton {
  onSaveButtonPress?: () => void
  saveButtonEnabled?: boolean
}

/** The picture in a group's header. Without it, the header shows the picture of the loaded group. */
type HeaderPicture = MediaSource | BuiltInPicture

interface MatchParams extends Popup {
  matchedUser: Pick<UserDetails, 'id' | 'name' | 'thumbnail' | 'thumbnailType'>
  currentUser: Pick<UserDetails, 'id' | 'thumbnail' | 'thumbnailType'>
}

interface GroupParams {
  groupId: string
  name?: string
  thumbnail?: HeaderPicture
}

/** A photo or video in a chat. It is stored on the server, or on this phone until it is sent. */
interface MessageMedium {
  senderId?: string
  recipientId?: string
  basename?: string
  /** The local URL of the file on this phone. */
  _source?: string
}

/** The screens that a step of the quiz can open. */
export type QuizDestination = RegistrationQuizRoutes | RootRoutes.App | AuthRoutes.Initial

export interface QuizStepNavigation {
  replace: (route: QuizDestination, params?: RouteParams['NameQuestion' | 'App']) => void
}

export interface QuizStepParams {
  /** Ends the quiz step. Resolves with false if this fails, so that the user can try again. */
  onComplete?: (navigation: QuizStepNavigation, route: string, answer?: QuizResultEntry) => Promise<boolean>
  /** Whether the user went back to this step, so that it slides in from the left. */
  goBackProp?: boolean
}

/** The parameters of a screen that contains other screens. The caller can name the inner screen that opens. */
type Inside<Inner extends RouteName> =
  | {
      [Route in Inner]: undefined extends RouteParams[Route]
        ? { screen: Route; params?: RouteParams[Route] }
        : { screen: Route; params: RouteParams[Route] }
    }[Inner]
  | undefined

/** The parameters of each screen. Screens that aren't listed have none. */
type ParamsTable = Record<Exclude<`${RegistrationQuizRoutes}`, 'RestartQuizModal'>, QuizStepParams> & {
  RestartQuizModal: Popup

  App: Inside<`${AppRoutes}`>
  Auth: Inside<`${AuthRoutes}`>
  RegistationQuiz: { initialRouteName?: RegistrationQuizRoutes } & Partial<Inside<`${RegistrationQuizRoutes}`>>
  ShopTab: Inside<`${ShopRoutes}`>
  SwipesTab: Inside<`${SwipesRoutes}`>
  TotemTab: Inside<'TotemCustomization'>
  ContactsTab: Inside<`${ContactRoutes}`>
  AccountTab: Inside<`${AccountRoutes}`>

  AchievementModal: Popup & {
    achievementType: AchievementType
    /** The level that the user has reached. Undefined for a new badge. */
    level?: number
    achievementTitle?: string
    /** The new badge's id. Undefined for a new level. */
    badgeId?: string
  }
  AddContent: Popup & { disableErrorAlert?: boolean }
  /**
   * The popup for a new badge can open this screen, and passes on its `onComplete`. The next popup then waits for this
   * screen.
   */
  Badges: Popup
  BuyPower: {
    /** What the user can buy on this screen. Boosts by default. */
    type?: PurchaseType
    onSuccess?: () => void
    onFail?: () => void
  }
  BuySkin: { skinId: string }
  /** The treat (food or a toy for the totem) to buy. `price` is the price of one treat in leaves, a currency. */
  BuyTreat: { treat: TreatConfig & { price: number } }
  Chat: {
    userId: string
    name?: string
    /** The screen from which the chat was opened, or "in-app" after a press on a notice. */
    screen?: 'Contacts' | 'GroupInfo' | 'Matches' | 'Profile' | 'Settings' | 'in-app'
    userDetails?: Partial<UserDetails>
  }
  Coins: { fromStore?: boolean }
  CustomerSupportVideoModal: { photoPath: string; videoPath: string }
  EighteenPlus: { ageLessThanEighteen?: boolean }
  FAQAnswer: { pageId: string }
  FAQAnswersList: { title?: string; answers?: FaqIndex['faq']['items'][0]['items'] }
  FriendsUp: Popup & { level?: number }
  /** The popup for a new friendship level can open this screen, and passes its own `onComplete`. */
  Friendship: Popup
  GroupChat: GroupParams & {
    /** Whether the chat fetches the newest messages when it opens. False if the caller has just requested them. */
    needInitialRequest?: boolean
  }
  GroupInfo: GroupParams
  GroupLeave: { groupId: string; isMuted?: boolean; onMutePress?: () => void; isPride?: boolean }
  GrabCoinsCongratulationModal: Popup
  PerfectMatchBannerModal: Popup & { daysLeft?: string }
  PhotoMessageModal: MessageMedium
  Profile: { userId: string; basename?: string; isPerfectMatch?: boolean; previousScreen?: 'Swipes' }
  /** Without `userId`, the user reports a problem with the application instead of a person. */
  Report: { userId?: string; reportedContent?: string; openReportModal?: () => void }
  ReshuffleModal: Popup & { groupId: string; group?: { name: string; thumbnail?: string } }
  Share: { totemId: string }
  /** `personalities` are the totems that the user can also see on this screen. */
  TotemDescription: { totemId: string; personalities?: readonly { id: string }[] }
  TotemGifts: Popup & { rewards: Partial<GrantedRewards> }
  TurnOnNotifications: Popup
  /**
   * If `preventNavigate` is true, the user has to send a selfie before they can leave the screen. Always set it,
   * because the value from the launch may apply otherwise.
   */
  VerifyPhoto: Popup & { preventNavigate: boolean }
  VideoMessageModal: MessageMedium & {
    _preview?: string
    /** The complete URLs of the video and its preview. Only for videos in groups. */
    videoPath?: string
    previewPath?: string
  }
  VideoModal: { userId: string; basename: string }
  ViewMedia: { userMedia: UserMediaFile[]; media: UserMediaFile; userId: string }

  PasswordReset: { email: string; token: string }
  PrivacyPolicyTerms: { type: Documentation }

  TotemModal: { user: UserDetails }
  LevelDescriptionModal: { user: Pick<UserDetails, 'mentalLevel'> }
  MatchCongratulationsModal: MatchParams
  MatchCongratulationsDeeplinkModal: { attendeeId: string }
  SuperMatchCongratulationsModal: MatchParams
  PerfectMatchModal: Popup & { attendeeId: string }

  GiftsModal: { gift: Pick<DailyReward, 'name' | 'image' | 'benefits'> }

  'AccountTab/ViewMedia': { media: MediaFile; userId: string }
  EditPronouns: SaveButton
  EditAbout: SaveButton
  EditName: SaveButton
  VerifyAge: SaveButton
  CheckEmailVerification: { email: string }
  ChangeEmail: CredentialsSaveButton
  ChangePassword: CredentialsSaveButton
  DeleteAccountGrabCoins: { grabCoinsType: GrabCoinsType; continueCallback: () => void }
  DeleteAccountReasonDescription: { screen: ReasonScreen; reason: string }
  AccountActionDescription: Popup & { actionScreen?: ActionScreen }

  TotemCustomization: { activeTab?: TabTitle }
}

/** The parameters of all routes. They may be undefined if the route requires none. */
export type RouteParams = {
  [Route in RouteName]: Route extends keyof ParamsTable
    ? object extends ParamsTable[Route]
      ? ParamsTable[Route] | undefined
      : ParamsTable[Route]
    : undefined
}

/** A route and its parameters, as `Navigator.navigate` takes them: `[RootRoutes.Chat, { userId }]`. */
export type Destination<Routes extends RouteName = RouteName> = {
  [Route in Routes]: undefined extends RouteParams[Route]
    ? [route: Route, params?: RouteParams[Route]]
    : [route: Route, params: RouteParams[Route]]
}[Routes]

/** The screens that can be shown as popups. */
export type PopupRoute = {
  [Route in keyof ParamsTable]: ParamsTable[Route] extends Popup ? Route : never
}[keyof ParamsTable]

/** The argument of the function that creates a screen's options. */
export interface ScreenOptionsProps<Route extends RouteName> {
  route: { params?: RouteParams[Route] }
}

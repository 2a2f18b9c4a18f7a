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

/** A screen that can be a popup: it calls back when it is over, and the next popup gets its turn. */
interface Popup {
  onComplete?: () => void
}

/** Screens that draw a button into their own header keep its handler and its state here. */
interface SaveButton {
  onSave?: () => void
  saveDisabled?: boolean
}

interface CredentialsSaveButton {
  onSaveButtonPress?: () => void
  saveButtonEnabled?: boolean
}

/** The picture that a header shows until the record itself has been read. */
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

/** A photo or video of a chat: one that the server has, or one that this phone is sending. */
interface MessageMedium {
  senderId?: string
  recipientId?: string
  basename?: string
  /** The file on this phone. */
  _source?: string
}

/** Where a step of the quiz can lead. */
export type QuizDestination = RegistrationQuizRoutes | RootRoutes.App | AuthRoutes.Initial

export interface QuizStepNavigation {
  replace: (route: QuizDestination, params?: RouteParams['NameQuestion' | 'App']) => void
}

export interface QuizStepParams {
  /** Ends the step. False when the screen stays and can be completed again. */
  onComplete?: (navigation: QuizStepNavigation, route: string, answer?: QuizResultEntry) => Promise<boolean>
  /** The step was reached by going back, and comes in from the left. */
  goBackProp?: boolean
}

/** Callers name the screen itself; a stack or tab can be told which of its screens to open, too. */
type Inside<Inner extends RouteName> =
  | {
      [Route in Inner]: undefined extends RouteParams[Route]
        ? { screen: Route; params?: RouteParams[Route] }
        : { screen: Route; params: RouteParams[Route] }
    }[Inner]
  | undefined

/** What screens are opened with. Routes that aren't here take nothing. */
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
    /** Of a new level. */
    level?: number
    achievementTitle?: string
    /** Of a new badge. */
    badgeId?: string
  }
  AddContent: Popup & { disableErrorAlert?: boolean }
  /** `onComplete` is that of a popup which has led here: the next one waits until this is left, too. */
  Badges: Popup
  BuyPower: {
    /** Boosts unless told. */
    type?: PurchaseType
    onSuccess?: () => void
    onFail?: () => void
  }
  BuySkin: { skinId: string }
  /** With the price of one, in leaves. */
  BuyTreat: { treat: TreatConfig & { price: number } }
  Chat: {
    userId: string
    name?: string
    /** Where the chat was opened from. */
    screen?: 'Contacts' | 'GroupInfo' | 'Matches' | 'Profile' | 'Settings' | 'in-app'
    userDetails?: Partial<UserDetails>
  }
  Coins: { fromStore?: boolean }
  CustomerSupportVideoModal: { photoPath: string; videoPath: string }
  EighteenPlus: { ageLessThanEighteen?: boolean }
  FAQAnswer: { pageId: string }
  FAQAnswersList: { title?: string; answers?: FaqIndex['faq']['items'][0]['items'] }
  FriendsUp: Popup & { level?: number }
  /** `onComplete` as with the badges. */
  Friendship: Popup
  GroupChat: GroupParams & {
    /** False when the caller has just asked for the newest messages. */
    needInitialRequest?: boolean
  }
  GroupInfo: GroupParams
  GroupLeave: { groupId: string; isMuted?: boolean; onMutePress?: () => void; isPride?: boolean }
  GrabCoinsCongratulationModal: Popup
  PerfectMatchBannerModal: Popup & { daysLeft?: string }
  PhotoMessageModal: MessageMedium
  Profile: { userId: string; basename?: string; isPerfectMatch?: boolean; previousScreen?: 'Swipes' }
  /** Without a person it is a report of a fault, from the settings. */
  Report: { userId?: string; reportedContent?: string; openReportModal?: () => void }
  ReshuffleModal: Popup & { groupId: string; group?: { name: string; thumbnail?: string } }
  Share: { totemId: string }
  /** The person can leaf through `personalities`. */
  TotemDescription: { totemId: string; personalities?: readonly { id: string }[] }
  TotemGifts: Popup & { rewards: Partial<GrantedRewards> }
  TurnOnNotifications: Popup
  /**
   * `preventNavigate`: the only way out is to send a selfie.
   * Each caller says it: where this was the first screen, it would stay true otherwise.
   */
  VerifyPhoto: Popup & { preventNavigate: boolean }
  VideoMessageModal: MessageMedium & {
    _preview?: string
    /** Of a group's video, whole addresses. */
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

/** All routes with their parameters. What can be opened without any may be undefined. */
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

/** What a screen's options can be made of. */
export interface ScreenOptionsProps<Route extends RouteName> {
  route: { params?: RouteParams[Route] }
}

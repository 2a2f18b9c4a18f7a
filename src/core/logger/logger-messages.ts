export enum LoggerMessages {
  ApplyConsumableError = 'apply-consumable-error',
  ApplyConsumableUseCaseError = 'apply-consumable-use-case-error',
  ApplyConsumableUnsuccess = 'apply-consumable-unsuccess',
  GetConsumablesRetryAttempt = 'get-consumables-retry-attempt',
  GetConsumablesError = 'get-consumables-error',
  SnapchatAdsKitInitError = 'Snapchat Ads Kit init error',
  FastImageError = 'fast-image-error',
  SendDislike = 'send-dislike',
  ImagePickerError = 'image-picker-error',
  ImageLoadDuration = 'image-load-duration',
  OrderedInitActionsError = 'ordered-init-actions-error',
  ScreenLoadMetrics = 'screen-load-metrics',
  UploadMediaRetryAttempt = 'upload-media-retry-attempt',
  UploadMediaError = 'upload-media-error',
  PutThumbnailTagError = 'put-thumbnail-tag-error',
  WebSocketPollEventsError = 'websocket-poll-events-error',
  CompleteSignUpSendQuizResultError = 'complete-sign-up-send-quiz-result-error',
  CompleteSignUpUpdateUserError = 'complete-sign-up-update-user-error',
  CompleteSignUpUpdateUserRetry = 'complete-sign-up-update-user-retry',
  NewStarsCheckBannerStatus = 'new-stars-check-banner-status',
  NewStarsHideBanner = 'new-stars-hide-banner',
  NewStarsStartTimer = 'new-stars-start-timer',
  PerfectMatchTrackerStart = 'perfect-match-tracker-start',
  PerfectMatchSubscriptionExistButExpired = 'perfect-match-subscription-exist-but-expired',
  PerfectMatchSubscriptionTimerStarted = 'perfect-match-subscription-timer-started',
  PerfectMatchSubscriptionTimerNotStarted = 'perfect-match-subscription-timer-not-started',
  PerfectMatchSubscriptionTimerStoppedByMessagesCount = 'perfect-match-subscription-timer-stopped-by-messages-count',
  PerfectMatchShowModalIdNotExist = 'perfect-match-show-modal-id-not-exist',
  PerfectMatchShowModalWasShown = 'perfect-match-show-modal-was-shown',
  PerfectMatchShowModalTryToShow = 'perfect-match-show-modal-try-to-show',
  PerfectMatchShowModalFetchUserDataFailure = 'perfect-match-show-modal-fetch-user-data-failure',
  PerfectMatchShowModalPrefetchImagesFailure = 'perfect-match-show-modal-prefetch-images-failure',
  PerfectMatchShowModalPrefetchImagesResultNotExist = 'perfect-match-show-modal-prefetch-images-result-not-exist',
  PerfectMatchShowModalSucceed = 'perfect-match-show-modal-succeed',
  PurchaseBenefitError = 'purchase-benefit-error',
  PurchaseManyBenefitsError = 'purchase-many-benefits-error',
  DynamicLinksBuildUserProfileLinkError = 'dynamic-links-build-user-profile-link-error',
  DynamicLinksGoToProfileQueryParse = 'dynamic-links-go-to-profile-query-parse',
  DynamicLinksGoToProfileUnhandledError = 'dynamic-links-go-to-profile-unhandled-error',
  DynamicLinksGetInitialLinkError = 'dynamic-links-get-initial-link-error',
  DynamicLinksGetUserError = 'dynamic-links-get-user-error',
  DynamicLinksGoToQueryParseError = 'dynamic-links-go-to-query-parse-error',
  DynamicLinksGoToUnhandledError = 'dynamic-links-go-to-unhandled-error',
  DynamicLinksJoinGroupError = 'dynamic-links-join-group-error',
  DynamicLinksInfo = 'dynamic-links-info',
}

export enum UnityMessages {
  LoadUnityAnimationError = 'load-unity-animation-error',
  LoadUnitySkinError = 'load-unity-skin-error',
  LoadUnityItemError = 'load-unity-item-error',
  LoadUnityLeatherError = 'load-unity-leather-error',
  LoadUnityEyeError = 'load-unity-eye-error',
  LoadUnityAccessoryError = 'load-unity-accessory-error',
  ApplyUnityAnimationError = 'apply-unity-animation-error',
  LoadUnityAnimationDelay = 'load-unity-animation-delay',
  LoadUnitySkinDelay = 'load-unity-skin-delay',
  LoadUnityItemDelay = 'load-unity-item-delay',
  LoadUnityAccessoryDelay = 'load-unity-accessory-delay',
  LoadUnityLeatherDelay = 'load-unity-leather-delay',
  LoadUnityEyeDelay = 'load-unity-eye-delay',
  ApplyUnityAnimationDelay = 'apply-unity-animation-delay',
  InternalException = 'internal-exception',
  RoomItemDisplayedOnNotNeededScreen = 'room-item-displayed-on-not-needed-screen',
  RoomItemDisplayedOnNotNeededScreenUnityCheck = 'room-item-displayed-on-not-needed-screen-unity-check',
}

export enum RegistrationMessages {
  AppStart = 'app-start',
  InitializeAPI = 'initialize-api',
  InitialRoute = 'initial-route',
  AuthorizeByToken = 'authorize-token',
  AuthorizeByTokenDelay = 'authorize-token-delay',
  LoginDelay = 'login-delay',
  SignInEmail = 'signin-email',
  SignUpEmail = 'signup-email',
  SignInFacebook = 'signin-facebook',
  SignUpFacebook = 'signup-facebook',
  SignInGoogle = 'signin-google',
  SignUpGoogle = 'signup-google',
  SignInApple = 'signin-apple',
  SignUpApple = 'signup-apple',
  Logout = 'logout',
}

export enum GroupChatMessages {
  SendMessageDelay = 'send-message-delay',
  SendMessageError = 'send-message-error',
}

export enum SwipesMessages {
  NoMoreUsersError = 'no-more-users-error',
  NoMoreUsersScreen = 'no-more-users-screen',
}

export enum SnapchatMessages {
  SnapchatLoginError = 'snapchat-login-error',
  SnapchatNoUserDataError = 'snapchat-no-user-data-error',
  SnapchatNoTokenAndUserIdError = 'snapchat-no-token-and-user-id-error',
  SnapchatOauthError = 'snapchat-oauth-error',
  SnapchatSignUpByEmailNoTokenError = 'snapchat-sign-up-by-email-no-token-error',
  SnapchatSignUpByEmailError = 'snapchat-sign-up-by-email-error',
}

export enum AppleMessages {
  AppleLoginError = 'apple-login-error',
  AppleSignInCaseError = 'apple-sign-in-case-error',
  AppleUnauthorizedError = 'apple-unauthorized-error',
  AppleGetCredentialsError = 'apple-get-credentials-error',
  AppleNoAuthCodeError = 'apple-no-auth-code-error',
  AppleNoTokenAndUserIdError = 'apple-no-token-and-user-id-error',
  AppleOauthError = 'apple-oauth-error',
  AppleSignUpByEmailNoTokenError = 'apple-sign-up-by-email-no-token-error',
  AppleSignUpByEmailError = 'apple-sign-up-by-email-error',
}

export enum GoogleMessages {
  GoogleLoginError = 'google-login-error',
  GoogleSignInCaseError = 'google-sign-in-case-error',
  GoolgeNoPlayServices = 'google-no-play-services-error',
  GoogleUnauthorizedError = 'google-unauthorized-error',
  GoogleGetCredentialsError = 'google-get-credentials-error',
  GoogleNoAuthCodeError = 'google-no-auth-code-error',
  GoogleNoTokenAndUserIdError = 'google-no-token-and-user-id-error',
  GoogleOauthError = 'google-oauth-error',
  GoogleSignUpByEmailNoTokenError = 'google-sign-up-by-email-no-token-error',
  GoogleSignUpByEmailError = 'google-sign-up-by-email-error',
}

export enum EmailMessages {
  EmailNoTokenAndUserIdError = 'email-no-token-and-user-id-error',
  EmailSignInCaseError = 'email-sign-in-case-error',
  EmailSignUpCaseError = 'email-sign-up-case-error',
}

export enum TokenMessages {
  TokenNoIdError = 'token-no-id-error',
  TokenSignInCaseError = 'token-sign-in-case-error',
}

export enum UndefinedMessages {
  BenefitsPackages = 'benefits-packages',
  Benefits = 'benefits',
  ConsumablesIds = 'consumables-ids',
  GroupMembers = 'group-members',
  GroupMessages = 'group-messages',
  GroupNewMessages = 'group-new-messages',
  GroupPreviousMessages = 'group-previous-messages',
  TotemSkins = 'totem-skins',
  UserPronouns = 'user-pronouns',
}

export enum DeviceTokenApiMessages {
  SetDeviceTokenError = 'set-device-token-error',
  RemoveDeviceTokenError = 'remove-device-token-error',
  ResetBadgeError = 'reset-badges-error',
  SendLogError = 'send-log-error',
}

export enum DislikeLikeMessages {
  SendLikeError = 'send-like-error',
  SendDislikeError = 'send-dislike-error',
  SendSuperLikeError = 'send-super-like-error',
  SendLikeAgain = 'send-like-again',
  SendDislikeAgain = 'send-dislike-again',
  SendSuperLikeAgain = 'send-super-like-again',
}

export enum PurchaseFromCartMessages {
  CloseCart = 'close-cart',
  ClosePurchaseStatusModal = 'close-purchase-status-modal',
  NavigateToTotemCustomization = 'navigate-to-totem-customization',
  OpenCart = 'open-cart',
  PurchaseCoins = 'purchase-coins',
  PurchaseProcessing = 'purchase-processing',
  PurchaseSuccess = 'purchase-success',
  PurchasePaymentRequired = 'purchase-payment-required',
  PurchaseFailure = 'purchase-failure',
  PurchasedOutfitsShoppingBag = 'purchased-outfits-shopping-bag',
  ShouldShowBuyCustomizationModal = 'should-show-buy-customization-modal',
  ShouldShowPurchaseStatusModal = 'should-show-purchase-status-modal',
  ViewOutfitsShoppingBag = 'view-outfits-shopping-bag',
}

/** The id of a log message. Developers search the logs for it. */
export type LogMessageId =
  | LoggerMessages
  | UnityMessages
  | RegistrationMessages
  | GroupChatMessages
  | SwipesMessages
  | SnapchatMessages
  | AppleMessages
  | GoogleMessages
  | EmailMessages
  | TokenMessages
  | UndefinedMessages
  | DeviceTokenApiMessages
  | DislikeLikeMessages
  | PurchaseFromCartMessages

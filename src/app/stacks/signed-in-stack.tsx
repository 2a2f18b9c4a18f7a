import { useEffect } from 'react'
import { badgesAndTotemsScreenOptions, settingsScreenOptions, verifyPhotoScreenOptions } from '@/account/screen-options'
import { eighteenPlusScreenOptions } from '@/auth/screen-options'
import { likesScreenOptions, matchesScreenOptions } from '@/contacts/screen-options'
import { runAfterFirstScreen } from '@/core/first-screen'
import { signedInRoutes } from '@/navigation/navigator-tree'
import { RootRoutes } from '@/navigation/routes'
import {
  darkModalScreenOptions,
  defaultModalScreenOptions,
} from '@/navigation/screen-options/default-modal-screen-options'
import { fadingScreenOptions } from '@/navigation/screen-options/fading-screen-options'
import { useInitialRoute } from '@/navigation/use-initial-route'
import { turnOnNotificationsScreenOptions } from '@/notifications/screen-options'
import { preloadBuiltInPictures } from '@/platform/pictures/preload-built-in-pictures'
import { preloadedImages } from '@/resources/images/preloaded-images'
import { colors } from '@/resources/theme'
import { totemNewsScreenOptions } from '@/totem/screen-options'
import { mediaViewerScreenOptions, profileScreenOptions, reportScreenOptions } from '@/user/screen-options'
import { AppStack } from './app-stack'
import { contactsScreens } from './contacts-screens'
import { createLazyScreen } from './create-lazy-screen'
import { createQuizScreen } from './create-quiz-screen'
import { noSwipeBackScreenOptions, type ScreenDefinitions, ScreenStack } from './screen-stack'
import { walletScreen } from './wallet-screen'

const screens: ScreenDefinitions<Exclude<(typeof signedInRoutes)[number], RootRoutes.RegistationQuiz>> = {
  [RootRoutes.App]: { component: AppStack, options: noSwipeBackScreenOptions },
  [RootRoutes.Profile]: {
    component: createLazyScreen(() => import('@/user/screens/view-profile/view-profile-screen'), 'ViewProfileScreen'),
    options: profileScreenOptions,
  },
  [RootRoutes.Chat]: {
    component: createLazyScreen(() => import('@/chat/screens/chat/chat-screen'), 'ChatScreen'),
    options: { headerShown: false },
  },
  [RootRoutes.GroupChat]: {
    component: createLazyScreen(() => import('@/group-chats/screens/group-chat/group-chat-screen'), 'GroupChatScreen'),
    options: { headerShown: false },
  },
  [RootRoutes.GroupInfo]: {
    component: createLazyScreen(() => import('@/group-chats/screens/group-info/group-info-screen'), 'GroupInfoScreen'),
    options: profileScreenOptions,
  },
  [RootRoutes.GroupLeave]: {
    component: createLazyScreen(
      () => import('@/group-chats/screens/group-leave/group-leave-screen'),
      'GroupLeaveScreen',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.ReshuffleModal]: {
    component: createLazyScreen(() => import('@/group-chats/screens/reshuffle/reshuffle-modal'), 'ReshuffleModal'),
    options: fadingScreenOptions,
  },
  [RootRoutes.ViewMedia]: {
    component: createLazyScreen(() => import('@/user/screens/view-media/view-media-screen'), 'ViewMediaScreen'),
    options: mediaViewerScreenOptions,
  },
  [RootRoutes.VideoModal]: {
    component: createLazyScreen(() => import('@/user/screens/video-modal/video-modal'), 'VideoModal'),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.PhotoMessageModal]: {
    component: createLazyScreen(() => import('@/chat/screens/photo-message/photo-message-modal'), 'PhotoMessageModal'),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.VideoMessageModal]: {
    component: createLazyScreen(() => import('@/chat/screens/video-message/video-message-modal'), 'VideoMessageModal'),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.CustomerSupportVideoModal]: {
    component: createLazyScreen(
      () => import('@/chat/screens/support-video/customer-support-video-modal'),
      'CustomerSupportVideoModal',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.Report]: {
    component: createLazyScreen(() => import('@/user/screens/report/report-screen'), 'ReportScreen'),
    options: reportScreenOptions,
  },
  [RootRoutes.EighteenPlus]: {
    component: createLazyScreen(
      () => import('@/auth/screens/eighteen-plus/eighteen-plus-screen'),
      'EighteenPlusScreen',
    ),
    options: eighteenPlusScreenOptions,
  },
  [RootRoutes.AchievementModal]: {
    component: createLazyScreen(
      () => import('@/account/screens/achievement-modal/achievement-modal-screen'),
      'AchievementModalScreen',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.Badges]: {
    component: createLazyScreen(() => import('@/account/screens/badges/badges-screen'), 'BadgesScreen'),
    // If this screen replaces a popup, the popup slides down.
    options: { ...badgesAndTotemsScreenOptions, animationTypeForReplace: 'pop' },
  },
  [RootRoutes.FAQ]: {
    component: createLazyScreen(
      () => import('@/account/screens/faq/profile-faq-category-list-screen'),
      'ProfileFAQCategoryListScreen',
    ),
    options: settingsScreenOptions,
  },
  [RootRoutes.FAQAnswersList]: {
    component: createLazyScreen(
      () => import('@/account/screens/faq/profile-faq-answer-list-screen'),
      'ProfileFAQAnswerListScreen',
    ),
    options: settingsScreenOptions,
  },
  [RootRoutes.FAQAnswer]: {
    component: createLazyScreen(
      () => import('@/account/screens/faq/profile-faq-answer-screen'),
      'ProfileFAQAnswerScreen',
    ),
    options: settingsScreenOptions,
  },
  [RootRoutes.GrabCoinsCongratulationModal]: {
    component: createLazyScreen(
      () => import('@/account/screens/grab-coins/grab-coins-congratulation-modal'),
      'GrabCoinsCongratulationModal',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.AddContent]: {
    component: createLazyScreen(() => import('@/swipes/screens/add-content/add-content-screen'), 'AddContentScreen'),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.Friendship]: {
    component: createLazyScreen(() => import('@/totem/screens/friendship/friendship-screen'), 'FriendshipScreen'),
    options: { headerShown: false },
  },
  [RootRoutes.FriendsUp]: {
    component: createLazyScreen(() => import('@/totem/screens/friends-up/friends-up-screen'), 'FriendsUpScreen'),
    options: totemNewsScreenOptions,
  },
  [RootRoutes.TotemGifts]: {
    component: createLazyScreen(() => import('@/totem/screens/totem-gifts/totem-gifts-screen'), 'TotemGiftsScreen'),
    options: totemNewsScreenOptions,
  },
  [RootRoutes.TotemDescription]: {
    component: createLazyScreen(
      () => import('@/registration-quiz/screens/totem-description/totem-description-screen'),
      'TotemDescriptionScreen',
    ),
    options: { headerTransparent: true, headerStyle: undefined, headerTintColor: colors.onColor },
  },
  [RootRoutes.Share]: {
    component: createLazyScreen(() => import('@/registration-quiz/screens/share/share-screen'), 'ShareScreen'),
    options: noSwipeBackScreenOptions,
  },
  [RootRoutes.NewStars]: {
    component: createLazyScreen(() => import('@/contacts/screens/new-stars/new-stars-screen'), 'NewStarsScreen'),
  },
  [RootRoutes.Likes]: { ...contactsScreens.Likes, options: likesScreenOptions },
  [RootRoutes.Matches]: { ...contactsScreens.Matches, options: matchesScreenOptions },
  [RootRoutes.PerfectMatchBannerModal]: {
    component: createLazyScreen(
      () => import('@/contacts/screens/perfect-match-banner-modal/perfect-match-banner-modal'),
      'PerfectMatchBannerModal',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.PerfectMatchModal]: {
    component: createLazyScreen(
      () => import('@/swipes/screens/perfect-match/perfect-match-modal'),
      'PerfectMatchModal',
    ),
    options: defaultModalScreenOptions,
  },
  [RootRoutes.Coins]: {
    ...walletScreen,
    options: (props) => ({
      ...walletScreen.options(props),
      presentation: 'transparentModal', // keeps the dimmed background if a dialog is open below this screen
      cardStyle: { backgroundColor: colors.background, flex: 1 },
    }),
  },
  [RootRoutes.BuyPower]: {
    component: createLazyScreen(() => import('@/shop/screens/buy-power/buy-power-screen'), 'BuyPowerScreen'),
    options: darkModalScreenOptions,
  },
  [RootRoutes.BuySkin]: {
    component: createLazyScreen(() => import('@/shop/screens/buy-skin/buy-skin-screen'), 'BuySkinScreen'),
    options: darkModalScreenOptions,
  },
  [RootRoutes.BuyTreat]: {
    component: createLazyScreen(() => import('@/shop/screens/buy-treat/buy-treat-screen'), 'BuyTreatScreen'),
    options: darkModalScreenOptions,
  },
  [RootRoutes.TurnOnNotifications]: {
    component: createLazyScreen(
      () => import('@/notifications/screens/turn-on-notifications/turn-on-push-notifications'),
      'TurnOnPushNotifications',
    ),
    options: turnOnNotificationsScreenOptions,
  },
  [RootRoutes.VerifyPhoto]: {
    component: createLazyScreen(
      () => import('@/account/screens/verify-photo/verify-photo-screen'),
      'VerifyPhotoScreen',
    ),
    options: verifyPhotoScreenOptions,
  },
}

export const SignedInStack = () => {
  const [initialRoute, quizStep] = useInitialRoute()
  useEffect(() => runAfterFirstScreen(() => preloadBuiltInPictures(preloadedImages)), [])

  return (
    <ScreenStack
      routes={signedInRoutes}
      initialRouteName={initialRoute}
      screens={{
        ...screens,
        [RootRoutes.VerifyPhoto]: {
          ...screens[RootRoutes.VerifyPhoto],
          initialParams: { preventNavigate: initialRoute === RootRoutes.VerifyPhoto },
        },
        [RootRoutes.RegistationQuiz]: createQuizScreen(quizStep),
      }}
    />
  )
}

import { changeEmailScreenOptions, changePasswordScreenOptions } from '@/account/credential-options'
import {
  checkEmailScreenOptions,
  editAboutScreenOptions,
  editNameScreenOptions,
  editPronounsScreenOptions,
  editTagsScreenOptions,
  verifyAgeScreenOptions,
} from '@/account/editor-options'
import {
  accountActionScreenOptions,
  accountScreenOptions,
  badgesAndTotemsScreenOptions,
  privacyPolicyScreenOptions,
  settingsScreenOptions,
  termsScreenOptions,
} from '@/account/screen-options'
import { nestedRoutes } from '@/navigation/navigator-tree'
import { AccountRoutes, AppRoutes } from '@/navigation/routes'
import { mediaViewerScreenOptions } from '@/user/screen-options'
import { createLazyScreen } from './create-lazy-screen'
import { type ScreenDefinitions, ScreenStack } from './screen-stack'

const screens: ScreenDefinitions<(typeof nestedRoutes)[AppRoutes.AccountTab][number]> = {
  [AccountRoutes.Account]: {
    component: createLazyScreen(() => import('@/account/screens/account/account-screen'), 'AccountScreen'),
    options: accountScreenOptions,
  },
  [AccountRoutes.ViewMedia]: {
    component: createLazyScreen(() => import('@/account/screens/view-media/view-media-screen'), 'ViewMediaScreen'),
    options: mediaViewerScreenOptions,
  },
  [AccountRoutes.Personalities]: {
    component: createLazyScreen(
      () => import('@/account/screens/personalities/personalities-screen'),
      'PersonalitiesScreen',
    ),
    options: badgesAndTotemsScreenOptions,
  },
  [AccountRoutes.Settings]: {
    component: createLazyScreen(
      () => import('@/account/screens/settings/profile-settings-screen'),
      'ProfileSettingsScreen',
    ),
  },
  [AccountRoutes.AccountSettings]: {
    component: createLazyScreen(
      () => import('@/account/screens/account-settings/account-settings-screen'),
      'AccountSettingsScreen',
    ),
  },
  [AccountRoutes.EditAccount]: {
    component: createLazyScreen(
      () => import('@/account/screens/edit-account/edit-account-screen'),
      'EditAccountScreen',
    ),
  },
  [AccountRoutes.EditName]: {
    component: createLazyScreen(() => import('@/account/screens/edit-name/edit-name-screen'), 'EditNameScreen'),
    options: editNameScreenOptions,
  },
  [AccountRoutes.EditAbout]: {
    component: createLazyScreen(() => import('@/account/screens/edit-about/edit-about-screen'), 'EditAboutScreen'),
    options: editAboutScreenOptions,
  },
  [AccountRoutes.EditPronouns]: {
    component: createLazyScreen(
      () => import('@/account/screens/edit-pronouns/edit-pronouns-screen'),
      'EditPronounsScreen',
    ),
    options: editPronounsScreenOptions,
  },
  [AccountRoutes.EditTags]: {
    component: createLazyScreen(() => import('@/account/screens/edit-tags/edit-tags-screen'), 'EditTagsScreen'),
    options: editTagsScreenOptions,
  },
  [AccountRoutes.VerifyEmail]: {
    component: createLazyScreen(
      () => import('@/account/screens/verify-email/verify-email-screen'),
      'VerifyEmailScreen',
    ),
  },
  [AccountRoutes.CheckEmailVerification]: {
    component: createLazyScreen(
      () => import('@/account/screens/verify-email/check-email-verification-screen'),
      'CheckEmailVerificationScreen',
    ),
    options: checkEmailScreenOptions,
  },
  [AccountRoutes.VerifyAge]: {
    component: createLazyScreen(() => import('@/account/screens/verify-age/verify-age-screen'), 'VerifyAgeScreen'),
    options: verifyAgeScreenOptions,
  },
  [AccountRoutes.ChangeEmail]: {
    component: createLazyScreen(
      () => import('@/account/screens/change-email/change-email-screen'),
      'ChangeEmailScreen',
    ),
    options: changeEmailScreenOptions,
  },
  [AccountRoutes.ChangePassword]: {
    component: createLazyScreen(
      () => import('@/account/screens/change-password/change-password-screen'),
      'ChangePasswordScreen',
    ),
    options: changePasswordScreenOptions,
  },
  [AccountRoutes.NotificationsConfig]: {
    component: createLazyScreen(
      () => import('@/account/screens/notifications-config/notifications-config-screen'),
      'NotificationsConfigScreen',
    ),
  },
  [AccountRoutes.Terms]: {
    component: createLazyScreen(() => import('@/account/screens/legal/profile-terms-screen'), 'ProfileTermsScreen'),
    options: termsScreenOptions,
  },
  [AccountRoutes.PrivacyPolicy]: {
    component: createLazyScreen(
      () => import('@/account/screens/legal/profile-privacy-policy-screen'),
      'ProfilePrivacyPolicyScreen',
    ),
    options: privacyPolicyScreenOptions,
  },
  [AccountRoutes.DeleteAccountCategories]: {
    component: createLazyScreen(
      () => import('@/account/screens/delete-account/delete-account-categories-screen'),
      'DeleteAccountCategoriesScreen',
    ),
  },
  [AccountRoutes.DeleteAccountGrabCoins]: {
    component: createLazyScreen(
      () => import('@/account/screens/grab-coins/delete-account-grab-coins-screen'),
      'DeleteAccountGrabCoinsScreen',
    ),
  },
  [AccountRoutes.DeleteAccountReasons]: {
    component: createLazyScreen(
      () => import('@/account/screens/delete-account/delete-account-reasons-screen'),
      'DeleteAccountReasonsScreen',
    ),
  },
  [AccountRoutes.DeleteAccountReasonDescription]: {
    component: createLazyScreen(
      () => import('@/account/screens/delete-account/delete-account-reason-description-screen'),
      'DeleteAccountReasonDescriptionScreen',
    ),
  },
  [AccountRoutes.AccountActionDescription]: {
    component: createLazyScreen(
      () => import('@/account/screens/account-action-description/account-action-description-screen'),
      'AccountActionDescriptionScreen',
    ),
    options: accountActionScreenOptions,
  },
}

export const AccountStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.AccountTab]} screens={screens} screenOptions={settingsScreenOptions} />
)

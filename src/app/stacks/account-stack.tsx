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
import { viewMediaOptions } from '@/user/screen-options'
import { lazyScreen } from './lazy-screen'
import { ScreenStack, type ScreenTable } from './screen-stack'

const screens: ScreenTable<(typeof nestedRoutes)[AppRoutes.AccountTab][number]> = {
  [AccountRoutes.Account]: {
    component: lazyScreen(() => import('@/account/screens/account/account-screen'), 'AccountScreen'),
    options: accountScreenOptions,
  },
  [AccountRoutes.ViewMedia]: {
    component: lazyScreen(() => import('@/account/screens/view-media/view-media-screen'), 'ViewMediaScreen'),
    options: viewMediaOptions,
  },
  [AccountRoutes.Personalities]: {
    component: lazyScreen(() => import('@/account/screens/personalities/personalities-screen'), 'PersonalitiesScreen'),
    options: badgesAndTotemsScreenOptions,
  },
  [AccountRoutes.Settings]: {
    component: lazyScreen(() => import('@/account/screens/settings/profile-settings-screen'), 'ProfileSettingsScreen'),
  },
  [AccountRoutes.AccountSettings]: {
    component: lazyScreen(
      () => import('@/account/screens/account-settings/account-settings-screen'),
      'AccountSettingsScreen',
    ),
  },
  [AccountRoutes.EditAccount]: {
    component: lazyScreen(() => import('@/account/screens/edit-account/edit-account-screen'), 'EditAccountScreen'),
  },
  [AccountRoutes.EditName]: {
    component: lazyScreen(() => import('@/account/screens/edit-name/edit-name-screen'), 'EditNameScreen'),
    options: editNameScreenOptions,
  },
  [AccountRoutes.EditAbout]: {
    component: lazyScreen(() => import('@/account/screens/edit-about/edit-about-screen'), 'EditAboutScreen'),
    options: editAboutScreenOptions,
  },
  [AccountRoutes.EditPronouns]: {
    component: lazyScreen(() => import('@/account/screens/edit-pronouns/edit-pronouns-screen'), 'EditPronounsScreen'),
    options: editPronounsScreenOptions,
  },
  [AccountRoutes.EditTags]: {
    component: lazyScreen(() => import('@/account/screens/edit-tags/edit-tags-screen'), 'EditTagsScreen'),
    options: editTagsScreenOptions,
  },
  [AccountRoutes.VerifyEmail]: {
    component: lazyScreen(() => import('@/account/screens/verify-email/verify-email-screen'), 'VerifyEmailScreen'),
  },
  [AccountRoutes.CheckEmailVerification]: {
    component: lazyScreen(
      () => import('@/account/screens/verify-email/check-email-verification-screen'),
      'CheckEmailVerificationScreen',
    ),
    options: checkEmailScreenOptions,
  },
  [AccountRoutes.VerifyAge]: {
    component: lazyScreen(() => import('@/account/screens/verify-age/verify-age-screen'), 'VerifyAgeScreen'),
    options: verifyAgeScreenOptions,
  },
  [AccountRoutes.ChangeEmail]: {
    component: lazyScreen(() => import('@/account/screens/change-email/change-email-screen'), 'ChangeEmailScreen'),
    options: changeEmailScreenOptions,
  },
  [AccountRoutes.ChangePassword]: {
    component: lazyScreen(
      () => import('@/account/screens/change-password/change-password-screen'),
      'ChangePasswordScreen',
    ),
    options: changePasswordScreenOptions,
  },
  [AccountRoutes.NotificationsConfig]: {
    component: lazyScreen(
      () => import('@/account/screens/notifications-config/notifications-config-screen'),
      'NotificationsConfigScreen',
    ),
  },
  [AccountRoutes.Terms]: {
    component: lazyScreen(() => import('@/account/screens/legal/profile-terms-screen'), 'ProfileTermsScreen'),
    options: termsScreenOptions,
  },
  [AccountRoutes.PrivacyPolicy]: {
    component: lazyScreen(
      () => import('@/account/screens/legal/profile-privacy-policy-screen'),
      'ProfilePrivacyPolicyScreen',
    ),
    options: privacyPolicyScreenOptions,
  },
  [AccountRoutes.DeleteAccountCategories]: {
    component: lazyScreen(
      () => import('@/account/screens/delete-account/delete-account-categories-screen'),
      'DeleteAccountCategoriesScreen',
    ),
  },
  [AccountRoutes.DeleteAccountGrabCoins]: {
    component: lazyScreen(
      () => import('@/account/screens/grab-coins/delete-account-grab-coins-screen'),
      'DeleteAccountGrabCoinsScreen',
    ),
  },
  [AccountRoutes.DeleteAccountReasons]: {
    component: lazyScreen(
      () => import('@/account/screens/delete-account/delete-account-reasons-screen'),
      'DeleteAccountReasonsScreen',
    ),
  },
  [AccountRoutes.DeleteAccountReasonDescription]: {
    component: lazyScreen(
      () => import('@/account/screens/delete-account/delete-account-reason-description-screen'),
      'DeleteAccountReasonDescriptionScreen',
    ),
  },
  [AccountRoutes.AccountActionDescription]: {
    component: lazyScreen(
      () => import('@/account/screens/account-action-description/account-action-description-screen'),
      'AccountActionDescriptionScreen',
    ),
    options: accountActionScreenOptions,
  },
}

export const AccountStack = () => (
  <ScreenStack routes={nestedRoutes[AppRoutes.AccountTab]} screens={screens} screenOptions={settingsScreenOptions} />
)

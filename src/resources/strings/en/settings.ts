/**
 * Supplies the English wording for settings: account details, notifications, logging out, hiding
 * and the steps of deleting an account. This warning is kept in a constant because two leaving
 * reasons show the same text, having met someone and needing a break, so one edit changes both. It
 * must stay above the object, which reads it while the module is being evaluated; a const read
 * before its declaration throws. Being a const initialised with a plain string, it keeps its
 * literal type inside the object. The other reasons have descriptions of their own, written in
 * place.
 */
const deletionWarning =
  'If you delete your account, you will lose your profile, chats, photos and all matches forever.  This cannot be rewind.\n\nIf you’d like to keep your account but not be shown to others you can hide. You can turn this off in settings.\n\nAre you sure you want to delete your account?'

/**
 * Texts for leaving follow the chosen reason: 'reason-*' labels the choice and 'description-*'
 * holds what comes after it. The coin offer depends on the ends of its pieces: text 1 ends in a
 * space, 2 and 3 in one line break, 4 in two. With {0} as 100 the start reads "We will give you
 * these 100 awesome coins", then "for your very last try." on the next line, and 'Just try!'
 * stands apart after an empty line. Trimming a piece would break that layout. The minimum of 4
 * characters in the password message is plain text, so it must be kept equal to whatever check
 * shows it.
 */
export const settingsStrings = {
  'profile-settings-title': 'Settings',
  'profile-settings-main-main-group-title': 'MAIN',
  'profile-settings-main-help-and-support': 'Help & Support',
  'profile-settings-main-faq': 'FAQ',
  'profile-settings-main-account': 'Account',
  'profile-settings-main-legal-group-title': 'LEGAL',
  'profile-settings-main-privacy-policy': 'Privacy Policy',
  'profile-settings-main-terms-of-use': 'Terms of use',

  // Settings of the account
  'profile-settings-main-edit-email': 'Edit email',
  'profile-settings-main-edit-password': 'Edit password',
  'profile-settings-main-edit-notifications': 'Notifications',
  'profile-settings-main-edit-notifications-subtitle': 'Choose notifications you would\nlike to receive:',
  'change-email-already-take-error-message': 'Email is already taken',
  'change-email-invalid-error-message': 'Email is invalid',
  'change-password-invalid-error-message': 'Password should be at least 4 characters long',

  // Settings for notifications
  'personal-messages': 'Personal messages',
  'group-messages': 'Group messages',
  'gifts-from-the-app': 'Gifts from the app',
  'totem-activity': 'Totem activity',
  'notification-settings-unread': 'We couldn’t read your settings. What you see may be out of date.',

  // Logging out
  'account-screen-logout-button-title': 'Logout',
  'account-action-log-out': 'Log Out',
  'account-action-log-out-question': 'Are you sure you want to log out?',
  'account-currentrly-logged-in': 'You are currently logged in as {0}',

  // Hiding the account, and disabling notifications
  'profile-settings-hide-account': 'Hide account',
  'account-action-hide-my-account': 'Hide my account',
  'account-action-hide-description':
    'If you want to keep your account but need some privacy, you can hide it from others instead. You can unhide it at anytime.',
  'account-action-profile-hidden': 'Your profile is hidden',
  'account-action-hidden-description': 'Unhide your account to find new people',
  'account-action-activate': 'Activate',
  'profile-settings-disable-notifications': 'Disable notifications',
  'account-action-disable-notifications-description':
    "Turn off notification that you don't want to receive. You can turn them back on at any time.",
  'account-action-open-settings': 'Open settings',

  // Deleting the account
  'profile-settings-delete-my-account': 'Delete my account',
  'profile-settings-delete-account': 'Delete account',
  'profile-settings-delete-account-subtitle': 'Sorry to hear you want to leave. Maybe\ntry one of these instead?',
  'profile-settings-why-are-you-leaving': 'Why are you leaving?',
  'reason-met-someone': 'I met someone',
  'reason-need-a-break': 'I need a break',
  'reason-too-expensive': 'Too expensive',
  'reason-many-notifications': 'Too many notifications',
  'reason-technical': 'Technical Issue',
  'reason-scam': 'Scam',
  'reason-another': 'Another problem',
  'description-thanks-for-feedback': 'Thanks for the feedback!',
  'description-are-you-sure': 'Are you sure?',
  'description-share-story': 'Share your story',
  'description-account-deletion': 'Account deletion',
  'description-account-deletion-content':
    'Your profile, chats, photos and matches will be deleted forever. We can’t bring them back.',
  'description-met-someone-content': deletionWarning,
  'description-need-break-content': deletionWarning,
  'description-share-story-technical-content':
    'We are working on an improved version of verification system. Maybe you would like to hide your account?',
  'description-share-story-scam-content':
    'We are working on the quality of our product, let us know what went wrong and dislikes to improve our services.',
  'description-share-story-another-content':
    'We had a great run! Feel free to share some of your favorite moments. Your answer will be anonymous.',
  'description-input-placeholder': 'Let us know what happened.',
  'description-input-placeholder-another': 'Let us know what you think of us.',
  'description-hide-account': 'Hide my account',
  'description-confirm-and-delete': 'Confirm and delete',
  'description-got-it': 'Got it',

  // An offer of coins for users who want to hide or delete their account. The screen shows the texts 1 to 5 one after
  // another. Texts 2 and 5 are bold.
  'before-you-leave': 'Before you leave',
  'delete-account-grab-coins-1': 'We will give you these ',
  'delete-account-grab-coins-2': '{0} awesome coins\n',
  'delete-account-grab-coins-3': 'for your very last try.\n',
  'delete-account-grab-coins-4': 'Soon you’ll get the hang of it. Or not.\n\n',
  'delete-account-grab-coins-5': 'Just try!',
  'spend-coins-for-the-sake': 'Spend {0} coins for the sake\nof having fun!',
} as const

/**
 * Supplies the English wording for the request to allow notifications and for the notices
 * themselves. Where a group is named, {0} takes its name: 'Movies' gives "New message in the
 * Movies" and "Movies reshuffled!", so the first reads well only if the name fits after "the". The
 * plural 'group-chat-new-messages' has no placeholder and names no group. 'invites-notification'
 * ends in a colon and a space, leaving room for a value to be appended directly. The likes,
 * superlikes, matches and supermatches have separate titles, and only the plain like has a
 * subtitle under its own key.
 */
export const notificationsStrings = {
  // Asking for permission to send notifications
  'notifications-title': 'TOVRA works better\nwith notifications.',
  'notification-condition': 'Be notified when...',
  'notification-someone-crushed': 'Someone likes you',
  'notification-someone-messaged': 'Friends message you',
  'notification-matches-happens': 'Matches happens',
  'notifications-turn-on': 'Turn notifications on',

  // The reply field in a notification
  'push-reply-hint': 'Write your response...',

  // Notices about other people and groups
  'like-notification': 'Someone liked you!',
  'superlike-notification': 'Someone Superliked you!',
  'match-notification': 'You have a Match!',
  'supermatch-notification': 'You have a Supermatch!',
  'like-notification-subtitle': 'Tap to see who it was',
  'group-chat-new-message': 'New message in the {0}',
  'group-chat-new-messages': 'You have new messages',
  'group-chat-reshuffled': '{0} reshuffled!',
  'group-chat-say-hi': 'Say hi to the new group mates?',

  // Notices about the user's account
  'invites-notification': 'Opening lines: ',
  'boost-profile-notification': 'You have activated Spotlight!',
  'boost-profile-ended-notification': 'Spotlight has finished',
  'email-changed-notification': 'Your email has been changed.',
  'email-verified-notification': 'Your email is confirmed!',
  'email-not-verified-notification': 'Your email is not confirmed!',
  'password-changed-notification': 'Your password has been changed.',
  'photo-sent-notification': 'Your photo has been sent',
  'photo-verified-notification': 'Your account was verified',
  'thank-you': 'Thank you!',
} as const

/**
 * Supplies the English wording for viewing a person's profile, for locked totems, and for
 * reporting, blocking or deleting. Spacing differs between the pieces: 'and-others' starts with a
 * space and can follow a name directly, so 'Ann' with 3 gives "Ann and 3 others", while 'use',
 * 'opening-line', 'or-press' and 'like' carry no outer spaces and need the layout to separate
 * them. 'and-others' has only a plural form, so a count of 1 would read "1 others". A report can
 * end in three ways: received, failed, or sent without an answer yet, which is why
 * 'report-alert-sent-message' promises nothing about arrival.
 */
export const profileStrings = {
  'hi-there': 'Hi there',
  'and-others': ' and {0} others',
  'is-totem': 'is {0}',
  'are-totem': 'are {0}',
  'blocked-user-view-text': 'This profile is no longer available',
  'read-profile-error': 'This profile couldn’t be loaded',
  'superlike-error': 'Your superlike hasn’t arrived. Please try again.',
  'delete-chat': 'Delete chat',
  'delete-chat-description':
    "After selecting 'delete chat' option this chat will permanently disappear and will be no longer available",

  // Shown instead of a totem that the user hasn't unlocked, and on buttons. Several of these texts together are the
  // sentence "Use Opening Line or press Like".
  'totem-is-locked': 'Totem is locked',
  'totem-is-locked-description': 'You need to contact this user and get an answer to unlock this totem.',
  use: 'Use',
  'opening-line': 'Opening Line',
  'or-press': 'or press',
  chat: 'Chat',
  superlike: 'Superlike',
  like: 'Like',

  // Reporting and blocking a person
  'report-action-sheet-report-button-title': 'Report...',
  'report-action-sheet-block-button-title': 'Block this user',
  'report-action-sheet-delete-button-title': 'Delete this chat',
  'report-action-sheet-cupy-URL-button-title': 'Copy Profile URL',
  'block-user-alert-title': 'Block user',
  'block-user-alert-message':
    'You will not receive messages from this user. All your chats with this user will be deleted.',
  'delete-user-alert-title': 'Delete user',
  'delete-user-alert-message': 'All your chats with this user will be deleted.',
  'block-user-error': 'This user couldn’t be blocked. Please try again.',
  'delete-chat-error': 'This chat couldn’t be deleted. Please try again.',
  'copy-profile-url-error': 'The link couldn’t be copied. Please try again.',
  'report-screen-title': 'Report or leave your comment',
  'report-select-reason-title': 'Select the reason for reporting',
  'report-select-reason-subtitle':
    'Your report is anonymous for other users.\nThe TOVRA support may contact you regarding your report.\nThank you for helping the TOVRA app to be a better place.',
  'report-minors': 'Minors / kids',
  'report-nudity': 'Nudity or sexual activity',
  'report-scam': 'Scam or fraud',
  'report-abuse': 'Abuse',
  'report-technical': 'Techinical issues',
  'report-else': 'Something else',
  'report-leave-comment-title': 'Leave your comment',
  'report-leave-comment-subtitle':
    'Please describe the problem you faced and give us as much information as you can to help us improve the experience on the TOVRA app.',
  'report-comment-placeholder': 'Add a comment or just submit',
  'report-error': 'Your report hasn’t been received. Please try again.',
  'report-alert-success-title': 'Thank you!',
  'report-alert-success-message': 'Our team has received your report and will review it in 24 hours.',
  'report-alert-sent-message':
    'Your report has been sent. The connection is slow, so we can’t tell yet whether it has arrived.',
} as const

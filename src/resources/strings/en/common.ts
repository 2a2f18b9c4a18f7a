/** Used by screens of several areas */
export const common = {
  // Buttons and links
  ok: 'OK',
  cancel: 'Cancel',
  yes: 'Yes',
  no: 'No',
  next: 'Next',
  save: 'save',
  done: 'Done',
  close: 'Close',
  nice: 'Nice',
  'got-it': 'Got it!',
  submit: 'Submit',
  share: 'Share',
  edit: 'Edit',
  copy: 'Copy',
  delete: 'Delete',
  block: 'Block',
  report: 'Report',
  grab: 'grab',
  back: 'back',
  profile: 'Profile',
  totem: 'Totem',
  photo: 'Photo',
  video: 'Video',
  play: 'Play',
  'later-button-text': 'Later',
  'tap-to-continue': 'Tap here to continue',
  'swipe-up': 'swipe up to close',
  'read-more': 'Read more >>',
  'read-more-1': 'Read more >>',
  'read-less': 'Read less <<',
  'navigation-bar-back-button-accessibility-label': 'Back button',

  // Words
  'new': 'New',
  purple: 'Purple',
  orange: 'Orange',
  likes: 'Likes',
  matches: 'Matches',
  'perfect-match': 'PERFECT MATCH',

  // Errors
  error: 'Error',
  'default-error-message': 'Something went wrong...',
  'try-again': 'Something went wrong. Please try again',
  'something-went-wrong': 'Something went wrong',
  'upload-media-error': 'Upload Media Error',
  'restart-app-alert-title': 'Something goes wrong',
  'restart-app-alert-message': 'We need to restart the app.',

  // Links to a profile
  'link-copied': 'LINK COPIED',
  'omg-look-who-i-met': 'OMG, just look who I met on TOVRA! Yes or nay?',
  'link-copied-title': 'TOVRA - Chat&Make Friends',
  'link-copied-description':
    'TOVRA is the place to chat and make new friends. Join TOVRA and meet people who think like you!',
} as const

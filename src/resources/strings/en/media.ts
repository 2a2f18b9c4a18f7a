/**
 * Supplies the English wording for choosing, cropping and uploading media, and for verifying a
 * user by photo. Picker titles and library buttons exist in three forms, for media of either kind,
 * photos only and videos only, whereas the camera buttons exist only for photo and video. In
 * 'large-media-subtitle' the text adds no unit after {0}, so the caller must pass the limit with
 * its unit: '50 MB' gives "(up to 50 MB)?". The three hints are title and description pairs,
 * numbered like the hint pictures in swipes. Keys are matched exactly as spelled, 'sumbmit-photo'
 * included, so renaming one means changing its callers too.
 */
export const mediaStrings = {
  // Choosing a photo or video
  'media-picker-title': 'Select media',
  'photo-picker-title': 'Select a Photo',
  'video-picker-title': 'Select a Video',
  'media-picker-take-photo-button-title': 'Take Photo…',
  'media-picker-take-video-button-title': 'Take Video…',
  'media-picker-choose-media-button-title': 'Choose from Library…',
  'media-picker-choose-photo-button-title': 'Choose Photo from Library…',
  'media-picker-choose-video-button-title': 'Choose Video from Library…',
  'media-picker-camera-permission-denied-text': 'Please, allow the application to access camera.',
  'media-picker-storage-permission-denied-text': 'Please, allow the application to access storage.',
  'media-picker-permission-denied-go-to-settings-button': 'Go to Settings',
  'large-media-title': 'Media is too large',
  'large-media-subtitle': 'Would you like to select a smaller media (up to {0})?',
  'invalid-media-name-title': 'Select media error',
  'invalid-media-name-subtitle': 'Cannot parse media name. Try to rename your media without any special characters',
  'crop-photo-title': 'Move and zoom',
  'crop-photo-done': 'Use photo',

  // Adding a photo or video to the profile
  'add-content-plus': '+ Add content',
  'uploading-your-content': 'Uploading your content',
  complete: 'Complete!',
  'add-content-hint1-title': 'Show your best angle',
  'add-content-hint1-desc': 'Select videos/photos of yourself that clearly\nshow your face.',
  'add-content-hint2-title': 'Focus on yourself',
  'add-content-hint2-desc':
    'Out-of-focus, close-up, or low-quality content won’t give people the right idea of who you are.',
  'add-content-hint3-title': 'You to the front',
  'add-content-hint3-desc':
    'We want people to feel safe and see clearly who you are. Save your hobby, group, and scenic pictures for their DMs.',

  // Verifying the user with a photo
  'mirror-photo': 'Mirror a photo',
  'verify-photo-instructions': 'Take a picture in the same position as\nthe person on the example.',
  'verify-photo-terms': 'Only our verification system will receive this photo. It will not be shared publicly.',
  'take-photo': 'Take a photo',
  'retake-photo': 'Re-take the photo',
  'sumbmit-photo': 'Submit the photo',
} as const

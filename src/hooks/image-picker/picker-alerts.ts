import { formatBytes } from '@/core/utilities/numbers'
import { showAlert } from '@/platform/dialogs/alert'
import { MediaPickerError } from '@/platform/pictures/picked-media'
import { openSystemSettings } from '@/platform/sharing/links'
import { formatString, strings } from '@/resources/strings'

const leadToSettings = (title: string) =>
  showAlert(title, undefined, [
    { text: strings.cancel, style: 'cancel' },
    { text: strings['media-picker-permission-denied-go-to-settings-button'], onPress: openSystemSettings },
  ])

export const showCameraPermissionsError = () => leadToSettings(strings['media-picker-camera-permission-denied-text'])
const showStoragePermissionsError = () => leadToSettings(strings['media-picker-storage-permission-denied-text'])
const showInvalidNameError = () =>
  showAlert(strings['invalid-media-name-title'], strings['invalid-media-name-subtitle'])
const showDefaultError = () => showAlert(strings.error, strings['try-again'])

/** Shows an alert after an error has prevented the user from picking a photo or video. */
export const showPickerError = (error: unknown) => {
  if (!(error instanceof MediaPickerError)) showDefaultError()
  else if (error.reason === 'storage-refused') showStoragePermissionsError()
  else showInvalidNameError()
}

/** Shows an alert about a file that is too large. Resolves with true if the user wants to choose another file. */
export const askForSmallerMedia = (maxSize: number) =>
  new Promise<boolean>((resolve) =>
    showAlert(strings['large-media-title'], formatString(strings['large-media-subtitle'], formatBytes(maxSize)), [
      { text: strings.cancel, style: 'cancel', onPress: () => resolve(false) },
      { text: strings.ok, onPress: () => resolve(true) },
    ]),
  )

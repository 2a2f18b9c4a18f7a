import { useRef } from 'react'
import { messageOf } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { showAlert } from '@/platform/alert'
import { camera } from '@/platform/camera'
import { openAppSettings } from '@/platform/links'
import { strings } from '@/resources/strings'

const showCameraPermissionsError = () =>
  showAlert(strings['media-picker-camera-permission-denied-text'], '', [
    { text: strings.cancel, style: 'cancel' },
    { text: strings['media-picker-permission-denied-go-to-settings-button'], onPress: openAppSettings },
  ])

const openCamera = async () => {
  try {
    if (await camera.requestPermission()) return await camera.takePhoto()
    showCameraPermissionsError()
  } catch (error) {
    const payload = { error: messageOf(error) }
    Logger.log({ service: LoggerServices.ImagePicker, message: LoggerMessages.ImagePickerError, payload })
    showAlert(strings.error, strings['try-again'])
  }
}

/** How screens get photos from the user. Each gives nothing when there is none, and has then said why. */
export const useImagePicker = () => {
  const isPicking = useRef(false)

  const takePhoto = async () => {
    if (isPicking.current) return
    isPicking.current = true
    const photo = await openCamera()
    isPicking.current = false
    return photo
  }
  return { takePhoto }
}

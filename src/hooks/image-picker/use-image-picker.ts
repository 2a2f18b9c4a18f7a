import { useState } from 'react'
import { errorMessageOf } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { delayPopups } from '@/navigation/popups/popup-timing'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { captureMedia, type PickMediaOptions, pickMedia } from './pick-media'
import { showPickerError } from './picker-alerts'

const createImagePicker = () => {
  let isPicking = false

  /** Ignores a call while another one is running, for example after a double press. */
  const once = async (pick: () => Promise<PickedMedia | undefined>) => {
    if (isPicking) return
    isPicking = true
    const letPopupsCome = delayPopups()
    try {
      return await pick()
    } catch (error) {
      const payload = { error: errorMessageOf(error) }
      Logger.log({ service: LoggerServices.ImagePicker, message: LoggerMessages.ImagePickerError, payload })
      showPickerError(error)
    } finally {
      isPicking = false
      letPopupsCome()
    }
  }
  return {
    /** Asks the user whether to use the camera or the library, and resolves with the photo or video. */
    pickMedia: (options?: PickMediaOptions) => once(() => pickMedia(options)),
    /** Opens the front camera, or a file dialog in browsers on computers. */
    takePhoto: () => once(() => captureMedia('photo')),
  }
}

export type { PickMediaOptions }

/**
 * Returns functions that let the user pick a photo or video. They resolve with undefined if the user cancels, or if an
 * error occurs.
 */
export const useImagePicker = () => useState(createImagePicker)[0]

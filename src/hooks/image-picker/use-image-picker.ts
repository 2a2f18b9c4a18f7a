import { useState } from 'react'
import { errorMessageOf } from '@/core/errors'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { delayPopups } from '@/navigation/popups/popup-timing'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { captureMedia, type PickMediaOptions, pickMedia } from './pick-media'
import { showPickerError } from './picker-alerts'

const createImagePicker = () => {
  let isPicking = false

  /** One at a time: the second half of a double press gets nothing. */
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
    /** Asks where a photo or video comes from, and gets it. */
    pickMedia: (options?: PickMediaOptions) => once(() => pickMedia(options)),
    /** Goes straight to the front camera. */
    takePhoto: () => once(() => captureMedia('photo')),
  }
}

/** How screens get photos and videos from the user. Each gives nothing when there is none, and has then said why. */
export type { PickMediaOptions }

export const useImagePicker = () => useState(createImagePicker)[0]

import { useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { type PickMediaOptions, useImagePicker } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { hasSeenAddContentHints } from './add-content-visits'

/**
 * Lets the user pick and upload a photo or video. Until the user has seen the screen with hints three times, this
 * screen opens instead of the picker. Set `checkModal` to false to skip the screen.
 */
export const useAddMedia = (checkModal = true) => {
  const picker = useImagePicker()
  const [selectedMedia, setSelectedMedia] = useState<PickedMedia>()
  const { uploadMedia } = context.currentUser.actions

  const select = async (pick: () => Promise<PickedMedia | undefined>) => {
    if (checkModal && !(await hasSeenAddContentHints())) {
      // Disables the error alert of the add-content screen, because the previous screen also shows an alert.
      Navigator.navigate(RootRoutes.AddContent, { disableErrorAlert: true })
      return
    }
    const media = await pick()
    if (media) setSelectedMedia(media)
    return media
  }

  return {
    /** The file that the user has picked. */
    selectedMedia,
    setSelectedMedia,
    takePhoto: () => select(picker.takePhoto),
    takeMedia: (options?: PickMediaOptions) => select(() => picker.pickMedia(options)),

    uploadSelectedMedia: ({ verification }: { verification?: boolean } = {}) => {
      if (selectedMedia) uploadMedia({ media: selectedMedia, verification })
    },

    /** Lets the user pick and upload a file. Resolves with undefined if no file was picked. */
    handleAddMedia: async (screen: string, onPicked?: () => void, callbackAfterUploadFinished?: () => void) => {
      const media = await select(() => picker.pickMedia({ crop: true }))
      if (!media) return
      const upload = outcomeOf(uploadMedia, { media, screen, callbackAfterUploadFinished })
      onPicked?.()
      return upload
    },
  }
}

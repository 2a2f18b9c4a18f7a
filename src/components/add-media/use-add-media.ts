import { useState } from 'react'
import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { type PickMediaOptions, useImagePicker } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { hasSeenAddContentHints } from './add-content-visits'

/**
 * Lets the user pick a photo or video and add it to their profile. The first times, the add-content screen opens in
 * place of the picker and does all that by itself; `checkModal` false never leads there.
 */
export const useAddMedia = (checkModal = true) => {
  const picker = useImagePicker()
  const [selectedMedia, setSelectedMedia] = useState<PickedMedia>()
  const { uploadMedia } = context.currentUser.actions

  const select = async (pick: () => Promise<PickedMedia | undefined>) => {
    if (checkModal && !(await hasSeenAddContentHints())) {
      Navigator.navigate(RootRoutes.AddContent, { disableErrorAlert: true }) // the screen beneath shows its own
      return
    }
    const media = await pick()
    if (media) setSelectedMedia(media)
    return media
  }

  return {
    /** What was picked last, as long as the screen is open. */
    selectedMedia,
    setSelectedMedia,
    takePhoto: () => select(picker.takePhoto),
    takeMedia: (options?: PickMediaOptions) => select(() => picker.pickMedia(options)),

    uploadSelectedMedia: ({ verification }: { verification?: boolean } = {}) => {
      if (selectedMedia) uploadMedia({ media: selectedMedia, verification })
    },

    /** Picks and uploads. Resolves with how the upload ended; with nothing when there was none. */
    handleAddMedia: async (screen: string, onPicked?: () => void, callbackAfterUploadFinished?: () => void) => {
      const media = await select(() => picker.pickMedia({ crop: true }))
      if (!media) return
      const upload = outcomeOf(uploadMedia, { media, screen, callbackAfterUploadFinished })
      onPicked?.()
      return upload
    },
  }
}

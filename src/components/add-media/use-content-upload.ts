import { useState } from 'react'
import { RootRoutes } from '@/navigation/routes'
import { showUploadError } from './upload-error'
import { useAddMedia } from './use-add-media'

interface ContentUpload {
  /** Called once the back end has the file, also when the screen is gone by then. */
  onUploaded: () => void
  disableErrorAlert?: boolean
}

/** For the add-content screen: `add` picks a photo or video and sends it; `uploading` is the one that is on its way. */
export const useContentUpload = ({ onUploaded, disableErrorAlert = false }: ContentUpload) => {
  const { handleAddMedia, selectedMedia } = useAddMedia(false)
  const [isUploading, setIsUploading] = useState(false)

  const add = async () => {
    const outcome = await handleAddMedia(RootRoutes.AddContent, () => setIsUploading(true), onUploaded)
    if (outcome !== 'failed') return
    setIsUploading(false)
    if (!disableErrorAlert) showUploadError()
  }
  return { add, uploading: isUploading ? selectedMedia : undefined }
}

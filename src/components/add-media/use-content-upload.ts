import { useState } from 'react'
import { RootRoutes } from '@/navigation/routes'
import { showUploadError } from './upload-error'
import { useAddMedia } from './use-add-media'

interface ContentUpload {
  /** Called after a successful upload, even if the screen is closed by then. */
  onUploaded: () => void
  disableErrorAlert?: boolean
}

/**
 * For the screen to add photos and videos. `add` lets the user pick and upload a file. `uploading` is the picked file,
 * and undefined before an upload and after a failed one.
 */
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

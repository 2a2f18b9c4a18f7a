import { deleteMediaAction } from './use-cases/delete-media'
import { fetchUserMediaAction } from './use-cases/fetch-user-media'
import { fetchVerificationExampleAction } from './use-cases/fetch-verification-example'
import { updateThumbnailAction } from './use-cases/update-thumbnail'
import { uploadMediaAction } from './use-cases/upload-media'

export const mediaActions = {
  fetchUserMedia: fetchUserMediaAction,
  uploadMedia: uploadMediaAction,
  deleteMedia: deleteMediaAction,
  updateThumbnail: updateThumbnailAction,
  fetchVerificationExample: fetchVerificationExampleAction,
}

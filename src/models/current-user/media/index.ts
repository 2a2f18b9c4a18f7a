import { deleteMediaAction, deleteMediaUseCase } from './use-cases/delete-media'
import { fetchUserMediaAction, fetchUserMediaUseCase } from './use-cases/fetch-user-media'
import { fetchVerificationExampleAction, fetchVerificationExampleUseCase } from './use-cases/fetch-verification-example'
import { updateThumbnailAction, updateThumbnailUseCase } from './use-cases/update-thumbnail'
import { uploadMediaAction, uploadMediaUseCase } from './use-cases/upload-media'

export const mediaUseCases = [
  fetchUserMediaUseCase,
  uploadMediaUseCase,
  deleteMediaUseCase,
  updateThumbnailUseCase,
  fetchVerificationExampleUseCase,
]

export const mediaActions = {
  fetchUserMedia: fetchUserMediaAction,
  uploadMedia: uploadMediaAction,
  deleteMedia: deleteMediaAction,
  updateThumbnail: updateThumbnailAction,
  fetchVerificationExample: fetchVerificationExampleAction,
}

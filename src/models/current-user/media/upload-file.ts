import { logUpload, sendFile, type UploadProgress } from '@/api/rest/send-file'
import { MediaType } from '@/core/enums'
import { plainRetryStrategy } from '@/core/framework'
import { LoggerMessages } from '@/core/logger'
import type { Work } from '@/core/work'
import type { LocalFile } from '@/platform/pictures/picked-media'
import type { CurrentUserDeps } from '../current-user-deps'
import { typeOf } from './media-calls'
import { turns } from './turns'

/** Gives the name by which the back end knows the file from now on; a selfie gets none. */
export const uploadFile = (file: LocalFile, isSelfie: boolean, { deps, label, request }: Work<CurrentUserDeps>) => {
  const type = typeOf({ mediatype: file.type })
  const uploadPhoto = isSelfie ? deps.apiUploadVerificationPhoto : deps.apiUploadPhoto
  const upload = type === MediaType.Photo ? uploadPhoto : deps.apiUploadVideo

  const showProgress = (progress: UploadProgress) => deps.updateProgress(label, { filename: file.name, progress })
  const retry = plainRetryStrategy({
    retryLogger: (error, attempt) => logUpload(LoggerMessages.UploadMediaRetryAttempt, error, attempt),
  })

  return request((me) => {
    showProgress({ loaded: 0, total: 1 }) // an earlier try or file of this name has left its own
    const showOwnProgress = (progress: UploadProgress) => {
      // The file goes on its way also when the user has left.
      if (deps.getCurrentUserId() === me) showProgress(progress)
    }
    return turns[type].upload(sendFile(file, (form) => upload(me, form), showOwnProgress))
  }, retry)
}

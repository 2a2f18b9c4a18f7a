import { from, map } from 'rxjs'
import { logUploadError, sendFile, type UploadProgress } from '@/api/rest/send-file'
import { MediaType } from '@/core/enums'
import { statusOf } from '@/core/errors'
import { plainRetryStrategy } from '@/core/framework'
import { LoggerMessages } from '@/core/logger'
import { makeSure } from '@/core/make-sure'
import { getServerDate } from '@/core/server-time'
import { SECOND } from '@/core/utilities/duration'
import type { Work } from '@/core/work'
import type { LocalFile } from '@/platform/network/local-file'
import type { CurrentUserDeps } from '../current-user-deps'
import { getFileMediaType, getRequestsForMediaType } from './media-requests'
import { uploadDeletionLocks } from './upload-deletion-locks'

/** The phone knows the server's time by a second or two. */
const DOUBT = 10 * SECOND

/** Tells whether the back end has got a file since then that the phone knows nothing of, and its name. */
const findNewFile = (me: string, { mediatype, since }: { mediatype: string; since: number }, deps: CurrentUserDeps) =>
  from(getRequestsForMediaType(deps, { mediatype }).read(me)).pipe(
    map((files) => {
      const held = new Set(deps.getState().user.media.map(({ basename }) => basename))
      return files.find(({ basename, created }) => !held.has(basename) && Date.parse(created) > since)?.basename
    }),
  )

/** Gives the name by which the back end knows the file from now on; a selfie gets none. */
export const uploadFile = (file: LocalFile, isSelfie: boolean, work: Work<CurrentUserDeps>) => {
  const { deps, label } = work
  const type = getFileMediaType({ mediatype: file.type })
  const uploadPhoto = isSelfie ? deps.apiUploadVerificationPhoto : deps.apiUploadPhoto
  const upload = type === MediaType.Photo ? uploadPhoto : deps.apiUploadVideo

  const showProgress = (progress: UploadProgress) => deps.updateProgress(label, { filename: file.name, progress })
  const retry = plainRetryStrategy({
    retryLogger: (error, attempt) => logUploadError(LoggerMessages.UploadMediaRetryAttempt, error, attempt),
  })

  const since = getServerDate() - DOUBT

  return makeSure(work, {
    write: (me) => {
      showProgress({ loaded: 0, total: 1 }) // an earlier try or file of this name has left its own
      const showOwnProgress = (progress: UploadProgress) => {
        // The file goes on its way also when the user has left.
        if (deps.getCurrentUserId() === me) showProgress(progress)
      }
      return uploadDeletionLocks[type].upload(sendFile(file, (form) => upload(me, form), showOwnProgress))
    },
    look: (me) => findNewFile(me, { mediatype: file.type, since }, deps),
    isClear: (error) => isSelfie || statusOf(error) !== undefined,
    isSlow: true,
    retry,
  })
}

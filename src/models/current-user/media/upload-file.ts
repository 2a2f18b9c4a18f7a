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

/** In ms. A safety margin, because the phone only estimates the server's time. */
const DOUBT = 10 * SECOND

/**
 * Finds a file that the server has received after `since`, and that the phone doesn't know. Emits its name, or
 * undefined.
 */
const findNewFile = (me: string, { mediatype, since }: { mediatype: string; since: number }, deps: CurrentUserDeps) =>
  from(getRequestsForMediaType(deps, { mediatype }).read(me)).pipe(
    map((files) => {
      const held = new Set(deps.getState().user.media.map(({ basename }) => basename))
      return files.find(({ basename, created }) => !held.has(basename) && Date.parse(created) > since)?.basename
    }),
  )

/**
 * Uploads a file, and resolves with its name on the server. The name is undefined for a selfie, or if the response has
 * none.
 */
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
      showProgress({ loaded: 0, total: 1 }) // resets the progress, which may be left from a previous attempt
      const showOwnProgress = (progress: UploadProgress) => {
        // Ignores progress that is reported after a sign-out. Such late reports are possible, because reports are
        // throttled.
        if (deps.getCurrentUserId() === me) showProgress(progress)
      }
      return uploadDeletionLocks[type].upload(sendFile(file, (form) => upload(me, form), showOwnProgress))
    },
    check: (me) => findNewFile(me, { mediatype: file.type, since }, deps),
    isClear: (error) => isSelfie || statusOf(error) !== undefined,
    isSlow: true,
    retry,
  })
}

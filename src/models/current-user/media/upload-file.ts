import { asyncScheduler, from, Subject, switchMap, throttleTime } from 'rxjs'
import { MediaType } from '@/core/enums'
import { errorText } from '@/core/errors'
import { plainRetryStrategy } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import type { Work } from '@/core/work'
import type { LocalFile } from '@/platform/picked-media'
import { uploadForm } from '@/platform/upload-form'
import type { CurrentUserDeps } from '../current-user-deps'
import type { UploadProgress } from '../current-user-state'
import { typeOf } from './media-calls'
import { turns } from './turns'

export const logUpload = (message: LoggerMessages, error: unknown, attempt?: number) =>
  Logger.log({
    service: LoggerServices.UploadMedia,
    message,
    payload: { attempt, error: errorText(error) },
  })

/** Hands on the first report at once, then at most two in a second, the last one included. */
const seldom = (write: (progress: UploadProgress) => void) => {
  const reports$ = new Subject<Partial<UploadProgress>>()
  reports$
    .pipe(throttleTime(500, asyncScheduler, { leading: true, trailing: true }))
    .subscribe(({ loaded = 0, total = 1 }) => write({ loaded, total }))
  return { next: (report: Partial<UploadProgress>) => reports$.next(report) }
}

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
    const progressSubscriber = seldom((progress) => {
      // The file goes on its way also when the user has left.
      if (deps.getCurrentUserId() === me) showProgress(progress)
    })
    return turns[type].upload(
      from(uploadForm(file)).pipe(switchMap((body) => upload(me, { body, progressSubscriber }))),
    )
  }, retry)
}

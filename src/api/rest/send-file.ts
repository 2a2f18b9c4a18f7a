import {
  asyncScheduler,
  BehaviorSubject,
  defer,
  finalize,
  from,
  type Observable,
  Subject,
  switchMap,
  throttleTime,
} from 'rxjs'
import { errorText } from '@/core/errors'
import { Logger, type LoggerMessages, LoggerServices } from '@/core/logger'
import type { LocalFile } from '@/platform/network/local-file'
import { createUploadForm } from '@/platform/network/upload-form'
import type { UploadRequest } from './send-request'

export interface UploadProgress {
  loaded: number
  total: number
}

/** Hands on the first report at once, then at most two in a second, the last one included. */
const seldom = (write: (progress: UploadProgress) => void) => {
  const reports$ = new Subject<Partial<UploadProgress>>()
  reports$
    .pipe(throttleTime(500, asyncScheduler, { leading: true, trailing: true }))
    .subscribe(({ loaded = 0, total = 1 }) => write({ loaded, total }))
  return { next: (report: Partial<UploadProgress>) => reports$.next(report) }
}

/** How many files are on their way. */
export const activeUploadCount$ = new BehaviorSubject(0)

/** Sends a local file as a form, and tells how far it is. */
export const sendFile = <Answer>(
  file: LocalFile,
  send: (upload: UploadRequest) => Observable<Answer>,
  showProgress: (progress: UploadProgress) => void,
) =>
  defer(() => {
    activeUploadCount$.next(activeUploadCount$.value + 1)
    return from(createUploadForm(file))
  }).pipe(
    switchMap((body) => send({ body, progressSubscriber: seldom(showProgress) })),
    finalize(() => activeUploadCount$.next(activeUploadCount$.value - 1)),
  )

export const logUploadError = (message: LoggerMessages, error: unknown, attempt?: number) =>
  Logger.log({
    service: LoggerServices.UploadMedia,
    message,
    payload: { attempt, error: errorText(error) },
  })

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

/** Limits the progress reports to two per second. Never drops the first or the final report. */
const throttled = (write: (progress: UploadProgress) => void) => {
  const reports$ = new Subject<Partial<UploadProgress>>()
  reports$
    .pipe(throttleTime(500, asyncScheduler, { leading: true, trailing: true }))
    .subscribe(({ loaded = 0, total = 1 }) => write({ loaded, total }))
  return { next: (report: Partial<UploadProgress>) => reports$.next(report) }
}

/** The number of files that are being uploaded. */
export const activeUploadCount$ = new BehaviorSubject(0)

/** Uploads a local file as a form, and reports the progress. */
export const sendFile = <Answer>(
  file: LocalFile,
  send: (upload: UploadRequest) => Observable<Answer>,
  showProgress: (progress: UploadProgress) => void,
) =>
  defer(() => {
    activeUploadCount$.next(activeUploadCount$.value + 1)
    return from(createUploadForm(file))
  }).pipe(
    switchMap((body) => send({ body, progressSubscriber: throttled(showProgress) })),
    finalize(() => activeUploadCount$.next(activeUploadCount$.value - 1)),
  )

export const logUploadError = (message: LoggerMessages, error: unknown, attempt?: number) =>
  Logger.log({
    service: LoggerServices.UploadMedia,
    message,
    payload: { attempt, error: errorText(error) },
  })

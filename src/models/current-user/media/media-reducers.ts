import type { BehaviorSubject } from 'rxjs'
import type { UploadProgress } from '@/api/rest/send-file'
import { createReducer } from '@/core/framework'
import type { CurrentUserState, MediaFile } from '../current-user-state'

const updateProgress = (
  state: CurrentUserState,
  { filename, progress }: { filename: string; progress: UploadProgress },
): CurrentUserState => ({ ...state, uploadProgress: { ...state.uploadProgress, [filename]: progress } })

const setVerificationExample = (
  state: CurrentUserState,
  { media }: { media: Partial<MediaFile> },
): CurrentUserState => ({ ...state, verificationExample: media })

export const createMediaReducers = (subject: BehaviorSubject<CurrentUserState>) => ({
  updateProgress: createReducer('current-user.update-progress', updateProgress, subject),
  setVerificationExample: createReducer('current-user.set-verification-example', setVerificationExample, subject),
})

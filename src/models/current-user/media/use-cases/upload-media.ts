import { logUploadError } from '@/api/rest/send-file'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MediaType, VerificationTag } from '@/core/enums'
import { createUseCase } from '@/core/framework'
import { LoggerMessages } from '@/core/logger'
import { getServerDate } from '@/core/server-time'
import { sideBySide, type Work } from '@/core/work'
import { type PickedMedia, toLocalFile } from '@/platform/pictures/picked-media'
import type { CurrentUserDeps } from '../../current-user-deps'
import { verificationPhotoSent$ } from '../../current-user-news'
import { CurrentUserErrors, type MediaFile } from '../../current-user-state'
import { fetchMedia, replaceMedia, setThumbnail } from '../media-list'
import { getFileMediaType, isThumbnail } from '../media-requests'
import { uploadFile } from '../upload-file'

interface Payload {
  media: PickedMedia
  /** Whether the photo is a selfie for verification. Such a photo isn't added to the profile. */
  verification?: boolean
  /** The screen from which the upload was started. Undefined for selfies. */
  screen?: string
  /** Called after the server has received the file. */
  callbackAfterUploadFinished?: () => void
}

/**
 * Fetches the user's files. If there is no profile picture and `mayBeThumbnail` is true, the newest file becomes the
 * profile picture.
 */
const refreshMedia = async (work: Work<CurrentUserDeps>, mayBeThumbnail: boolean) => {
  const files = await fetchMedia(work)
  replaceMedia(work, files)
  const [newest] = files
  const hasThumbnail = files.some(isThumbnail) || (files.length > 1 && work.deps.getState().user.thumbnail)
  if (!newest || !mayBeThumbnail || hasThumbnail) return
  await setThumbnail(work, newest).catch((error) => {
    logUploadError(LoggerMessages.PutThumbnailTagError, error)
    throw error
  })
}

export const { action: uploadMediaAction } = createUseCase(
  'current-user.upload-media',
  sideBySide(async (payload: Payload, work: Work<CurrentUserDeps>) => {
    const { media, verification = false, screen, callbackAfterUploadFinished } = payload
    const { deps, label, hasFailed } = work
    const contentType = getFileMediaType({ mediatype: media.type ?? '' })
    const file = toLocalFile(media, contentType)
    const created = new Date(getServerDate()).toISOString() // the server's time, because files are sorted by this time
    const uploaded: MediaFile = { basename: '', mediatype: file.type, tags: [], created }
    const placeholder: MediaFile = { ...uploaded, _uri: file.uri, _filename: file.name }
    const held = () => deps.getState().user.media
    const { verification: lastVerification } = deps.getState().user
    const replacePlaceholder = (by: MediaFile[]) =>
      deps.update(label, { media: held().flatMap((other) => (other === placeholder ? by : [other])) })

    deps.update(label, {
      media: [placeholder, ...held()],
      ...(verification && { verification: VerificationTag.InProgress }), // stops asking the user for a selfie
    })
    try {
      const basename = await uploadFile(file, verification, work)
      replacePlaceholder(basename ? [{ ...uploaded, basename }] : [])
    } catch (error) {
      logUploadError(LoggerMessages.UploadMediaError, error)
      replacePlaceholder([])
      deps.setError(label, { error: CurrentUserErrors.UploadFailed })
      hasFailed()
      if (verification) deps.update(label, { verification: lastVerification })
      return
    }
    deps.persist()
    if (verification) verificationPhotoSent$.next()
    const event = contentType === MediaType.Photo ? AnnalsEvents.AddPhoto : AnnalsEvents.AddVideo
    Annals.trackEvent(event, { contentType, screen })

    // If this fetch fails, the error is reported, but the upload counts as successful.
    await refreshMedia(work, !verification).catch((error) => deps.onFailure(label, error))
    callbackAfterUploadFinished?.()
  }),
)

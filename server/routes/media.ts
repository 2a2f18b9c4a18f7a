import { getExampleSelfie, getPersonVideo, getUploadedPicture, getUserPicture } from '../pictures/people-media'
import { HttpError } from '../requests/http-error'
import { isTextList } from '../requests/parse-fields'
import { createFileResponse } from '../transport/file-response'
import { getUploadedFile, getUserInPath, type RouteCall, type Routes, requireSession } from '../transport/routes'
import { addPhotoOrVideo, removeMediaExcept, storeFile } from '../world/media'
import { createMediaRecord } from '../world/records'
import type { PhotoOrVideo } from '../world/user'
import { setVerification } from '../world/verification'
import type { StoredFile } from '../world/world'

const VERIFICATION_EXAMPLE = 'verification-example'

const found = (file: StoredFile | undefined, call: RouteCall) => {
  if (!file) throw new HttpError(404, 'No such file')
  return createFileResponse(file, call.request.headers.get('range'))
}

/** Returns the routes that photos and videos have in common, for one of the two. */
const mediaRoutesOf = (kind: PhotoOrVideo['kind']): Routes => {
  const filesOf = (call: RouteCall) => ({
    files: getUserInPath(call, 'id')
      .media.filter((medium) => medium.kind === kind)
      .map(createMediaRecord),
  })
  const changeTag = (change: (tags: string[], tag: string) => string[]) =>
    requireSession(({ me, params }) => {
      const medium = me.media.find(({ baseName }) => baseName === params.baseName)
      if (!medium) throw new HttpError(404, 'No such file')
      medium.tags = change(medium.tags, params.tag ?? '')
    })

  return {
    [`GET /users/:id/${kind}`]: filesOf,
    [`GET /users/:id/${kind}/origin`]: filesOf,
    [`POST /users/:me/${kind}`]: requireSession((call) => ({
      basename: addPhotoOrVideo(call.world, call.me, kind, getUploadedFile(call)),
    })),
    [`PUT /users/:me/${kind}`]: requireSession(({ world, me, body }) => {
      if (!isTextList(body)) throw new HttpError(400, 'A list of base names is expected')
      removeMediaExcept(world, me, kind, body)
    }),
    [`PUT /users/:me/${kind}/:baseName/tags/:tag`]: changeTag((tags, tag) => [...new Set([...tags, tag])]),
    [`DELETE /users/:me/${kind}/:baseName/tags/:tag`]: changeTag((tags, tag) => tags.filter((other) => other !== tag)),
  }
}

const dialogFolder = ({ params }: RouteCall) => `/dialogs/usermedia/${params.recipient}/${params.sender}`

export const mediaRoutes: Routes = {
  'GET /users/photos/verification': () => ({ basename: VERIFICATION_EXAMPLE }),
  'PUT /users/:me/verification/photo': requireSession((call) => {
    storeFile(call.world, `/users/${call.me.id}/verification`, getUploadedFile(call))
    setVerification(call.world, call.me, 'in-progress')
  }),

  ...mediaRoutesOf('photos'),
  ...mediaRoutesOf('videos'),

  'GET /users/:id/photos/:name{verification-example.*}': async (call) =>
    found(await getExampleSelfie(call.params.name ?? ''), call),
  'GET /users/:id/photos/:name': async (call) =>
    found(await getUserPicture(call.world, getUserInPath(call, 'id'), 'photos', call.params.name ?? ''), call),
  'GET /users/:id/videos/:name': async (call) => {
    const { id, name = '' } = call.params
    const baseName = name.replace(/\.swipe$/, '')
    const isTheirs = getUserInPath(call, 'id').media.some((medium) => medium.baseName === baseName)
    return found(
      call.world.files.get(`/users/${id}/videos/${baseName}`) ??
        (isTheirs ? await getPersonVideo(baseName) : undefined),
      call,
    )
  },
  'GET /users/:id/videos/:baseName/:preview{preview.*}': async (call) => {
    const { baseName = '', preview = '' } = call.params
    return found(
      await getUserPicture(call.world, getUserInPath(call, 'id'), 'videos', baseName + preview.slice('preview'.length)),
      call,
    )
  },

  'POST /dialogs/usermedia/:other/:me': requireSession((call) => {
    const upload = getUploadedFile(call)
    const kind = upload.mediaType.startsWith('video/') ? 'videos' : 'photos'
    return {
      basename: storeFile(call.world, `/dialogs/usermedia/${getUserInPath(call).id}/${call.me.id}/${kind}`, upload),
    }
  }),
  'GET /dialogs/usermedia/:recipient/:sender/photos/:name': async (call) =>
    found(await getUploadedPicture(call.world, `${dialogFolder(call)}/photos`, call.params.name ?? ''), call),
  'GET /dialogs/usermedia/:recipient/:sender/videos/:name': async (call) =>
    found(call.world.files.get(`${dialogFolder(call)}/videos/${call.params.name}`), call),
  'GET /dialogs/usermedia/:recipient/:sender/:kind{photos|videos}/:baseName/:preview{preview.*}': async (call) => {
    const { kind, baseName = '', preview = '' } = call.params
    const size = preview.slice('preview'.length) || '.320x320.gallery'
    return found(await getUploadedPicture(call.world, `${dialogFolder(call)}/${kind}`, baseName + size), call)
  },
}

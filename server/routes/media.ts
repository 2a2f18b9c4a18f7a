import { exampleSelfie, personVideo, storedPicture, userPicture } from '../pictures/people-media'
import { isTexts } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { fileAnswer } from '../transport/files'
import { type Call, fileIn, type Routes, signedIn, userIn } from '../transport/routes'
import { addMedium, keepMedia, storeFile } from '../world/media'
import { mediumRecord } from '../world/records'
import type { Medium } from '../world/user'
import { setVerification } from '../world/verification'
import type { StoredFile } from '../world/world'

const VERIFICATION_EXAMPLE = 'verification-example'

const found = (file: StoredFile | undefined, call: Call) => {
  if (!file) throw new Refusal(404, 'No such file')
  return fileAnswer(file, call.request.headers.get('range'))
}

/** Photos and videos have the same calls. */
const mediaRoutesOf = (kind: Medium['kind']): Routes => {
  const filesOf = (call: Call) => ({
    files: userIn(call, 'id')
      .media.filter((medium) => medium.kind === kind)
      .map(mediumRecord),
  })
  const changeTag = (change: (tags: string[], tag: string) => string[]) =>
    signedIn(({ me, params }) => {
      const medium = me.media.find(({ baseName }) => baseName === params.baseName)
      if (!medium) throw new Refusal(404, 'No such file')
      medium.tags = change(medium.tags, params.tag ?? '')
    })

  return {
    [`GET /users/:id/${kind}`]: filesOf,
    [`GET /users/:id/${kind}/origin`]: filesOf,
    [`POST /users/:me/${kind}`]: signedIn((call) => ({
      basename: addMedium(call.world, call.me, kind, fileIn(call)),
    })),
    [`PUT /users/:me/${kind}`]: signedIn(({ world, me, body }) => {
      if (!isTexts(body)) throw new Refusal(400, 'A list of base names is expected')
      keepMedia(world, me, kind, body)
    }),
    [`PUT /users/:me/${kind}/:baseName/tags/:tag`]: changeTag((tags, tag) => [...new Set([...tags, tag])]),
    [`DELETE /users/:me/${kind}/:baseName/tags/:tag`]: changeTag((tags, tag) => tags.filter((other) => other !== tag)),
  }
}

const dialogFolder = ({ params }: Call) => `/dialogs/usermedia/${params.recipient}/${params.sender}`

export const mediaRoutes: Routes = {
  'GET /users/photos/verification': () => ({ basename: VERIFICATION_EXAMPLE }),
  'PUT /users/:me/verification/photo': signedIn((call) => {
    storeFile(call.world, `/users/${call.me.id}/verification`, fileIn(call))
    setVerification(call.world, call.me, 'in-progress')
  }),

  ...mediaRoutesOf('photos'),
  ...mediaRoutesOf('videos'),

  'GET /users/:id/photos/:name{verification-example.*}': async (call) =>
    found(await exampleSelfie(call.params.name ?? ''), call),
  'GET /users/:id/photos/:name': async (call) =>
    found(await userPicture(call.world, userIn(call, 'id'), 'photos', call.params.name ?? ''), call),
  'GET /users/:id/videos/:name': async (call) => {
    const { id, name = '' } = call.params
    const baseName = name.replace(/\.swipe$/, '')
    const isTheirs = userIn(call, 'id').media.some((medium) => medium.baseName === baseName)
    return found(
      call.world.files.get(`/users/${id}/videos/${baseName}`) ?? (isTheirs ? await personVideo(baseName) : undefined),
      call,
    )
  },
  'GET /users/:id/videos/:baseName/:preview{preview.*}': async (call) => {
    const { baseName = '', preview = '' } = call.params
    return found(
      await userPicture(call.world, userIn(call, 'id'), 'videos', baseName + preview.slice('preview'.length)),
      call,
    )
  },

  'POST /dialogs/usermedia/:other/:me': signedIn((call) => {
    const upload = fileIn(call)
    const kind = upload.mediaType.startsWith('video/') ? 'videos' : 'photos'
    return { basename: storeFile(call.world, `/dialogs/usermedia/${userIn(call).id}/${call.me.id}/${kind}`, upload) }
  }),
  'GET /dialogs/usermedia/:recipient/:sender/photos/:name': async (call) =>
    found(await storedPicture(call.world, `${dialogFolder(call)}/photos`, call.params.name ?? ''), call),
  'GET /dialogs/usermedia/:recipient/:sender/videos/:name': async (call) =>
    found(call.world.files.get(`${dialogFolder(call)}/videos/${call.params.name}`), call),
  'GET /dialogs/usermedia/:recipient/:sender/:kind{photos|videos}/:baseName/:preview{preview.*}': async (call) => {
    const { kind, baseName = '', preview = '' } = call.params
    const size = preview.slice('preview'.length) || '.320x320.gallery'
    return found(await storedPicture(call.world, `${dialogFolder(call)}/${kind}`, baseName + size), call)
  },
}

import { animatedStickers } from '../catalogues/animated-stickers'
import { findEmojiPicture } from '../catalogues/emoji-pictures'
import { getPersonVideo } from '../pictures/people-media'
import { cachePicture } from '../pictures/picture-cache'
import { drawPortrait } from '../pictures/portrait'
import { drawOutfitItem, drawTotem, findTotemLook } from '../pictures/totem-picture'
import { parseTotemPicturePath } from '../pictures/totem-picture-path'
import { HttpError } from '../requests/http-error'
import { createFileResponse } from '../transport/file-response'
import type { RouteCall, Routes } from '../transport/routes'

const PICTURE_SIZE = 360
const SMALL_SIZE = 300

const pathOf = ({ request }: RouteCall) => new URL(request.url).pathname

const drawEmojiPicture = async (call: RouteCall) => {
  const picture = findEmojiPicture(pathOf(call))
  if (!picture) throw new HttpError(404, 'No such picture')
  const size = call.query.get('size') === 'small' ? SMALL_SIZE : PICTURE_SIZE
  const drawing = cachePicture(`${size} ${JSON.stringify(picture)}`, async () => {
    const { drawPicture } = await import('../pictures/draw-picture')
    return drawPicture(picture, size, 'webp')
  })
  return createFileResponse(await drawing)
}

/** The routes for built-in pictures and videos on the API host. For the resource host, see `resourceHostRoutes`. */
export const apiPictureRoutes: Routes = {
  'GET /images/stickers/tovra/:pack/:file{.+json}': ({ params }) => {
    const sticker = animatedStickers[`${params.pack}/${params.file}`]
    if (!sticker) throw new HttpError(404, 'No such sticker')
    return sticker
  },
  'GET /images/*': drawEmojiPicture,
  'GET /support/media/preview/:file': async ({ params }) =>
    createFileResponse(
      await cachePicture(`support ${params.file}`, () => drawPortrait('support', 'they', params.file ?? '')),
    ),
  'GET /support/media/:file': async ({ request }) =>
    createFileResponse(await getPersonVideo(), request.headers.get('range')),
}

const withoutEnding = (file = '') => file.replace(/\.webp$/, '')

export const resourceHostRoutes: Routes = {
  'GET /new-totems/:totemId/:file': async ({ params: { totemId = '', file } }) => {
    const ending = withoutEnding(file).slice(totemId.length)
    if (ending === '-avatar-hidden') return createFileResponse(await drawTotem(totemId, { crop: 'hidden' }))
    if (ending === '-avatar') return createFileResponse(await drawTotem(totemId, { crop: 'avatar' }))
    return createFileResponse(await drawTotem(totemId, { skin: ending.replace('-skin-', '').replace(/-1$/, '') }))
  },
  'GET /unity/customization/*': async (call) => {
    const path = pathOf(call).slice('/unity/customization/'.length)
    const { totemId, ...worn } = parseTotemPicturePath(path.replace(/\/?image\.webp$/, ''))
    return createFileResponse(await drawTotem(totemId, worn))
  },
  'GET /customization/:file': async ({ params }) => {
    const itemId = withoutEnding(params.file)
    const look = findTotemLook(itemId)
    return createFileResponse(look ? await drawTotem('lally', look) : await drawOutfitItem(itemId))
  },
  'GET /customization/:totemId/:file': async ({ params }) => {
    const look = findTotemLook(withoutEnding(params.file))
    if (!look) throw new HttpError(404, 'No such look')
    return createFileResponse(await drawTotem(params.totemId, look))
  },
  'GET /images/*': drawEmojiPicture,
  'GET /badges/*': drawEmojiPicture,
}

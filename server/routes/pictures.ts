import { animatedStickers } from '../catalogues/animated-stickers'
import { pictureAt } from '../catalogues/pictures'
import { rememberDrawing } from '../pictures/drawn-pictures'
import { personVideo } from '../pictures/people-media'
import { drawPortrait } from '../pictures/portrait'
import { drawItem, drawTotem, readyMadeLook } from '../pictures/totem-picture'
import { wornOn } from '../pictures/worn-items'
import { Refusal } from '../requests/refusal'
import { fileAnswer } from '../transport/files'
import type { Call, Routes } from '../transport/routes'

const PICTURE_SIZE = 360
const SMALL_SIZE = 300

const pathOf = ({ request }: Call) => new URL(request.url).pathname

const drawEmojiPicture = async (call: Call) => {
  const picture = pictureAt(pathOf(call))
  if (!picture) throw new Refusal(404, 'No such picture')
  const size = call.query.get('size') === 'small' ? SMALL_SIZE : PICTURE_SIZE
  const drawing = rememberDrawing(`${size} ${JSON.stringify(picture)}`, async () => {
    const { drawPicture } = await import('../pictures/draw-picture')
    return drawPicture(picture, size, 'webp')
  })
  return fileAnswer(await drawing)
}

/** Pictures of the API host. */
export const apiPictureRoutes: Routes = {
  'GET /images/stickers/tovra/:pack/:file{.+json}': ({ params }) => {
    const sticker = animatedStickers[`${params.pack}/${params.file}`]
    if (!sticker) throw new Refusal(404, 'No such sticker')
    return sticker
  },
  'GET /images/*': drawEmojiPicture,
  'GET /support/media/preview/:file': async ({ params }) =>
    fileAnswer(
      await rememberDrawing(`support ${params.file}`, () => drawPortrait('support', 'they', params.file ?? '')),
    ),
  'GET /support/media/:file': async ({ request }) => fileAnswer(await personVideo(), request.headers.get('range')),
}

const withoutEnding = (file = '') => file.replace(/\.webp$/, '')

export const resourceRoutes: Routes = {
  'GET /new-totems/:totemId/:file': async ({ params: { totemId = '', file } }) => {
    const ending = withoutEnding(file).slice(totemId.length)
    if (ending === '-avatar-hidden') return fileAnswer(await drawTotem(totemId, { crop: 'hidden' }))
    if (ending === '-avatar') return fileAnswer(await drawTotem(totemId, { crop: 'avatar' }))
    return fileAnswer(await drawTotem(totemId, { skin: ending.replace('-skin-', '').replace(/-1$/, '') }))
  },
  'GET /unity/customization/*': async (call) => {
    const path = pathOf(call).slice('/unity/customization/'.length)
    const { totemId, ...worn } = wornOn(path.replace(/\/?image\.webp$/, ''))
    return fileAnswer(await drawTotem(totemId, worn))
  },
  'GET /customization/:file': async ({ params }) => {
    const itemId = withoutEnding(params.file)
    const look = readyMadeLook(itemId)
    return fileAnswer(look ? await drawTotem('lally', look) : await drawItem(itemId))
  },
  'GET /customization/:totemId/:file': async ({ params }) => {
    const look = readyMadeLook(withoutEnding(params.file))
    if (!look) throw new Refusal(404, 'No such look')
    return fileAnswer(await drawTotem(params.totemId, look))
  },
  'GET /images/*': drawEmojiPicture,
  'GET /badges/*': drawEmojiPicture,
}

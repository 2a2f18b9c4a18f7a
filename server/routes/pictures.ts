import { isEyesId } from '../../artwork/creatures/eyes'
import type { SpeciesId } from '../../artwork/creatures/species'
import { animatedStickers } from '../catalogues/animated-stickers'
import { pictureAt } from '../catalogues/pictures'
import { personVideo } from '../pictures/people-media'
import { drawPortrait } from '../pictures/portrait'
import { wornOn } from '../pictures/worn-items'
import { fileAnswer } from '../transport/files'
import { Refusal } from '../transport/refusal'
import type { Call, Routes } from '../transport/routes'
import { isTotemId } from '../world/totem'

const TOTEM_SIZE = 600
const ITEM_SIZE = 360
const PICTURE_SIZE = 360
const SMALL_SIZE = 120

const webp = (bytes: Buffer) => fileAnswer({ mediaType: 'image/webp', bytes: new Uint8Array(bytes) })

const speciesOf = (totemId = ''): SpeciesId => {
  if (!isTotemId(totemId)) throw new Refusal(404, 'No such totem')
  return totemId
}

/** Drawing code is loaded with the first picture that needs it. */
const drawTotem = async (
  totemId: string | undefined,
  look: { skin?: string; item?: string; crop?: 'avatar' | 'hidden' },
) => {
  const { renderTotem } = await import('../../artwork/creatures/render')
  const { skin, crop, item = '' } = look
  const worn = {
    ...(item.startsWith('accessories-') && { accessory: item }),
    ...(item.startsWith('skinTones-') && { skinTone: item }),
    ...(isEyesId(item) && { eyes: item }),
  }
  return webp(
    await renderTotem(
      { species: speciesOf(totemId), ...(skin && { skin }), ...(crop && { crop }), ...worn },
      TOTEM_SIZE,
    ),
  )
}

const drawEmojiPicture = async ({ request, query }: Call) => {
  const picture = pictureAt(decodeURIComponent(new URL(request.url).pathname))
  if (!picture) throw new Refusal(404, 'No such picture')
  const { drawPicture } = await import('../catalogues/draw-picture')
  return webp(await drawPicture(picture, query.get('size') === 'small' ? SMALL_SIZE : PICTURE_SIZE, 'webp'))
}

const support: Routes = {
  'GET /support/media/preview/:file': async ({ params }) =>
    webp(await drawPortrait('support', 'they', params.file ?? '')),
  'GET /support/media/:file': async ({ request }) => fileAnswer(await personVideo(), request.headers.get('range')),
}

/** Pictures of the API host. */
export const apiPictureRoutes: Routes = {
  'GET /images/stickers/tovra/:pack/:file{.+json}': ({ params }) => {
    const sticker = animatedStickers[`${params.pack}/${params.file}`]
    if (!sticker) throw new Refusal(404, 'No such sticker')
    return sticker
  },
  'GET /images/*': drawEmojiPicture,
  ...support,
}

export const resourceRoutes: Routes = {
  'GET /new-totems/:totemId/:file': ({ params }) => {
    const { totemId = '', file = '' } = params
    const ending = file.slice(totemId.length).replace(/\.webp$/, '')
    if (ending === '-avatar-hidden') return drawTotem(params.totemId, { crop: 'hidden' })
    if (ending === '-avatar') return drawTotem(params.totemId, { crop: 'avatar' })
    return drawTotem(params.totemId, { skin: ending.replace('-skin-', '').replace(/-1$/, '') })
  },
  'GET /unity/customization/*': async ({ request }) => {
    const path = new URL(request.url).pathname.slice('/unity/customization/'.length).replace(/\/?image\.webp$/, '')
    const { totemId, accessory, skinTone, eyes = '' } = wornOn(path)
    const { renderTotem } = await import('../../artwork/creatures/render')
    const worn = { ...(accessory && { accessory }), ...(skinTone && { skinTone }), ...(isEyesId(eyes) && { eyes }) }
    return webp(await renderTotem({ species: speciesOf(totemId), ...worn }, TOTEM_SIZE))
  },
  'GET /customization/:file': async ({ params }) => {
    const { renderItem } = await import('../../artwork/creatures/render')
    return webp(await renderItem((params.file ?? '').replace(/\.webp$/, ''), ITEM_SIZE))
  },
  'GET /customization/:totemId/:file': ({ params }) =>
    drawTotem(params.totemId, { item: (params.file ?? '').replace(/\.webp$/, '') }),
  'GET /images/*': drawEmojiPicture,
  'GET /badges/*': drawEmojiPicture,
}

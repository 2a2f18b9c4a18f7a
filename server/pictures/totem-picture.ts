import { newSkins } from '@/resources/catalogues/outfits'
import { isEyeStyleId } from '../../artwork/creatures/eyes'
import { HttpError } from '../requests/http-error'
import { isTotemId } from '../world/totem'
import type { StoredFile } from '../world/world'
import { cachePicture } from './picture-cache'

const TOTEM_SIZE = 600
const ITEM_SIZE = 360
/** In pixels. Pictures of rooms are larger than those of other items, because a room fills the width of the screen. */
const ROOM_SIZE = 780

interface Look {
  accessory?: string
  skinTone?: string
  eyes?: string
  /** The ending of a skin's id, such as "lilac". */
  skin?: string
  crop?: 'avatar' | 'hidden'
}

/** Returns the items of a ready-made look. Returns undefined for other ids, such as those of single outfit items. */
export const findTotemLook = (itemId: string): Look | undefined => {
  const look = newSkins.find(({ id }) => id === itemId)
  return look && { accessory: look.accessoryId, skinTone: look.skinToneId, eyes: look.eyeId }
}

/** Loads most of the drawing code only when a picture is requested, so that the server starts faster. */
const drawingCode = () => import('../../artwork/creatures/render')

export const drawTotem = async (totemId: string | undefined, { eyes = '', ...look }: Look): Promise<StoredFile> => {
  if (!isTotemId(totemId)) throw new HttpError(404, 'No such totem')
  const options = { species: totemId, ...look, ...(isEyeStyleId(eyes) && { eyes }) }
  return cachePicture(`totem ${JSON.stringify(options)}`, async () =>
    (await drawingCode()).renderTotem(options, TOTEM_SIZE),
  )
}

export const drawOutfitItem = (itemId: string): Promise<StoredFile> =>
  cachePicture(`item ${itemId}`, async () =>
    (await drawingCode()).renderOutfitItem(itemId, itemId.startsWith('rooms-') ? ROOM_SIZE : ITEM_SIZE),
  )

import { newSkins } from '@/resources/catalogues/outfits'
import { isEyesId } from '../../artwork/creatures/eyes'
import { Refusal } from '../transport/refusal'
import { isTotemId } from '../world/totem'

const TOTEM_SIZE = 600
const ITEM_SIZE = 360
/** A room stands behind its totem, as wide as the screen. */
const ROOM_SIZE = 780

interface Look {
  accessory?: string
  skinTone?: string
  eyes?: string
  /** Ending of a skin's id. */
  skin?: string
  crop?: 'avatar' | 'hidden'
}

/** What a totem wears on the picture of a ready-made look; nothing for a single item. */
export const readyMadeLook = (itemId: string): Look | undefined => {
  const look = newSkins.find(({ id }) => id === itemId)
  return look && { accessory: look.accessoryId, skinTone: look.skinToneId, eyes: look.eyeId }
}

/** Drawing code is loaded with the first picture that needs it. */
export const drawTotem = async (totemId: string | undefined, { eyes = '', ...look }: Look): Promise<Buffer> => {
  if (!isTotemId(totemId)) throw new Refusal(404, 'No such totem')
  const { renderTotem } = await import('../../artwork/creatures/render')
  return renderTotem({ species: totemId, ...look, ...(isEyesId(eyes) && { eyes }) }, TOTEM_SIZE)
}

export const drawItem = async (itemId: string): Promise<Buffer> => {
  const { renderItem } = await import('../../artwork/creatures/render')
  return renderItem(itemId, itemId.startsWith('rooms-') ? ROOM_SIZE : ITEM_SIZE)
}

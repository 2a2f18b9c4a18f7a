import { context } from '@/context'
import { CustomizationEye } from '@/core/enums'
import { getCustomizationImageUri, type TotemLook } from '@/models/totems/customization-images'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import type { TotemConfig } from '@/models/totems/totems-config'
import { useStream } from './use-stream'

const noTotem: Partial<TotemConfig> = {}

/** The catalogue's record of a totem; an empty one when it has none of this id. */
export const useTotem = (totemId = '') => useStream(context.totems.selectors.totemById$(totemId)) ?? noTotem
/** How much each need bar holds, as far as that is known. */
export const useTotemProgressBarsConfigs = () => useStream(context.totems.selectors.totemProgressBars$)

interface TotemPicture extends Partial<TotemLook> {
  skinId?: string | null
}

/** The picture of a totem as it looks now; the plain one when there is none of that look. */
export const useTotemImageUri = ({ totemId = '', skinId, ...look }: TotemPicture) => {
  const { image, skins } = useTotem(totemId)
  const ofLook = skinId ? skins?.[skinId]?.image : getCustomizationImageUri({ totemId, ...look })
  return ofLook ?? image
}

/** The same totem with its eyes shut. Skins come with eyes of their own. */
export const useHappyTotemImageUri = ({ skinId, ...look }: TotemPicture) => {
  const image = useTotemImageUri({ ...look, eyeId: CustomizationEye.SmileHappy })
  return skinId ? undefined : image
}

/** The picture of a room that a totem can have. */
export const useRoomImageUri = (roomId?: string | null) => {
  const room = useStream(context.totems.selectors.customizationsById$)[roomId ?? '']
  return room && getCustomizationPreviewImageUri({ customization: room })
}

import { context } from '@/context'
import { CustomizationEye } from '@/core/enums'
import { getCustomizationImageUri, type TotemLook } from '@/models/totems/customization-images'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import type { TotemConfig } from '@/models/totems/totems-config'
import { useStream } from './use-stream'

const noTotem: Partial<TotemConfig> = {}

/** The data about a kind of totem. Empty if no totem has this id. */
export const useTotem = (totemId = '') => useStream(context.totems.selectors.totemById$(totemId)) ?? noTotem
/** The maximum of each bar for the totem's needs, such as hunger. */
export const useTotemProgressBarsConfigs = () => useStream(context.totems.selectors.totemProgressBars$)

interface TotemPicture extends Partial<TotemLook> {
  skinId?: string | null
}

/**
 * The URL of a picture of the totem with this look. If there is no such picture, the URL of the totem's default
 * picture.
 */
export const useTotemImageUri = ({ totemId = '', skinId, ...look }: TotemPicture) => {
  const { image, skins } = useTotem(totemId)
  const ofLook = skinId ? skins?.[skinId]?.image : getCustomizationImageUri({ totemId, ...look })
  return ofLook ?? image
}

/**
 * The URL of a totem's picture with happy eyes. Undefined if the totem wears a skin, a complete look with its own
 * eyes.
 */
export const useHappyTotemImageUri = ({ skinId, ...look }: TotemPicture) => {
  const image = useTotemImageUri({ ...look, eyeId: CustomizationEye.SmileHappy })
  return skinId ? undefined : image
}

export const useRoomImageUri = (roomId?: string | null) => {
  const room = useStream(context.totems.selectors.customizationsById$)[roomId ?? '']
  return room && getCustomizationPreviewImageUri({ customization: room })
}

import { applyConsumableAction } from './use-cases/apply-consumable'
import { applyTotemCustomizationAction, updateSkinAction } from './use-cases/change-look'
import { fetchConsumablesAction } from './use-cases/fetch-consumables'
import { fetchKnownTotemsAction } from './use-cases/fetch-known-totems'
import { fetchUserTotemAction } from './use-cases/fetch-user-totem'
import { fetchUserTotemFriendshipAction } from './use-cases/fetch-user-totem-friendship'
import { fetchUserTotemStateAction } from './use-cases/fetch-user-totem-state'
import { setActiveOutfitsTabAction } from './use-cases/set-active-outfits-tab'
import { setUserTotemAction } from './use-cases/set-user-totem'
import { fetchUserTotemGiftsAction, markTotemGiftsShownAction } from './use-cases/totem-gifts'
import { updateKnownTotemsAction } from './use-cases/update-known-totems'

export const totemActions = {
  fetchUserTotem: fetchUserTotemAction,
  fetchUserTotemState: fetchUserTotemStateAction,
  fetchUserTotemFriendship: fetchUserTotemFriendshipAction,
  fetchUserTotemGifts: fetchUserTotemGiftsAction,
  markTotemGiftsShown: markTotemGiftsShownAction,
  setUserTotem: setUserTotemAction,
  updateSkin: updateSkinAction,
  applyTotemCustomization: applyTotemCustomizationAction,
  fetchConsumables: fetchConsumablesAction,
  applyConsumable: applyConsumableAction,
  fetchKnownTotems: fetchKnownTotemsAction,
  updateKnownTotems: updateKnownTotemsAction,
  setActiveOutfitsTab: setActiveOutfitsTabAction,
}

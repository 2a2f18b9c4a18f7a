import { applyConsumableAction, applyConsumableUseCase } from './use-cases/apply-consumable'
import {
  applyTotemCustomizationAction,
  applyTotemCustomizationUseCase,
  sendLookUseCase,
  updateSkinAction,
  updateSkinUseCase,
} from './use-cases/change-look'
import { fetchConsumablesAction, fetchConsumablesUseCase } from './use-cases/fetch-consumables'
import { fetchKnownTotemsAction, fetchKnownTotemsUseCase } from './use-cases/fetch-known-totems'
import { fetchUserTotemAction, fetchUserTotemUseCase } from './use-cases/fetch-user-totem'
import {
  fetchUserTotemFriendshipAction,
  fetchUserTotemFriendshipUseCase,
} from './use-cases/fetch-user-totem-friendship'
import { fetchUserTotemStateAction, fetchUserTotemStateUseCase } from './use-cases/fetch-user-totem-state'
import { setActiveOutfitsTabAction, setActiveOutfitsTabUseCase } from './use-cases/set-active-outfits-tab'
import { setUserTotemAction, setUserTotemUseCase } from './use-cases/set-user-totem'
import {
  fetchUserTotemGiftsAction,
  fetchUserTotemGiftsUseCase,
  markTotemGiftsShownAction,
  markTotemGiftsShownUseCase,
} from './use-cases/totem-gifts'
import { updateKnownTotemsAction, updateKnownTotemsUseCase } from './use-cases/update-known-totems'

export const totemUseCases = [
  fetchUserTotemUseCase,
  fetchUserTotemStateUseCase,
  fetchUserTotemFriendshipUseCase,
  fetchUserTotemGiftsUseCase,
  markTotemGiftsShownUseCase,
  setUserTotemUseCase,
  sendLookUseCase,
  updateSkinUseCase,
  applyTotemCustomizationUseCase,
  fetchConsumablesUseCase,
  applyConsumableUseCase,
  fetchKnownTotemsUseCase,
  updateKnownTotemsUseCase,
  setActiveOutfitsTabUseCase,
]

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

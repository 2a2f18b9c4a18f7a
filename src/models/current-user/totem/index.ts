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
import { fetchUserTotemGiftsAction, fetchUserTotemGiftsUseCase } from './use-cases/fetch-user-totem-gifts'
import { fetchUserTotemStateAction, fetchUserTotemStateUseCase } from './use-cases/fetch-user-totem-state'
import { setUserTotemAction, setUserTotemUseCase } from './use-cases/set-user-totem'
import { updateKnownTotemsAction, updateKnownTotemsUseCase } from './use-cases/update-known-totems'

export const totemUseCases = [
  fetchUserTotemUseCase,
  fetchUserTotemStateUseCase,
  fetchUserTotemFriendshipUseCase,
  fetchUserTotemGiftsUseCase,
  setUserTotemUseCase,
  sendLookUseCase,
  updateSkinUseCase,
  applyTotemCustomizationUseCase,
  fetchConsumablesUseCase,
  applyConsumableUseCase,
  fetchKnownTotemsUseCase,
  updateKnownTotemsUseCase,
]

export const totemActions = {
  fetchUserTotem: fetchUserTotemAction,
  fetchUserTotemState: fetchUserTotemStateAction,
  fetchUserTotemFriendship: fetchUserTotemFriendshipAction,
  fetchUserTotemGifts: fetchUserTotemGiftsAction,
  setUserTotem: setUserTotemAction,
  updateSkin: updateSkinAction,
  applyTotemCustomization: applyTotemCustomizationAction,
  fetchConsumables: fetchConsumablesAction,
  applyConsumable: applyConsumableAction,
  fetchKnownTotems: fetchKnownTotemsAction,
  updateKnownTotems: updateKnownTotemsAction,
}

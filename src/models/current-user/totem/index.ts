import { fetchUserTotemAction, fetchUserTotemUseCase } from './use-cases/fetch-user-totem'
import {
  fetchUserTotemFriendshipAction,
  fetchUserTotemFriendshipUseCase,
} from './use-cases/fetch-user-totem-friendship'
import { setUserTotemAction, setUserTotemUseCase } from './use-cases/set-user-totem'
import { updateKnownTotemsAction, updateKnownTotemsUseCase } from './use-cases/update-known-totems'

export const totemUseCases = [
  fetchUserTotemUseCase,
  fetchUserTotemFriendshipUseCase,
  setUserTotemUseCase,
  updateKnownTotemsUseCase,
]

export const totemActions = {
  fetchUserTotem: fetchUserTotemAction,
  fetchUserTotemFriendship: fetchUserTotemFriendshipAction,
  setUserTotem: setUserTotemAction,
  updateKnownTotems: updateKnownTotemsAction,
}

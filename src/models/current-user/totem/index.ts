import { fetchUserTotemAction, fetchUserTotemUseCase } from './use-cases/fetch-user-totem'
import { setUserTotemAction, setUserTotemUseCase } from './use-cases/set-user-totem'
import { updateKnownTotemsAction, updateKnownTotemsUseCase } from './use-cases/update-known-totems'

export const totemUseCases = [fetchUserTotemUseCase, setUserTotemUseCase, updateKnownTotemsUseCase]

export const totemActions = {
  fetchUserTotem: fetchUserTotemAction,
  setUserTotem: setUserTotemAction,
  updateKnownTotems: updateKnownTotemsAction,
}

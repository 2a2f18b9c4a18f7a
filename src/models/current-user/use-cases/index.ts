import { resetAction, resetUseCase, setActiveOutfitsTabAction, setActiveOutfitsTabUseCase } from './reset'
import { updateUserAction, updateUserUseCase } from './update-user'
import { verifyEmailAction, verifyEmailUseCase } from './verify-email'

export const profileUseCases = [resetUseCase, setActiveOutfitsTabUseCase, updateUserUseCase, verifyEmailUseCase]

export const profileActions = {
  reset: resetAction,
  setActiveOutfitsTab: setActiveOutfitsTabAction,
  updateUser: updateUserAction,
  verifyEmail: verifyEmailAction,
}

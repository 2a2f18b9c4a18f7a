import * as achievements from './achievements'
import { deleteUserAction, deleteUserUseCase } from './delete-user'
import { actualizeUserAction, actualizeUserUseCase, fetchUserAction, fetchUserUseCase } from './fetch-user'
import {
  fetchUserInterestsAction,
  fetchUserInterestsUseCase,
  updateInterestsAction,
  updateInterestsUseCase,
} from './interests'
import { resetAction, resetUseCase } from './reset'
import * as tags from './tags'
import { updateSettingsAction, updateSettingsUseCase } from './update-settings'
import { updateUserAction, updateUserUseCase } from './update-user'
import { verifyEmailAction, verifyEmailUseCase } from './verify-email'

export const profileUseCases = [
  fetchUserUseCase,
  actualizeUserUseCase,
  updateUserUseCase,
  updateSettingsUseCase,
  fetchUserInterestsUseCase,
  updateInterestsUseCase,
  tags.fetchUserTagsUseCase,
  tags.applyUserTagUseCase,
  tags.deleteUserTagUseCase,
  tags.fetchUserVerificationTagUseCase,
  tags.fetchUserExperimentTagsUseCase,
  achievements.fetchUserBadgesUseCase,
  achievements.applyBadgeUseCase,
  achievements.updateUserBadgeStatusUseCase,
  achievements.fetchUserExperienceUseCase,
  verifyEmailUseCase,
  deleteUserUseCase,
  resetUseCase,
]

export const profileActions = {
  fetchUser: fetchUserAction,
  actualizeUser: actualizeUserAction,
  updateUser: updateUserAction,
  updateSettings: updateSettingsAction,
  fetchUserInterests: fetchUserInterestsAction,
  updateInterests: updateInterestsAction,
  fetchUserTags: tags.fetchUserTagsAction,
  applyUserTag: tags.applyUserTagAction,
  deleteUserTag: tags.deleteUserTagAction,
  fetchUserVerificationTag: tags.fetchUserVerificationTagAction,
  fetchUserExperimentTags: tags.fetchUserExperimentTagsAction,
  fetchBadges: achievements.fetchUserBadgesAction,
  applyBadge: achievements.applyBadgeAction,
  updateBadgeStatus: achievements.updateUserBadgeStatusAction,
  fetchUserExperience: achievements.fetchUserExperienceAction,
  verifyEmail: verifyEmailAction,
  deleteUser: deleteUserAction,
  reset: resetAction,
}

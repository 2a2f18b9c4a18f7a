import * as achievements from './achievements'
import { deleteUserAction } from './delete-user'
import { actualizeUserAction, fetchUserAction } from './fetch-user'
import { fetchUserInterestsAction, updateInterestsAction } from './interests'
import { resetAction } from './reset'
import * as tags from './tags'
import { updateSettingsAction } from './update-settings'
import { updateUserAction } from './update-user'
import { verifyEmailAction } from './verify-email'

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

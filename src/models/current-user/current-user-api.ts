import { catchError, map, of, throwError } from 'rxjs'
import { api } from '@/api/rest'
import type { ProfileChange, UserBadge, UserSettings } from '@/api/rest/records'
import type { UserTagType } from '@/core/enums'
import { statusOf } from '@/core/errors'

export const currentUserApi = {
  apiGetUser: (userId: string) =>
    api
      .user(userId)
      .private.get$()
      .pipe(map((answer) => ({ id: userId, ...answer }))),
  apiGetUserTags: (userId: string) => api.user(userId).tags.get$(),
  apiGetUserVerificationTag: (userId: string) => api.user(userId).tags.verification.get$(),
  apiGetUserExperimentTags: (userId: string) => api.user(userId).tags.experiments.get$(),
  apiGetUserInterests: (userId: string) => api.user(userId).interests.get$(),
  apiGetUserExperience: (userId: string) => api.user(userId).experience.get$(),
  apiGetUserBadges: (userId: string) => api.benefits.badges(userId).get$(),

  apiPatchUser: (userId: string, user: ProfileChange) => api.user(userId).patch$(user),
  apiPutUserSettings: (userId: string, settings: UserSettings) => api.user(userId).settings.put$(settings),
  apiPutUserInterests: (userId: string, interests: string[]) => api.user(userId).interests.put$(interests),
  apiPutUserTag: (userId: string, tag: UserTagType) => api.user(userId).tags.put$(tag),
  apiDeleteUserTag: (userId: string, tag: UserTagType) => api.user(userId).tags.delete$(tag),
  apiPutBadge: (userId: string, badge: Pick<UserBadge, 'badgeId' | 'place'>) => api.benefits.badges(userId).put$(badge),
  apiDeleteUser: (userId: string, token: string) => api.user(userId).delete$(token),
  /** Emits whether the account was deleted. Fetches the public profile, because this works without a valid session. */
  apiIsUserGone: (userId: string) =>
    api
      .user(userId)
      .get$()
      .pipe(
        map(() => false),
        catchError((error) => (statusOf(error) === 404 ? of(true) : throwError(() => error))),
      ),
  apiVerifyEmail: (token: string) => api.notifications.confirmation('electronicmail').patch$(token),
}

export type CurrentUserApi = typeof currentUserApi

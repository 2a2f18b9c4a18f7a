import { merge } from 'rxjs'
import { RestError } from '@/api/rest'
import { createState, startActions, useCaseFailures$ } from '@/core/framework'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { currentUserApi } from './current-user-api'
import type { CurrentUserDeps, CurrentUserModelOptions, CurrentUserRequests } from './current-user-deps'
import { createCurrentUserReducers } from './current-user-reducers'
import { createCurrentUserSelectors } from './current-user-selectors'
import { CurrentUserErrors } from './current-user-state'
import { handleProfileEvents } from './events/profile-events'
import { handleTotemEvents } from './events/totem-events'
import { mediaActions } from './media'
import { mediaApi } from './media/media-api'
import { createMediaReducers } from './media/media-reducers'
import { removeFormerThumbnailTagsAction } from './media/use-cases/update-thumbnail'
import { removeFromPersistence, restoreCurrentUser, storeToPersistence } from './persistence'
import { totemActions } from './totem'
import { totemApi } from './totem/totem-api'
import { createTotemReducers } from './totem/totem-reducers'
import { sendLookChangeAction } from './totem/use-cases/change-look'
import { profileActions } from './use-cases'
import { retryPendingEdits } from './use-cases/pending-edits'

export const currentUserRequests: CurrentUserRequests = { ...currentUserApi, ...mediaApi, ...totemApi }

/** The model of the signed-in user: the profile, the photos and videos, and the totem. */
export const createCurrentUserModel = (
  partners: CurrentUserModelOptions,
  restApi: CurrentUserRequests = currentUserRequests,
) => {
  const { subject, stream, current } = createState(restoreCurrentUser())
  const reducers = {
    ...createCurrentUserReducers(subject),
    ...createMediaReducers(subject),
    ...createTotemReducers(subject),
  }
  const deps: CurrentUserDeps = {
    ...partners,
    ...restApi,
    ...reducers,
    getState: () => subject.value,
    persist: () => void storeToPersistence(subject.value),
    removeFromPersistence: () => void removeFromPersistence(),
    onFailure: (label, error) => {
      if (!(error instanceof RestError)) useCaseFailures$.next({ type: label, error })
      reducers.setError(label, { error: CurrentUserErrors.Unknown })
    },
  }

  const actions = { ...profileActions, ...mediaActions, ...totemActions }

  /** Resets the model if its data doesn't belong to the signed-in user. */
  const forgetOthers = () => {
    const userId = partners.getCurrentUserId()
    if (!userId || userId !== subject.value.user.id) actions.reset()
  }
  const running = merge(signedInUserChanged$, signedOut$).subscribe(forgetOthers)
  running.add(
    startActions(deps, {
      ...actions,
      sendLook: sendLookChangeAction,
      unmarkFormerThumbnails: removeFormerThumbnailTagsAction,
    }),
  )
  for (const following of [...handleProfileEvents(deps), ...handleTotemEvents(deps), ...retryPendingEdits(deps)])
    running.add(following)

  return {
    store: { currentUser: current, currentUser$: stream },
    selectors: createCurrentUserSelectors(subject),
    actions: {
      ...actions,
      resetError: () => reducers.resetError('current-user.reset-error'),
    },
    dispose: () => running.unsubscribe(),
  }
}

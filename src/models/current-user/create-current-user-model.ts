import { merge } from 'rxjs'
import { RestError } from '@/api/rest'
import { createState, startActions, useCaseFailures$ } from '@/core/framework'
import { signedInUserChanged$ } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { currentUserApi } from './current-user-api'
import type { CurrentUserDeps, CurrentUserPartners, CurrentUserRequests } from './current-user-deps'
import { createCurrentUserReducers } from './current-user-reducers'
import { createCurrentUserSelectors } from './current-user-selectors'
import { CurrentUserErrors } from './current-user-state'
import { followProfile } from './events/profile-events'
import { followTotem } from './events/totem-events'
import { mediaActions } from './media'
import { mediaApi } from './media/media-api'
import { createMediaReducers } from './media/media-reducers'
import { unmarkFormerThumbnailsAction } from './media/use-cases/update-thumbnail'
import { removeFromPersistence, restoredCurrentUser, storeToPersistence } from './persistence'
import { totemActions } from './totem'
import { totemApi } from './totem/totem-api'
import { createTotemReducers } from './totem/totem-reducers'
import { sendLookAction } from './totem/use-cases/change-look'
import { profileActions } from './use-cases'
import { followEdits } from './use-cases/pending-edits'

export const requests: CurrentUserRequests = { ...currentUserApi, ...mediaApi, ...totemApi }

/** The signed-in person: profile, media, totem. */
export const createCurrentUserModel = (partners: CurrentUserPartners, restApi: CurrentUserRequests = requests) => {
  const { subject, stream, current } = createState(restoredCurrentUser())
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

  /** Only who is signed in again finds what is stored. */
  const forgetOthers = () => {
    const userId = partners.getCurrentUserId()
    if (!userId || userId !== subject.value.user.id) actions.reset()
  }
  const running = merge(signedInUserChanged$, signedOut$).subscribe(forgetOthers)
  running.add(
    startActions(deps, { ...actions, sendLook: sendLookAction, unmarkFormerThumbnails: unmarkFormerThumbnailsAction }),
  )
  for (const following of [...followProfile(deps), ...followTotem(deps), ...followEdits(deps)]) running.add(following)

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

import { exhaustMap } from 'rxjs'
import { outcomeOf } from '@/core/framework'
import { repeatUntilDone, retryDue$ } from '@/core/retries'
import { loginState } from '@/models/auth/login-state'
import type { CurrentUserDeps } from '../current-user-deps'
import { getEditsForProfileRequest } from '../current-user-state'
import { removeFormerThumbnailTagsAction } from '../media/use-cases/update-thumbnail'
import { refusedEditRemoved$ } from './edits'
import { fetchUserAction } from './fetch-user'
import { fetchUserInterestsAction, updateInterestsAction } from './interests'
import { updateSettingsAction } from './update-settings'
import { updateUserAction } from './update-user'

/** Sends all edits that the server hasn't accepted yet. */
const sendWhatIsLeft = async (deps: CurrentUserDeps) => {
  if (!loginState.isLoggedIn || !deps.getCurrentUserId()) return
  const state = deps.getState()
  const { settings, interests } = state.edits
  const user = getEditsForProfileRequest(state)
  await Promise.all([
    Object.keys(user).length > 0 && outcomeOf(updateUserAction, { user }),
    settings && outcomeOf(updateSettingsAction, settings),
    interests && outcomeOf(updateInterestsAction, { interests }),
    state.user.formerThumbnails?.length && outcomeOf(removeFormerThumbnailTagsAction, undefined),
  ])
}

/** Retries edits until the server has accepted or refused them. After a refusal, fetches the server's values. */
export const retryPendingEdits = (deps: CurrentUserDeps) => [
  retryDue$.pipe(exhaustMap(() => sendWhatIsLeft(deps))).subscribe(),
  refusedEditRemoved$.subscribe(({ interests }) => {
    if (interests) repeatUntilDone(fetchUserInterestsAction, undefined).subscribe()
    else repeatUntilDone(fetchUserAction, undefined).subscribe()
  }),
]

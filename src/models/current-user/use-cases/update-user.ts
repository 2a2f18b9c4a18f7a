import type { ProfileChange } from '@/api/rest/records'
import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase, patientRetry } from '@/core/framework'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { CurrentUserErrors, profileEdits } from '../current-user-state'
import { dropRefused, editAtOnce } from './edits'

interface Payload extends ActionOptions {
  user: ProfileChange
  /** Gets the failure as text. */
  onError?: (error: string) => void
}

/** Changes the profile. A request takes along everything that isn't accepted yet. */
export const { action: updateUserAction } = createUseCase(
  'current-user.update-user',
  editAtOnce(
    ({ user }: Payload) => user,
    async ({ onError }, work: Work<CurrentUserDeps>) => {
      const { deps, label, request, hasFailed } = work
      if (Object.keys(profileEdits(deps.getState())).length === 0) return // the request before took it along

      let sent: ProfileChange = {}
      try {
        await request((me) => {
          sent = profileEdits(deps.getState())
          return deps.apiPatchUser(me, sent)
        }, patientRetry)
        deps.settle(label, sent)
        deps.persist()
      } catch (error) {
        dropRefused(work, sent, error)
        onError?.(errorText(error))
        deps.setError(label, { error: CurrentUserErrors.UpdateFailed })
        hasFailed()
      }
    },
  ),
)

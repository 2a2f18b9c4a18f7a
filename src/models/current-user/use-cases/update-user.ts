import { map, type Observable, tap } from 'rxjs'
import type { ProfileChange } from '@/api/rest/records'
import { errorForLog } from '@/core/errors'
import { type Action, type ActionOptions, createUseCase, plainRetryStrategy } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { CurrentUserErrors } from '../current-user-state'

interface Payload extends ActionOptions {
  user: ProfileChange
  /** Gets the failure as text. */
  onError?: (error: string) => void
}

/** Sends everything that isn't accepted yet; a new try also what was changed since the last one. */
const sendEdits = inOrder(async ({ onError }: Payload, { deps, label, request }: Work<CurrentUserDeps>) => {
  const unaccepted = (): ProfileChange => {
    const { settings: _settings, interests: _interests, ...change } = deps.getState().edits
    return change
  }
  if (Object.keys(unaccepted()).length === 0) return // the request before has taken it along

  try {
    const retry = plainRetryStrategy({ retryAttempts: 10, retryDuration: 3000 })
    const accepted = await request((me) => {
      const change = unaccepted()
      return deps.apiPatchUser(me, change).pipe(map(() => change))
    }, retry)
    deps.accept(label, accepted)
    deps.persist()
  } catch (error) {
    onError?.(JSON.stringify(errorForLog(error)))
    deps.setError(label, { error: CurrentUserErrors.UpdateFailed })
  }
})

/** Changes the profile. The change shows at once, also while an earlier one is on its way. */
export const { useCase: updateUserUseCase, action: updateUserAction } = createUseCase(
  'current-user.update-user',
  (action$: Observable<Action<Payload>>, deps: CurrentUserDeps) =>
    sendEdits(action$.pipe(tap(({ type, payload }) => deps.edit(type, payload.user))), deps),
)

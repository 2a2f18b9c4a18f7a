import type { ProfileChange } from '@/api/rest/records'
import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { CurrentUserErrors, getEditsForProfileRequest } from '../current-user-state'
import { createOptimisticEditUseCase, isEditRefused, removeRefusedEdit, retryStrategyForEdits } from './edits'

interface Payload extends ActionOptions {
  user: ProfileChange
  /** Gets the failure as text. */
  onError?: (error: string) => void
}

/** A refused field doesn't take the others along: then each is sent alone. Gives what the back end said to those it refused. */
const send = async (changes: () => ProfileChange, work: Work<CurrentUserDeps>): Promise<unknown[]> => {
  const { deps, label, request } = work
  let sent: ProfileChange = {}
  try {
    await request((me) => {
      sent = changes()
      return deps.apiPatchUser(me, sent)
    }, retryStrategyForEdits)
    deps.settle(label, sent)
    deps.persist()
    return []
  } catch (error) {
    if (!isEditRefused(error)) throw error
    const fields = Object.entries(sent)
    if (fields.length === 1) {
      removeRefusedEdit(work, sent, error)
      return [error]
    }
    const errors: unknown[] = []
    for (const [field, value] of fields) errors.push(...(await send(() => ({ [field]: value }), work)))
    return errors
  }
}

/** Changes the profile. A request takes along everything that isn't accepted yet. */
export const { action: updateUserAction } = createUseCase(
  'current-user.update-user',
  createOptimisticEditUseCase(
    ({ user }: Payload) => user,
    async ({ onError }, work: Work<CurrentUserDeps>) => {
      const { deps, label, hasFailed } = work
      const waiting = () => getEditsForProfileRequest(deps.getState())
      if (Object.keys(waiting()).length === 0) return // the request before took it along

      const [error] = await send(waiting, work).catch((reason) => [reason])
      if (!error) return
      onError?.(errorText(error))
      deps.setError(label, { error: CurrentUserErrors.UpdateFailed })
      hasFailed()
    },
  ),
)

import type { ProfileChange } from '@/api/rest/records'
import { errorText } from '@/core/errors'
import { type ActionOptions, createUseCase } from '@/core/framework'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { CurrentUserErrors, getEditsForProfileRequest } from '../current-user-state'
import { createOptimisticEditUseCase, isEditRefused, removeRefusedEdit, retryStrategyForEdits } from './edits'

interface Payload extends ActionOptions {
  user: ProfileChange
  /** Called with the error as text. */
  onError?: (error: string) => void
}

/**
 * Sends the changes. If the server refuses them, sends each field alone, to save the valid ones. Resolves with the
 * errors of the refused fields.
 */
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

/** Changes the profile. The request contains all profile changes that the server hasn't accepted yet. */
export const { action: updateUserAction } = createUseCase(
  'current-user.update-user',
  createOptimisticEditUseCase(
    ({ user }: Payload) => user,
    async ({ onError }, work: Work<CurrentUserDeps>) => {
      const { deps, label, hasFailed } = work
      const waiting = () => getEditsForProfileRequest(deps.getState())
      if (Object.keys(waiting()).length === 0) return // sends nothing, because the previous request had the change

      const [error] = await send(waiting, work).catch((reason) => [reason])
      if (!error) return
      onError?.(errorText(error))
      deps.setError(label, { error: CurrentUserErrors.UpdateFailed })
      hasFailed()
    },
  ),
)

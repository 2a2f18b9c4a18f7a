import { type Observable, type ObservableInput, Subject, tap } from 'rxjs'
import { statusOf } from '@/core/errors'
import type { Action } from '@/core/framework'
import { retryForHalfMinute, stopRetriesWhenRefused } from '@/core/retries'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { editRefused$ } from '../current-user-news'
import type { ProfileEdits } from '../current-user-state'
import { refetchIfStateChanged } from '../refetch-if-state-changed'

/** The HTTP statuses for invalid and inappropriate values. A retry wouldn't help. */
const refusals = [400, 406]
export const isEditRefused = (error: unknown) => refusals.includes(statusOf(error) ?? 0)

/** Retries for half a minute. Stops if the server refuses the edit. */
export const retryStrategyForEdits = stopRetriesWhenRefused(retryForHalfMinute, isEditRefused)

/** Emits refused edits. The server's values are then fetched. */
export const refusedEditRemoved$ = new Subject<ProfileEdits>()

/** Removes a refused edit, and informs the user. Otherwise, later requests would contain this edit and fail, too. */
export const removeRefusedEdit = ({ deps, label }: Work<CurrentUserDeps>, refused: ProfileEdits, error: unknown) => {
  deps.settle(label, refused)
  deps.persist()
  refusedEditRemoved$.next(refused)
  editRefused$.next({ fields: Object.keys(refused) as (keyof ProfileEdits)[], error })
}

/**
 * Creates a use case that shows and stores an edit at once. The edits are sent one after another, so that the server
 * keeps the newest one.
 */
export const createOptimisticEditUseCase = <Payload>(
  editsIn: (payload: Payload) => ProfileEdits,
  send: (payload: Payload, work: Work<CurrentUserDeps>) => Promise<void>,
) => {
  const sendInOrder = inOrder(async (payload: Payload, work: Work<CurrentUserDeps>) => {
    try {
      await send(payload, work)
    } catch (error) {
      if (isEditRefused(error)) removeRefusedEdit(work, editsIn(payload), error)
      throw error
    }
  })
  return (action$: Observable<Action<Payload>>, deps: CurrentUserDeps) => {
    const keep = ({ type, payload }: Action<Payload>) => {
      deps.edit(type, editsIn(payload))
      // Stores the user's id with the edits, because the next launch removes edits without an id.
      deps.update(type, { id: deps.getCurrentUserId() })
      deps.persist()
    }
    return sendInOrder(action$.pipe(tap(keep)), deps)
  }
}

/**
 * Fetches data. If the user's edits have changed during the fetch, fetches the data again, because the response may be
 * outdated.
 */
export const refetchIfProfileEdited = <T>(work: Work<CurrentUserDeps>, read: (me: string) => ObservableInput<T>) =>
  refetchIfStateChanged(work, ({ edits }) => edits, read)

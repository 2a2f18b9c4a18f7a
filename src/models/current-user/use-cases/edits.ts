import { type Observable, type ObservableInput, Subject, tap } from 'rxjs'
import { statusOf } from '@/core/errors'
import type { Action } from '@/core/framework'
import { retryForHalfMinute, stopRetriesWhenRefused } from '@/core/retries'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import { editRefused$ } from '../current-user-news'
import type { ProfileEdits } from '../current-user-state'
import { refetchIfStateChanged } from '../refetch-if-state-changed'

/** Unusable or improper: what was answered so gets no better by waiting. */
const refusals = [400, 406]
export const isEditRefused = (error: unknown) => refusals.includes(statusOf(error) ?? 0)

/** What isn't accepted by then is sent later. */
export const retryStrategyForEdits = stopRetriesWhenRefused(retryForHalfMinute, isEditRefused)

/** An edit was refused: what the back end has instead is to be read. */
export const refusedEditRemoved$ = new Subject<ProfileEdits>()

/** Sent again it would only keep later edits from arriving. */
export const removeRefusedEdit = ({ deps, label }: Work<CurrentUserDeps>, refused: ProfileEdits, error: unknown) => {
  deps.settle(label, refused)
  deps.persist()
  refusedEditRemoved$.next(refused)
  editRefused$.next({ fields: Object.keys(refused) as (keyof ProfileEdits)[], error })
}

/**
 * A change shows and is stored at once, also while an earlier one is on its way. They are sent one after the other, so
 * that the last one wins at the back end, too.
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
      deps.update(type, { id: deps.getCurrentUserId() }) // the next start has to know whose it is, also before the first read
      deps.persist()
    }
    return sendInOrder(action$.pipe(tap(keep)), deps)
  }
}

/** The answer may be older than a change that was accepted meanwhile. */
export const refetchIfProfileEdited = <T>(work: Work<CurrentUserDeps>, read: (me: string) => ObservableInput<T>) =>
  refetchIfStateChanged(work, ({ edits }) => edits, read)

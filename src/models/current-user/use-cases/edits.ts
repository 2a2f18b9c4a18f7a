import { type Observable, type ObservableInput, tap } from 'rxjs'
import { statusOf } from '@/core/errors'
import type { Action } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import type { Edits } from '../current-user-state'
import { readUnchanged } from '../read-unchanged'

/** What the back end never takes isn't sent again: it would keep all later edits from arriving. */
export const dropRefused = ({ deps, label }: Work<CurrentUserDeps>, sent: Edits, error: unknown) => {
  if (![400, 406].includes(statusOf(error) ?? 0)) return
  deps.settle(label, sent)
  deps.persist()
}

/**
 * A change shows and is stored at once, also while an earlier one is on its way. They are sent one after the other, so
 * that the last one wins at the back end, too.
 */
export const editAtOnce = <Payload>(
  editsIn: (payload: Payload) => Edits,
  send: (payload: Payload, work: Work<CurrentUserDeps>) => Promise<void>,
) => {
  const sendInOrder = inOrder(async (payload: Payload, work: Work<CurrentUserDeps>) => {
    try {
      await send(payload, work)
    } catch (error) {
      dropRefused(work, editsIn(payload), error)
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
export const readBetweenEdits = <T>(work: Work<CurrentUserDeps>, read: (me: string) => ObservableInput<T>) =>
  readUnchanged(work, ({ edits }) => edits, read)

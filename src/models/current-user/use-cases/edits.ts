import { type Observable, type ObservableInput, tap } from 'rxjs'
import type { Action } from '@/core/framework'
import { inOrder, type Work } from '@/core/work'
import type { CurrentUserDeps } from '../current-user-deps'
import type { Edits } from '../current-user-state'

/**
 * A change shows at once, also while an earlier one is on its way. They are sent one after the other, so that the last
 * one wins at the back end, too.
 */
export const editAtOnce = <Payload>(
  editsIn: (payload: Payload) => Edits,
  send: (payload: Payload, work: Work<CurrentUserDeps>) => Promise<void>,
) => {
  const sendInOrder = inOrder(send)
  return (action$: Observable<Action<Payload>>, deps: CurrentUserDeps) =>
    sendInOrder(action$.pipe(tap(({ type, payload }) => deps.edit(type, editsIn(payload)))), deps)
}

/** Reads again when the answer may be older than a change that was accepted meanwhile. */
export const readBetweenEdits = async <T>(
  work: Work<CurrentUserDeps>,
  read: (me: string) => ObservableInput<T>,
): Promise<T> => {
  const { edits } = work.deps.getState()
  const answer = await work.request(read)
  return edits === work.deps.getState().edits ? answer : readBetweenEdits(work, read)
}

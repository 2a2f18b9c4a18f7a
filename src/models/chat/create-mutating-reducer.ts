import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'

/** Creates a reducer that changes a chat in place, and then emits a copy of the state. */
export const createMutatingReducer = <State extends object, Payload>(
  name: string,
  change: (payload: Payload) => void,
  subject: BehaviorSubject<State>,
) =>
  createReducer<State, Payload>(
    name,
    (before, payload) => {
      change(payload)
      return { ...before }
    },
    subject,
  )

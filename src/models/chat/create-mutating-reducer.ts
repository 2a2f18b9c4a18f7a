import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'

/** For chats, which change in place: the state that holds them is another one, so that its followers look again. */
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

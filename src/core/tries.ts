import { defer, repeat, takeWhile } from 'rxjs'
import { outcomeOf } from './framework'
import { nextChance } from './second-chances'

const MOST_TRIES = 10

/** Reads, and again what has failed as soon as the server may answer. Tells of each try how it ended. */
export const triesOf = <Payload>(action: { (payload: Payload): void; type: string }, payload: Payload) =>
  defer(() => outcomeOf(action, payload)).pipe(
    repeat({ count: MOST_TRIES, delay: nextChance }),
    takeWhile((outcome) => outcome === 'failed', true),
  )

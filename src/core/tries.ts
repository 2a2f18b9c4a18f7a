import { defer, repeat, takeWhile } from 'rxjs'
import { outcomeOf } from './framework'
import { nextChance } from './second-chances'

/**
 * Reads, and again what has failed as soon as the server may answer. Tells of each try how it ended. One that a newer
 * read has taken over counts as failed, because nobody may repeat that one.
 */
export const triesOf = <Payload>(...read: Parameters<typeof outcomeOf<Payload>>) =>
  defer(() => outcomeOf(...read)).pipe(
    repeat({ delay: nextChance }),
    takeWhile((outcome) => outcome !== 'done', true),
  )

import { defer, repeat, takeWhile } from 'rxjs'
import { type Outcome, outcomeOf } from './framework'
import { nextChance } from './second-chances'

/**
 * Reads, and again what has failed as soon as the server may answer. Tells of each try how it ended. One that a newer
 * read has taken over counts as failed, because nobody may repeat that one; the next try leaves it alone, though.
 */
export const triesOf = <Payload>(...[action, payload, options]: Parameters<typeof outcomeOf<Payload>>) =>
  defer(() => {
    let last: Outcome | undefined
    const attempt = async () => {
      last = await outcomeOf(action, payload, last === 'abandoned' ? { isInBackground: true } : options)
      return last
    }
    return defer(attempt).pipe(
      repeat({ delay: nextChance }),
      takeWhile((outcome) => outcome !== 'done', true),
    )
  })

import { runEventsSoakTest } from './soak/events'
import { runGroupsSoakTest } from './soak/groups'
import { runMessagesSoakTest } from './soak/messages'

/** Checks that no message gets lost on a bad connection. Takes about four minutes. */
const run = async () => {
  const isGood = (await runEventsSoakTest()) && (await runMessagesSoakTest()) && (await runGroupsSoakTest())
  process.exit(isGood ? 0 : 1)
}

run()

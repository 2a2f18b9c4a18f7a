import { soakEvents } from './soak/events'
import { soakGroups } from './soak/groups'
import { soakMessages } from './soak/messages'

/** Takes about four minutes. */
const run = async () => {
  const isGood = (await soakEvents()) && (await soakMessages()) && (await soakGroups())
  process.exit(isGood ? 0 : 1)
}

run()

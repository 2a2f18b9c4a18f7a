import { soakEvents } from './soak/events'
import { soakMessages } from './soak/messages'

/** Takes about three minutes. */
const run = async () => {
  const isGood = (await soakEvents()) && (await soakMessages())
  process.exit(isGood ? 0 : 1)
}

run()

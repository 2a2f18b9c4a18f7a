import './browser-twins'
import { benchChat } from './bench/chat'
import { benchContacts } from './bench/contacts'
import { benchEvents } from './bench/events'
import { benchFeed } from './bench/feed'
import { benchFirstPress } from './bench/first-press'
import { benchAction, benchActionBus, benchStorage } from './bench/framework'
import { benchGroups } from './bench/groups'
import { benchLaunch } from './bench/launch'
import { benchMessages } from './bench/messages'
import { benchPeople } from './bench/people'
import { benchRecords } from './bench/records'

const benches = {
  actionBus: benchActionBus,
  wayOfAnAction: benchAction,
  storage: benchStorage,
  records: benchRecords,
  people: benchPeople,
  events: benchEvents,
  messages: benchMessages,
  groups: benchGroups,
  start: benchLaunch,
  feed: benchFeed,
  chat: benchChat,
  contacts: benchContacts,
  firstPress: benchFirstPress,
}

/**
 * Runs all benchmarks. `npm run bench feed chat` runs only two of them. Many results are ratios, because ratios depend
 * less on the computer.
 */
const run = async () => {
  const size = Number(process.argv.at(-1)) || undefined
  const names = process.argv.slice(2, size ? -1 : undefined)
  const unknown = names.find((name) => !(name in benches))
  if (unknown) throw new Error(`No measure "${unknown}", but ${Object.keys(benches).join(', ')}`)
  for (const [name, bench] of Object.entries(benches)) {
    if (names.length > 0 && !names.includes(name)) continue
    for (const line of await bench(size)) console.log(line)
  }
  process.exit() // connections that are still open would keep the process running
}

run()

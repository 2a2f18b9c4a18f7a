import './browser-twins'
import { benchChat } from './bench/chat'
import { benchContacts } from './bench/contacts'
import { benchEvents } from './bench/events'
import { benchFeed } from './bench/feed'
import { benchActionBus, benchStorage, benchWayOfAnAction } from './bench/framework'
import { benchGroups } from './bench/groups'
import { benchMessages } from './bench/messages'
import { benchPeople } from './bench/people'
import { benchRecords } from './bench/records'
import { benchStart } from './bench/start'

/** Ratios measured in one run, so that they mean the same on any computer. */
const run = async () => {
  for (const bench of [
    benchActionBus,
    benchWayOfAnAction,
    benchStorage,
    benchRecords,
    benchPeople,
    benchEvents,
    benchMessages,
    benchGroups,
    benchStart,
    benchFeed,
    benchChat,
    benchContacts,
  ]) {
    for (const line of await bench()) console.log(line)
  }
  process.exit() // the event connection would go on
}

run()

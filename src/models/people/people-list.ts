import isEqual from 'fast-deep-equal'
import { initialLocalStorage, persistedRecords, remove, type StorageKeys, store } from '@/core/storage'
import { optional } from '@/core/utilities/parsing'
import { parseStoredEvent } from './stored-people'
import { createTimeSortedIds } from './time-sorted-ids'
import { isKnownEvent, type UserEvent } from './user-event'

interface Options {
  key: StorageKeys
  /** The name under which the list is stored. */
  name: string
  /** Whether to remove a person's event if the server no longer lists it. By default, all events stay. */
  isPruned?: (event: UserEvent) => boolean
  /** Whether to add an event, such as a like, to the list. By default, all events are added. */
  isAdmitted?: (event: UserEvent) => boolean
  /** Whether to show and count an event. By default, all events are shown. */
  isListed?: (event: UserEvent, userId: string) => boolean
}

export interface PeoplePage {
  people: ReadonlyMap<string, UserEvent>
  /** In ms. The page contains all events between the times `oldest` and `newest`. */
  newest?: number
  oldest?: number
  /** The value of the counter `moment` when the page was requested. Later changes are newer than the page. */
  asked: number
}

interface Entry {
  /** The event that connects the user with the person, such as a match. Undefined after the person was removed. */
  event?: UserEvent
  isListed: boolean
  /** The value of the counter `moment` at the newest change of this entry. */
  changed: number
  /**
   * The value of the counter `moment` when the person was removed from the list. Adding the person again doesn't change
   * this value.
   */
  leftAt: number
}

type Change = [userId: string, event?: UserEvent]

export type PeopleList = ReturnType<typeof createPeopleList>

/**
 * Creates a list of people, such as the user's matches, with the newest first. Changes don't copy all events, so they
 * are fast in long lists.
 */
export const createPeopleList = (options: Options) => {
  const { key, name, isPruned, isAdmitted = () => true, isListed = () => true } = options
  const records = persistedRecords<UserEvent>(key, name)
  const gaplessKey = `${key}/gapless-up-to`
  const entries = new Map<string, Entry>()
  /**
   * For each person: the value of the counter `moment` when the newest write ended. Infinity while a write is running.
   */
  const writtenAt = new Map<string, number>()
  const order = createTimeSortedIds()
  let unread = 0
  let moment = 0 // the number of changes and finished writes so far
  let gaplessUpTo = Number(initialLocalStorage[gaplessKey] ?? 0)
  let isStored = true
  let isAnswered = false

  const get = (userId: string) => entries.get(userId)?.event

  /**
   * Whether a person's data has changed since the request for a page. `asked` is the value of `moment` at the request.
   */
  const isNewer = (userId: string, asked: number) =>
    Math.max(entries.get(userId)?.changed ?? 0, writtenAt.get(userId) ?? 0) > asked

  /** Whether the phone has newer data about a person than the page. */
  const isOutdated = (userId: string, { timestamp }: UserEvent, asked: number) => {
    const held = get(userId)
    const isLater = held?.['event-id'] && timestamp > held.timestamp
    return isNewer(userId, asked) && !isLater
  }

  /** Returns the ids of people who should be on the page, but aren't. The server has removed them. */
  const missingFrom = ({ people, newest = 0, oldest = 0, asked }: PeoplePage) =>
    [...entries].flatMap(([userId, { event }]) => {
      const isInSpan = event && oldest < event.timestamp && event.timestamp < newest
      return isInSpan && !event._isUnlisted && !people.has(userId) && !isNewer(userId, asked) ? [userId] : []
    })

  /** Returns the ids of people whose event is read on this phone, but unread on the server. */
  const unheardFrom = ({ people, asked }: PeoplePage) =>
    [...people].flatMap(([userId, event]) => {
      const held = get(userId)
      const isUnheard = event.stack > 0 && held?.stack === 0 && isKnownEvent(event, held) && !isNewer(userId, asked)
      return isUnheard ? [userId] : []
    })

  const set = (userId: string, event: UserEvent | undefined, changed: number) => {
    const before = entries.get(userId)
    const left = before?.isListed ? before.event : undefined
    const entered = event && isListed(event, userId) ? event : undefined
    order.move(userId, left?.timestamp, entered?.timestamp)
    unread += (entered?.stack ?? 0) - (left?.stack ?? 0)
    const leftAt = event ? (before?.leftAt ?? 0) : changed
    entries.set(userId, { event, isListed: entered !== undefined, changed, leftAt })
  }

  /** If storing the list fails, the next launch fetches all pages again. */
  const mindStore = async (written: Promise<boolean>) => {
    if ((await written) || !isStored) return
    isStored = false
    remove(gaplessKey)
  }

  const apply = (changes: Change[]) => {
    const written: Record<string, UserEvent> = {}
    const removed: string[] = []
    for (const [userId, event] of changes) {
      if (event && isAdmitted(event)) written[userId] = event
      else removed.push(userId)
      moment += 1
      set(userId, written[userId], moment)
    }
    mindStore(records.write(written))
    records.remove(removed)
  }

  for (const [userId, stored] of Object.entries(records.seed())) {
    const event = optional(parseStoredEvent)(stored)
    if (event && isAdmitted(event)) set(userId, event, moment)
  }

  return {
    get,
    isListed: (userId: string) => entries.get(userId)?.isListed ?? false,
    get ids() {
      return order.newestFirst
    },
    /** The number of all unread items, such as messages or likes. */
    get unread() {
      return unread
    },
    /** Whether at least one page was fetched. This page may be empty. */
    get isAnswered() {
      return isAnswered
    },
    /**
     * A counter that goes up with each change, and after each write. Get the value before a request, to find out later
     * what has changed since then.
     */
    get moment() {
      return moment
    },
    /**
     * The number of people that the server should have in its list. If the server has fewer, some people were removed
     * there. 0 if the phone keeps removed people.
     */
    get expected() {
      return isPruned ? [...entries.values()].filter(({ event }) => event && !event._isUnlisted).length : 0
    },
    /** In ms. All events before this time are loaded. */
    get gaplessUpTo() {
      return gaplessUpTo
    },
    closeGap: (upTo: number) => {
      gaplessUpTo = upTo
      if (isStored) store(gaplessKey, upTo)
    },
    hasLeft: (userId: string, since: number) => (entries.get(userId)?.leftAt ?? 0) > since,
    put: (userId: string, event: UserEvent) => apply([[userId, event]]),
    remove: (userId: string) => apply([[userId]]),
    /** Updates whether a person is visible in the list. This doesn't count as a change of the person's data. */
    relist: (userId: string) => {
      const { event, changed = 0 } = entries.get(userId) ?? {}
      if (event) set(userId, event, changed)
    },
    missingFrom,
    unheardFrom,
    merge: (page: PeoplePage) => {
      const isGone = (event?: UserEvent) => event !== undefined && isPruned?.(event)
      const gone = missingFrom(page).filter((userId) => isGone(get(userId)))
      const news = [...page.people].filter(
        ([userId, event]) => !isOutdated(userId, event, page.asked) && !isEqual(event, get(userId)),
      )
      apply([...gone.map((userId): Change => [userId]), ...news.reverse()])
      isAnswered = true
    },
    /** Call this for each write about a person. Pages that were requested earlier then can't undo the write. */
    whileWriting: async <T>(userId: string, answer: Promise<T>) => {
      writtenAt.set(userId, Infinity)
      try {
        return await answer
      } finally {
        moment += 1
        writtenAt.set(userId, moment)
      }
    },
    clear: () => {
      entries.clear()
      writtenAt.clear()
      order.clear()
      unread = 0
      gaplessUpTo = 0
      isStored = true
      isAnswered = false
      records.removeFromPersistence()
      remove(gaplessKey)
    },
  }
}

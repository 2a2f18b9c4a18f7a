import isEqual from 'fast-deep-equal'
import { initialLocalStorage, persistedRecords, remove, type StorageKeys, store } from '@/core/storage'
import { optional } from '@/core/utilities/parsing'
import { parseStoredEvent } from './stored-people'
import { createTimeSortedIds } from './time-sorted-ids'
import { isKnownEvent, type UserEvent } from './user-event'

interface Options {
  key: StorageKeys
  /** What the records are called in the store. */
  name: string
  /** Who leaves when the server no longer lists them. Without this everybody stays. */
  isPruned?: (event: UserEvent) => boolean
  /** The others aren't even held. */
  isAdmitted?: (event: UserEvent) => boolean
  /** The others are held, but neither shown nor counted. */
  isListed?: (event: UserEvent, userId: string) => boolean
}

export interface PeoplePage {
  people: ReadonlyMap<string, UserEvent>
  /** The times between which the server lists nobody else. */
  newest?: number
  oldest?: number
  /** The moment when it was asked for: what has changed since is newer than the page. */
  asked: number
}

interface Entry {
  /** Missing once the person has left. */
  event?: UserEvent
  isListed: boolean
  /** The moment of the last change. */
  changed: number
  /** The moment when the person left last, also if they have come back since. */
  leftAt: number
}

type Change = [userId: string, event?: UserEvent]

export type PeopleList = ReturnType<typeof createPeopleList>

/**
 * One event for each person, the newest first. Another one costs the same however many are held: the list changes in
 * place, and stores only what has changed.
 */
export const createPeopleList = (options: Options) => {
  const { key, name, isPruned, isAdmitted = () => true, isListed = () => true } = options
  const records = persistedRecords<UserEvent>(key, name)
  const gaplessKey = `${key}/gapless-up-to`
  const entries = new Map<string, Entry>()
  /** When the server has taken what the user did about somebody; not yet: infinity. */
  const writtenAt = new Map<string, number>()
  const order = createTimeSortedIds()
  let unread = 0
  let moment = 0
  let gaplessUpTo = Number(initialLocalStorage[gaplessKey] ?? 0)
  let isStored = true
  let isAnswered = false

  const get = (userId: string) => entries.get(userId)?.event

  /** Whether what is held of somebody is newer than a page that was asked for at this moment. */
  const isNewer = (userId: string, asked: number) =>
    Math.max(entries.get(userId)?.changed ?? 0, writtenAt.get(userId) ?? 0) > asked

  /** Whether a page has nothing new about a person. A later event is new, even if the loaded one was read meanwhile. */
  const isOutdated = (userId: string, { timestamp }: UserEvent, asked: number) => {
    const held = get(userId)
    const isLater = held?.['event-id'] && timestamp > held.timestamp
    return isNewer(userId, asked) && !isLater
  }

  /** Whom a page should list, and doesn't. */
  const missingFrom = ({ people, newest = 0, oldest = 0, asked }: PeoplePage) =>
    [...entries].flatMap(([userId, { event }]) => {
      const isInSpan = event && oldest < event.timestamp && event.timestamp < newest
      return isInSpan && !event._isUnlisted && !people.has(userId) && !isNewer(userId, asked) ? [userId] : []
    })

  /** Who was read here, and has done nothing since, though the server still lists them as unread: it hasn't heard. */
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

  /** What the store had no room for has to be read again at the next start. */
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
    /** Unread items, of everybody together. */
    get unread() {
      return unread
    },
    /** Whether the server has told of anybody, or that there is nobody. */
    get isAnswered() {
      return isAnswered
    },
    get moment() {
      return moment
    },
    /** How many the server has to list. Where everybody stays there is no telling. */
    get expected() {
      return isPruned ? [...entries.values()].filter(({ event }) => event && !event._isUnlisted).length : 0
    },
    /** Nobody from before this time is missing. */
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
    /** Finds out anew whether the person is listed. That makes nothing newer than a page. */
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
    /** For what the server is told about somebody: pages from before it has heard don't undo that here. */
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

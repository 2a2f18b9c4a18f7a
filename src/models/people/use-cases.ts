import type * as wire from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import type { ActionWorkDeps, Work } from '@/core/work'
import type { PeopleDeps } from './people-state'
import { type EventWithPerson, isKnownEvent, type UserEvent, userEventAdapter, wsUserEventAdapter } from './user-event'

/** The number of people on a page. */
export const PEOPLE_PAGE_SIZE = 50

const hasPerson = (event: wire.UserEvent): event is EventWithPerson => Boolean(event['user-details']?.id)

/** Returns the events in the order of the response. The key is the id of the other person. */
export const getEventsByPerson = (events: wire.UserEvent[]): Map<string, UserEvent> =>
  new Map(events.filter(hasPerson).map((event) => [event['user-details'].id, userEventAdapter(event)]))

/** The functions that are needed to fetch pages of a list. */
type PagesDeps = ActionWorkDeps & Pick<PeopleDeps, 'getState' | 'merge' | 'apiGetCount' | 'apiGetPage'>

/** Fetches a page and merges it into the list. `lastPage` is the number of the final page. */
const readPage = async ({ deps, label, request }: Work<PagesDeps>, index: number, lastPage: number) => {
  const { moment: asked } = deps.getState().people
  const events = await request((me) => deps.apiGetPage(me, index * PEOPLE_PAGE_SIZE, PEOPLE_PAGE_SIZE))
  const people = getEventsByPerson(events)

  const times = Array.from(people.values(), ({ timestamp }) => timestamp).filter(Boolean)
  const newest = Math.max(0, ...times)
  const isFirst = index === 0 && people.size > 0
  const isLast = events.length < PEOPLE_PAGE_SIZE && index >= lastPage
  const oldest = isLast ? 0 : Math.min(...times)
  deps.merge(label, { people, asked, newest: isFirst ? Infinity : newest, oldest })
  return { people, newest, oldest, isLast }
}

/**
 * Fetches the number of people in the server's list. If this number is 0, also merges an empty page into the phone's
 * list.
 */
const countPeople = async ({ deps, label, request }: Work<PagesDeps>) => {
  const { moment: asked } = deps.getState().people
  const { value: count } = await request(deps.apiGetCount)
  if (typeof count !== 'number') throw new Error('The answer has no count')
  if (count === 0) deps.merge(label, { people: new Map(), asked, newest: Infinity, oldest: -Infinity })
  return count
}

const lastPageOf = (count: number) => Math.floor(count / PEOPLE_PAGE_SIZE)

/**
 * Fetches pages, newest people first, until all older people are already loaded. If the server has removed people,
 * fetches all pages.
 */
export const fetchPeople = async (_: ActionOptions | void, work: Work<PagesDeps>) => {
  const count = await countPeople(work)
  if (count === 0) return
  const lastPage = lastPageOf(count)
  const { deps, label } = work
  const { people } = deps.getState()
  const { moment: asked } = people
  const first = await readPage(work, 0, lastPage)
  const end = people.expected > count ? 0 : people.gaplessUpTo
  const listed = new Map(first.people)
  let page = first
  for (let index = 1; page.oldest > end; index += 1) {
    page = await readPage(work, index, lastPage)
    for (const [userId, event] of page.people) listed.set(userId, event)
  }
  // If a removed person was between two pages, neither page shows the removal. So all pages are merged again as one.
  if (people.expected > count) deps.merge(label, { people: listed, asked, newest: first.newest, oldest: page.oldest })
  people.closeGap(first.newest)
}

export interface FetchPagesOptions {
  /** The number of the first page to fetch. Page numbers begin with 0. */
  page: number
  /** The number of the final page, as far as the screen knows. */
  maxPage: number
  /** Whether to fetch all later pages, too. */
  fetchLatest: boolean
  /** Called if the server's list isn't empty, and the number of its final page differs from `maxPage`. */
  callback?: (maxPage: number) => void
}

/**
 * Fetches one page, for example because the user has scrolled to it. If `fetchLatest` is true, also fetches all later
 * pages.
 */
export const fetchPeopleByPage = async (
  { page, maxPage, fetchLatest, callback }: FetchPagesOptions,
  work: Work<PagesDeps>,
) => {
  const count = callback && (await countPeople(work))
  if (count === 0) return
  const lastPage = count === undefined ? maxPage : lastPageOf(count)
  if (lastPage !== maxPage) callback?.(lastPage)
  for (let index = page; !(await readPage(work, index, lastPage)).isLast && fetchLatest; ) index += 1
}

/** Adds the person from a server event to the list. If the person's profile isn't loaded, fetches the profile first. */
export const addPerson = async (
  { userId, event }: { userId: string; event: wire.UserEvent },
  { deps, label, request }: Work<PeopleDeps>,
) => {
  const { people } = deps.getState()
  const { moment: heard } = people
  const user =
    people.get(userId)?.['user-details'] ??
    (await request(() => deps.apiGetUser(userId), stopRetriesWhenRefused(retryUntilSuccess)))
  const added = wsUserEventAdapter(event)
  if (people.hasLeft(userId, heard) || isKnownEvent(added, people.get(userId))) return
  deps.add(label, { userId, event: { ...added, 'user-details': user } })
}

export const markPersonAsRead = async ({ userId }: { userId: string }, { deps, label, request }: Work<PeopleDeps>) => {
  const { people } = deps.getState()
  const eventId = people.get(userId)?.['event-id']
  deps.markAsRead(label, { userId })
  if (eventId)
    await people.whileWriting(
      userId,
      request((me) => deps.apiStale(me, eventId)),
    )
}

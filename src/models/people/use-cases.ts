import type * as wire from '@/api/rest/records'
import type { ActionOptions } from '@/core/framework'
import { retryUntilSuccess, stopRetriesWhenRefused } from '@/core/retries'
import type { ActionWorkDeps, Work } from '@/core/work'
import type { PeopleDeps } from './people-state'
import { type EventWithPerson, isKnownEvent, type UserEvent, userEventAdapter, wsUserEventAdapter } from './user-event'

/** How many people a page has. */
export const PEOPLE_PAGE_SIZE = 50

const hasPerson = (event: wire.UserEvent): event is EventWithPerson => Boolean(event['user-details']?.id)

/** By their ids, in the order of the answer. */
export const getEventsByPerson = (events: wire.UserEvent[]): Map<string, UserEvent> =>
  new Map(events.filter(hasPerson).map((event) => [event['user-details'].id, userEventAdapter(event)]))

/** What reading a list takes. */
type PagesDeps = ActionWorkDeps & Pick<PeopleDeps, 'getState' | 'merge' | 'apiGetCount' | 'apiGetPage'>

/** `lastPage` is what the count told. A page before it may be short all the same: servers leave people out of theirs. */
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

/** How many there are. When there is nobody, the list is empty, too. */
const countPeople = async ({ deps, label, request }: Work<PagesDeps>) => {
  const { moment: asked } = deps.getState().people
  const { value: count } = await request(deps.apiGetCount)
  if (typeof count !== 'number') throw new Error('The answer has no count')
  if (count === 0) deps.merge(label, { people: new Map(), asked, newest: Infinity, oldest: -Infinity })
  return count
}

const lastPageOf = (count: number) => Math.floor(count / PEOPLE_PAGE_SIZE)

/**
 * Reads on to where the last reading began, or to the end if none has come that far, or if somebody has left further
 * down. So nobody is left out, and nobody stays who has gone.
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
  // Who has left between two pages is missing from neither, but from all together.
  if (people.expected > count) deps.merge(label, { people: listed, asked, newest: first.newest, oldest: page.oldest })
  people.closeGap(first.newest)
}

export interface FetchPagesOptions {
  /** The first one, counted from 0. */
  page: number
  /** The last one that the screen knows of. */
  maxPage: number
  /** Whether all after it are wanted, too. */
  fetchLatest: boolean
  /** Takes the last page when it is another one. */
  callback?: (maxPage: number) => void
}

/** Reads what a screen has scrolled to. */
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

/**
 * A live event comes without its person. Who isn't held has to be read first. What comes late may be known already, and
 * read since.
 */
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

import type { Reducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { PeopleApi } from './people-api'
import type { PeopleList, PeoplePage } from './people-list'
import type { UserEvent } from './user-event'

/** The list itself is changed in place. So each change creates a new state object, to notify subscribers. */
export interface PeopleState {
  people: PeopleList
  error?: string
}

interface Person {
  userId: string
}

const changing =
  <Payload>(change: (people: PeopleList, payload: Payload) => void) =>
  <State extends PeopleState>(state: State, payload: Payload): State => {
    change(state.people, payload)
    return { ...state }
  }

export const mergePeoplePage = changing((people, page: PeoplePage) => people.merge(page))
export const addOrReplacePerson = changing((people, { userId, event }: Person & { event: UserEvent }) =>
  people.put(userId, event),
)
export const removePerson = changing((people, { userId }: Person) => people.remove(userId))
export const recheckPersonVisibility = changing((people, { userId }: Person) => people.relist(userId))
export const markAsRead = changing((people, { userId }: Person) => {
  const event = people.get(userId)
  if (event) people.put(userId, { ...event, stale: true, stack: 0 })
})

/** Merges a page. If the user has read an event that is unread on the server, marks the event as read there again. */
export const mergeAndResendReadMarks =
  (
    getState: () => PeopleState,
    merge: Reducer<PeoplePage>,
    markAsRead: (person: Person) => void,
  ): Reducer<PeoplePage> =>
  (label, page) => {
    const unheard = getState().people.unheardFrom(page)
    merge(label, page)
    for (const userId of unheard) markAsRead({ userId })
  }

/** Whether an error has occurred, and the list hasn't been fetched yet. */
export const hasFetchFailed = ({ people, error }: PeopleState) => error !== undefined && !people.isAnswered

/** Whether the list hasn't been fetched yet, and no error has occurred. */
export const isFirstFetchPending = ({ people, error }: PeopleState) => error === undefined && !people.isAnswered

/** The functions that the use cases for chats, matches, likes and suggested people need. */
export interface PeopleDeps extends PeopleApi, ActionWorkDeps {
  getState: () => PeopleState
  merge: Reducer<PeoplePage>
  add: Reducer<Person & { event: UserEvent }>
  remove: Reducer<Person>
  markAsRead: Reducer<Person>
}

import type { Reducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { PeopleApi } from './people-api'
import type { Page, PeopleList } from './people-list'
import type { UserEvent } from './user-event'

/** The list changes in place, so every change of it makes a new state around it. */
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

export const mergePage = changing((people, page: Page) => people.merge(page))
export const putPerson = changing((people, { userId, event }: Person & { event: UserEvent }) =>
  people.put(userId, event),
)
export const removePerson = changing((people, { userId }: Person) => people.remove(userId))
export const relistPerson = changing((people, { userId }: Person) => people.relist(userId))
export const markAsRead = changing((people, { userId }: Person) => {
  const event = people.get(userId)
  if (event) people.put(userId, { ...event, stale: true, stack: 0 })
})

/** Takes over a page. What was read here while the server couldn't be told stays read, and the server is told again. */
export const mergeAndTell =
  (getState: () => PeopleState, merge: Reducer<Page>, markAsRead: (person: Person) => void): Reducer<Page> =>
  (label, page) => {
    const unheard = getState().people.unheardFrom(page)
    merge(label, page)
    for (const userId of unheard) markAsRead({ userId })
  }

/** Nobody knows yet who is in the list: it couldn't be read. */
export const isUnknown = ({ people, error }: PeopleState) => error !== undefined && !people.isAnswered

/** The first answer is still on its way. */
export const isAwaited = ({ people, error }: PeopleState) => error === undefined && !people.isAnswered

/** What the shared use cases touch. */
export interface PeopleDeps extends PeopleApi, ActionWorkDeps {
  getState: () => PeopleState
  merge: Reducer<Page>
  add: Reducer<Person & { event: UserEvent }>
  remove: Reducer<Person>
  markAsRead: Reducer<Person>
}

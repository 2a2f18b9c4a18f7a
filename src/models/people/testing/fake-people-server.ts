import { defer, of } from 'rxjs'
import type { PublicUser } from '@/api/rest/records'
import { UserEventType } from '@/core/enums'
import type { PeopleApi } from '../people-api'
import { userAdapter } from '../user-details'
import type { EventWithPerson } from '../user-event'

export const createTestUser = (id: string, fields: Partial<PublicUser> = {}) =>
  ({
    id,
    name: id,
    media: [{ baseName: `photo of ${id}`, mediaType: 'image/jpeg', tags: [] }],
    ...fields,
  }) as PublicUser

/** Creates a user event between "me" and another person, at the given second. By default, this event is a like. */
export const createTestEvent = (
  userId: string,
  second: number,
  fields: Partial<EventWithPerson> = {},
): EventWithPerson => ({
  'event-id': `event of ${userId}`,
  type: UserEventType.Like,
  'holder-id': 'me',
  'user-id': userId,
  timestamp: new Date(1_700_000_000_000 + second * 1000).toISOString(),
  stack: 1,
  stale: false,
  payload: {},
  'user-details': createTestUser(userId),
  ...fields,
})

/** A simulated server with a list of user events, newest first. */
export class FakePeopleServer {
  events: EventWithPerson[] = []
  /** The id of a person whom the server counts, but leaves out of the pages. */
  hidden?: string
  /** The numbers of the pages that were requested. The first page is 0. */
  pages: number[] = []
  /** Called during each request for a page. If it throws, the request fails. */
  onPage: (page: number) => void = () => {}

  readonly api = {
    apiGetCount: () => defer(() => of({ value: this.events.length })),
    apiGetPage: (_: string, omit: number, select: number) =>
      defer(() => {
        const answer = this.events.slice(omit, omit + select)
        this.pages.push(omit / select)
        this.onPage(omit / select)
        return of(answer.filter((event) => event['user-id'] !== this.hidden))
      }),
    apiStale: () => of(),
    apiGetUser: (userId: string) => of(userAdapter(createTestUser(userId))),
  } as unknown as PeopleApi
}

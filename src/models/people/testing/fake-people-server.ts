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

/** Something between "me" and another person in this second; a like unless told. */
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

/** Lists events, the newest first. */
export class FakePeopleServer {
  events: EventWithPerson[] = []
  /** Who is counted, but left out of their page. */
  hidden?: string
  /** The pages that were asked for. */
  pages: number[] = []
  /** What happens while a page is on its way. Throwing loses the page. */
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

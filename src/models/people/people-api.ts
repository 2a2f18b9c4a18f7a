import { map } from 'rxjs'
import { api } from '@/api/rest'
import type { UserEventType } from '@/core/enums'
import { createProfileConverter } from './user-details'

/** Creates the requests for one of the user's lists, such as the chats, matches or likes. */
export const createPeopleApi = (type: UserEventType) => ({
  apiGetCount: (me: string) => api.user(me).events(type).index$(),
  apiGetPage: (me: string, omit: number, select: number, orderByExpr?: string) =>
    api.user(me).events(type).get$(omit, select, orderByExpr),
  apiStale: (me: string, eventId: string) => api.user(me).events(type).put$(eventId, { stale: true }),
  apiDelete: (me: string, eventId: string) => api.user(me).events(type).delete$(eventId),
  apiGetUser: (userId: string) =>
    api
      .user(userId)
      .get$()
      .pipe(map(createProfileConverter(userId))),
})

export type PeopleApi = ReturnType<typeof createPeopleApi>

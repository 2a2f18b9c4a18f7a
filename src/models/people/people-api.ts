import { api } from '@/api/rest'
import type { UserEventType } from '@/core/enums'

/** The requests about one kind of events between the user and others. */
export const peopleApi = (type: UserEventType) => ({
  apiGetCount: (me: string) => api.user(me).events(type).index$(),
  apiGetPage: (me: string, omit: number, select: number) => api.user(me).events(type).get$(omit, select),
  apiStale: (me: string, eventId: string) => api.user(me).events(type).put$(eventId, { stale: true }),
  apiGetUser: (userId: string) => api.user(userId).get$(),
})

export type PeopleApi = ReturnType<typeof peopleApi>

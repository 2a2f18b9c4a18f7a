import type { UserEventType } from '@/core/enums'
import { apiContext } from '../api-context'
import { get, index, put, remove } from '../leaves'
import { path } from '../path'
import type { UserEvent } from '../records'

type Page = [omit: number, select: number]

export const userEvents = (userId: string) => (type: UserEventType) => {
  const types = `+${type}`
  const page = get<UserEvent[], [...Page, orderByExpr?: string]>((omit, select, orderByExpr) => ({
    to: path`/users/${userId}/events`,
    query: { types, omit, select, orderByExpr },
  }))
  return {
    /** Only counts them. */
    ...index<{ value: number }>(() => ({
      to: path`/users/${userId}/events`,
      query: { types },
      headers: { ...apiContext.authHeaders, accept: 'application/json+vnd.qkm.numeric' },
    })),
    get$: page.get$,
    get: (...[omit, select]: Page) => page.get(omit, select),
    ...put((eventId: string, body: { stale: true }) => ({ to: path`/users/${userId}/events/${eventId}`, body })),
    ...remove((eventId: string) => ({
      to: path`/users/${userId}/events/${eventId}`,
      headers: apiContext.authHeaders,
    })),
  }
}

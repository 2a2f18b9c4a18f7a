import type { UserEventType } from '@/core/enums'
import { listOf, parseNumber, responseParser } from '@/core/utilities/parsing'
import { apiContext } from '../api-context'
import { createDeleteEndpoint, createGetEndpoint, createIndexEndpoint, createPutEndpoint } from '../endpoints'
import { path } from '../path'
import { parseUserEvent } from '../records'

type Page = [omit: number, select: number]

export const userEvents = (userId: string) => (type: UserEventType) => {
  const types = `+${type}`
  const page = createGetEndpoint(
    (...[omit, select, orderByExpr]: [...Page, orderByExpr?: string]) => ({
      to: path`/users/${userId}/events`,
      query: { types, omit, select, orderByExpr },
    }),
    listOf(parseUserEvent),
  )
  return {
    /** Fetches only the number of user events of this type, such as the number of likes. */
    ...createIndexEndpoint(
      () => ({
        to: path`/users/${userId}/events`,
        query: { types },
        headers: { ...apiContext.authHeaders, accept: 'application/json+vnd.qkm.numeric' },
      }),
      responseParser({ value: parseNumber }),
    ),
    get$: page.get$,
    get: (...[omit, select]: Page) => page.get(omit, select),
    ...createPutEndpoint((eventId: string, body: { stale: true }) => ({
      to: path`/users/${userId}/events/${eventId}`,
      body,
    })),
    ...createDeleteEndpoint((eventId: string) => ({
      to: path`/users/${userId}/events/${eventId}`,
      headers: apiContext.authHeaders,
    })),
  }
}

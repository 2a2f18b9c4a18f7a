import type { UserEventType } from '@/core/enums'
import { answerOf, listOf, number } from '@/core/utilities/reading'
import { apiContext } from '../api-context'
import { get, index, put, remove } from '../leaves'
import { path } from '../path'
import { userEvent } from '../records'

type Page = [omit: number, select: number]

export const userEvents = (userId: string) => (type: UserEventType) => {
  const types = `+${type}`
  const page = get(
    (...[omit, select, orderByExpr]: [...Page, orderByExpr?: string]) => ({
      to: path`/users/${userId}/events`,
      query: { types, omit, select, orderByExpr },
    }),
    listOf(userEvent),
  )
  return {
    /** Only counts them. */
    ...index(
      () => ({
        to: path`/users/${userId}/events`,
        query: { types },
        headers: { ...apiContext.authHeaders, accept: 'application/json+vnd.qkm.numeric' },
      }),
      answerOf({ value: number }),
    ),
    get$: page.get$,
    get: (...[omit, select]: Page) => page.get(omit, select),
    ...put((eventId: string, body: { stale: true }) => ({ to: path`/users/${userId}/events/${eventId}`, body })),
    ...remove((eventId: string) => ({
      to: path`/users/${userId}/events/${eventId}`,
      headers: apiContext.authHeaders,
    })),
  }
}

import { setTimeout as wait } from 'node:timers/promises'
import { fitsRequestFilter, type LoggedRequest, type RequestFilter } from './request-log'

/**
 * Causes faults in tests, for the requests that match. Each method except `clear` returns a function that ends the
 * fault.
 */
export interface Faults {
  delay(match: RequestFilter, milliseconds: number): () => void
  /** Delays the requests until the returned function is called. */
  hold(match: RequestFilter): () => void
  /** Responds with this HTTP status. With `times`, the fault ends after this number of requests. */
  fail(match: RequestFilter, status: number, times?: number): () => void
  /** Doesn't process the requests, and never responds to them. */
  silence(match: RequestFilter): () => void
  /** Processes the requests, but never responds to them. */
  loseAnswer(match: RequestFilter): () => void
  /** Changes the JSON of successful responses. */
  // biome-ignore lint/suspicious/noExplicitAny: responses have no common type
  alter(match: RequestFilter, change: (answer: any) => unknown): () => void
  clear(): void
}

interface Fault {
  match: RequestFilter
  /** Resolves with an HTTP status if the request has to fail. Otherwise, resolves with undefined, or never resolves. */
  strike: () => Promise<number | undefined>
}

export const createFaultInjector = () => {
  const active = new Set<Fault>()
  const losses = new Set<RequestFilter>()
  const alterations = new Map<RequestFilter, Parameters<Faults['alter']>[1]>()

  const begin = (match: RequestFilter, strike: Fault['strike']) => {
    const fault = { match, strike }
    active.add(fault)
    return () => {
      active.delete(fault)
    }
  }

  const faults: Faults = {
    delay: (match, milliseconds) => begin(match, () => wait(milliseconds, undefined)),
    hold: (match) => {
      const { promise, resolve } = Promise.withResolvers<undefined>()
      const end = begin(match, () => promise)
      return () => {
        end()
        resolve(undefined)
      }
    },
    fail: (match, status, times = Number.POSITIVE_INFINITY) => {
      let left = times
      const end = begin(match, async () => {
        left -= 1
        if (left <= 0) end()
        return status
      })
      return end
    },
    silence: (match) => begin(match, () => new Promise(() => {})),
    loseAnswer: (match) => {
      losses.add(match)
      return () => void losses.delete(match)
    },
    alter: (match, change) => {
      alterations.set(match, change)
      return () => void alterations.delete(match)
    },
    clear: () => {
      active.clear()
      losses.clear()
      alterations.clear()
    },
  }

  /** Applies the matching faults, oldest first, until one of them resolves with an HTTP status. */
  const strike = async (request: LoggedRequest): Promise<number | undefined> => {
    for (const fault of [...active].filter(({ match }) => fitsRequestFilter(match, request))) {
      const status = await fault.strike()
      if (status !== undefined) return status
    }
  }

  const isAnswerLost = (request: LoggedRequest) => [...losses].some((match) => fitsRequestFilter(match, request))

  const altered = async (request: LoggedRequest, response: Response): Promise<Response> => {
    const changes = [...alterations].flatMap(([match, change]) => (fitsRequestFilter(match, request) ? change : []))
    if (changes.length === 0 || !response.ok) return response
    const answer = changes.reduce((before, change) => change(before), await response.json())
    return Response.json(answer, { headers: response.headers })
  }

  return { faults, strike, isAnswerLost, altered }
}

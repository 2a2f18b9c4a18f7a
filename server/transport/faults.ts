import { setTimeout as wait } from 'node:timers/promises'
import { fitsRequestFilter, type LoggedRequest, type RequestFilter } from './request-log'

export interface Faults {
  delay(match: RequestFilter, milliseconds: number): () => void
  /** Lets requests wait until it is ended; they go on then. */
  hold(match: RequestFilter): () => void
  /** Answers with this status n times, or until it is ended. */
  fail(match: RequestFilter, status: number, times?: number): () => void
  /** Never answers, and does nothing. */
  silence(match: RequestFilter): () => void
  /** Does what it is asked, but the answer gets lost. */
  loseAnswer(match: RequestFilter): () => void
  /** Says something else than it would. */
  // biome-ignore lint/suspicious/noExplicitAny: what is odd has no type
  alter(match: RequestFilter, change: (answer: any) => unknown): () => void
  clear(): void
}

interface Fault {
  match: RequestFilter
  /** The status to answer with, or nothing when the request may go on. */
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

  /** Delays first, then the first failure that fits. */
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

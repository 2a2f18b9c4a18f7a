import { setTimeout as wait } from 'node:timers/promises'
import { type LoggedRequest, matches, type RequestMatch } from './request-log'

export interface Faults {
  delay(match: RequestMatch, milliseconds: number): () => void
  /** Lets requests wait until it is ended; they go on then. */
  hold(match: RequestMatch): () => void
  /** Answers with this status n times, or until it is ended. */
  fail(match: RequestMatch, status: number, times?: number): () => void
  /** Never answers, and does nothing. */
  silence(match: RequestMatch): () => void
  /** Does what it is asked, but the answer gets lost. */
  loseAnswer(match: RequestMatch): () => void
  /** Says something else than it would. */
  // biome-ignore lint/suspicious/noExplicitAny: what is odd has no type
  alter(match: RequestMatch, change: (answer: any) => unknown): () => void
  clear(): void
}

interface Fault {
  match: RequestMatch
  /** The status to answer with, or nothing when the request may go on. */
  strike: () => Promise<number | undefined>
}

export const createFaults = () => {
  const active = new Set<Fault>()
  const losses = new Set<RequestMatch>()
  const alterations = new Map<RequestMatch, Parameters<Faults['alter']>[1]>()

  const begin = (match: RequestMatch, strike: Fault['strike']) => {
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
    for (const fault of [...active].filter(({ match }) => matches(match, request))) {
      const status = await fault.strike()
      if (status !== undefined) return status
    }
  }

  const isAnswerLost = (request: LoggedRequest) => [...losses].some((match) => matches(match, request))

  const altered = async (request: LoggedRequest, response: Response): Promise<Response> => {
    const changes = [...alterations].flatMap(([match, change]) => (matches(match, request) ? change : []))
    if (changes.length === 0 || !response.ok) return response
    const answer = changes.reduce((before, change) => change(before), await response.json())
    return Response.json(answer, { headers: response.headers })
  }

  return { faults, strike, isAnswerLost, altered }
}

import { Observable, of } from 'rxjs'
import { WsEventType } from '@/api/events/ws-event-type'
import type { ChatMessage, MessageChange, NewChatMessage } from '@/api/rest/records'
import type { MessagesApi } from '../messages-api'

export const MY_ID = '42'
export const OTHER_PERSON_ID = '77'

interface Line {
  hear: (event: { type: string; payload: unknown }) => void
  endLongOutage: () => void
}

const state = { seed: 1, isCalm: false, messages: [] as ChatMessage[], count: 0, lastEvent: 0, longestEventDelay: 0 }
let line: Line | undefined

export const seededRandom = () => {
  state.seed = (state.seed * 48_271) % 2_147_483_647
  return state.seed / 2_147_483_647
}
export const pickRandom = <T>(list: readonly T[]) => list[Math.floor(seededRandom() * list.length)]

/**
 * Returns the seeds for a random test. `RUNS=1000 npx vitest run random` uses 1000 seeds. `FIRST=33 RUNS=1` uses only
 * seed 33.
 */
export const createRandomTestSeeds = (usualRuns: number) => {
  const { FIRST = 1, RUNS = usualRuns } = process.env
  return Array.from({ length: Number(RUNS) }, (_, index) => Number(FIRST) + index)
}

/** The delay of a request or response, in ms. Usually short, sometimes very long. */
const delay = () => (state.isCalm ? 10 : seededRandom() < 0.1 ? seededRandom() * 9000 : seededRandom() * 200)

/** Sends a server event, with a delay. If the phone disconnects in the meantime, the event is lost. */
export const sendServerEvent = (type: string, payload: unknown) => {
  const told = line
  const event = { type, payload: structuredClone(payload) }
  state.lastEvent = Math.max(state.lastEvent, Date.now() + seededRandom() * state.longestEventDelay)
  setTimeout(() => told === line && told?.hear(event), state.lastEvent - Date.now())
}

const about = ({ id, tag, sender, recipient }: ChatMessage) => ({ id, tag, senderId: sender, recipientId: recipient })

/** A simulated server with one chat and a bad connection. The same seed always leads to the same events. */
export const simulatedServer = {
  begin: (seed: number) => {
    Object.assign(state, {
      seed: seed * 7919,
      isCalm: false,
      messages: [],
      count: 0,
      lastEvent: 0,
      longestEventDelay: seed % 2 ? 300 : 9000,
    })
  },
  calm: () => {
    state.isCalm = true
  },
  /** The messages on the server, newest first. */
  get messages() {
    return state.messages.toReversed()
  },
  post: (sender: string, { tag, text, meta = {} }: Pick<NewChatMessage, 'tag' | 'text' | 'meta'>) => {
    const message: ChatMessage = {
      id: String(100_000 + state.count++),
      tag,
      sender,
      recipient: sender === MY_ID ? OTHER_PERSON_ID : MY_ID,
      read: false,
      status: 1,
      timestamp: Date.now(),
      text,
      meta,
    }
    state.messages = [...state.messages.filter((other) => other.tag !== tag), message]
    sendServerEvent(WsEventType.Message, { ...message, timestamp: Math.floor(message.timestamp / 1000) })
  },
  edit: (message: ChatMessage, text: string) => {
    Object.assign(message, { text, meta: { edited: true } })
    sendServerEvent(WsEventType.MessageUpdated, { ...about(message), text, sent: true })
  },
  remove: (message: ChatMessage) => {
    state.messages = state.messages.filter((other) => other !== message)
    sendServerEvent(WsEventType.MessageRemoved, about(message))
  },
  /** Starts an outage, and returns a function that ends the outage. Server events during the outage are lost. */
  outage: () => {
    const { hear, endLongOutage } = line ?? {}
    if (!hear || !endLongOutage) return () => {}
    line = undefined
    return () => {
      line = { hear, endLongOutage }
      endLongOutage()
    }
  },
}

/** Sends a request to the simulated server. The request or its response may get lost. */
export const requestUnreliably = <T>(work: () => T | Promise<T>) =>
  new Observable<T>((caller) => {
    const fail = () => caller.error(new Error('lost'))
    const isLost = () => !state.isCalm && seededRandom() < 0.15
    const arrive = async () => {
      if (isLost()) {
        if (seededRandom() < 0.5) setTimeout(work, delay()) // half of the lost requests reach the server later
        return fail()
      }
      const answer = structuredClone(await work())
      const comeBack = () => {
        if (isLost()) return fail()
        caller.next(answer)
        caller.complete()
      }
      setTimeout(comeBack, delay())
    }
    setTimeout(arrive, delay())
  })

const change = (messageId: string, work: (message: ChatMessage) => void) =>
  requestUnreliably(() => {
    const message = state.messages.find(({ id }) => id === messageId)
    if (message) work(message)
  })

export const unreliableSocket = (_: string, endLongOutage: () => void) =>
  new Observable((listener) => {
    line = { hear: (event) => listener.next(event), endLongOutage }
    return () => {
      line = undefined
    }
  })

export const unreliableApi = {
  apiGetMessages: (_me: string, _peer: string, omit: number) =>
    requestUnreliably(() => simulatedServer.messages.slice(omit, omit + 30)),
  apiPostMessage: (me: string, _peer: string, body: NewChatMessage) =>
    requestUnreliably(() => simulatedServer.post(me, body)),
  apiPatchMessage: (_me: string, _peer: string, id: string, body: MessageChange) =>
    change(id, (message) => 'text' in body && simulatedServer.edit(message, body.text)),
  apiDeleteMessage: (_me: string, _peer: string, id: string) => change(id, simulatedServer.remove),
  apiGetTotem: () => of({}),
} as unknown as MessagesApi

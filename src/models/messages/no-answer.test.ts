import { delay, map, NEVER, type Observable, of, tap } from 'rxjs'
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import type { NewChatMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { empty } from '@/core/storage'
import { SECOND } from '@/core/utilities/duration'
import { createMessagesModel } from './create-messages-model'
import { MessagesError } from './messages-error'
import { MY_ID, OTHER_PERSON_ID, simulatedServer, unreliableApi } from './testing/bad-connection'

vi.mock('@/api/events/connect-to-server-events', async () => {
  const { unreliableSocket } = await import('./testing/bad-connection')
  return { connectToServerEvents: unreliableSocket }
})

const partners = { getCurrentUserId: () => MY_ID, getCurrentUserName: () => 'Anna', getKnownTotemsIds: () => null }
const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

beforeEach(async () => {
  vi.useFakeTimers()
  await empty()
  simulatedServer.begin(1)
  simulatedServer.calm()
})
afterEach(() => void vi.useRealTimers())

type Post = (arrive: () => void) => Observable<unknown>
const atOnce: Post = (arrive) => of({}).pipe(tap(arrive))
const after8Seconds: Post = (arrive) => of({}).pipe(delay(8 * SECOND), tap(arrive))

interface Story {
  /**
   * What happens to the request of each message. If there are more messages than entries, the final entry is repeated.
   */
  posts: Post[]
  /** Whether the phone receives a server event for each sent message. */
  isHeard: boolean
  /** The texts that the server should have after some time. The key is the number of seconds. */
  arrived: Record<number, string[]>
  errors: MessagesError[]
}

const all = ['one', 'two', 'three']
const stories: Record<string, Story> = {
  'the first one never arrives': {
    posts: [() => NEVER, atOnce],
    isHeard: true,
    arrived: { 4: [], 6: ['two', 'three'] },
    errors: [MessagesError.SendMessageFailed],
  },
  'the response to the first one is lost': {
    posts: [(arrive) => NEVER.pipe(tap({ subscribe: arrive })), atOnce],
    isHeard: true,
    arrived: { 1: all },
    errors: [],
  },
  'the response to the first one and all server events are lost': {
    posts: [(arrive) => NEVER.pipe(tap({ subscribe: arrive })), atOnce],
    isHeard: false,
    arrived: { 4: ['one'], 6: all },
    errors: [],
  },
  'each request takes 8 seconds': {
    posts: [after8Seconds],
    isHeard: true,
    arrived: { 9: ['one'], 19: all },
    errors: [],
  },
}

it.each(Object.entries(stories))(
  'sends each of three messages only once, and in order, when %s',
  async (_, { posts, isHeard, arrived, errors }) => {
    const sent: string[] = []
    const apiPostMessage = (me: string, _peer: string, body: NewChatMessage) => {
      const post = posts[Math.min(sent.length, posts.length - 1)] ?? atOnce
      sent.push(body.text)
      return post(() => simulatedServer.post(me, body)).pipe(
        map((response) => ({ status: 200, response, xhr: {} }) as never),
      )
    }
    const model = createMessagesModel(partners, { ...unreliableApi, apiPostMessage })
    onTestFinished(() => {
      wsEvents.stop()
      model.dispose()
    })
    wsEvents.start(MY_ID)
    model.actions.fetchMessages({ userId: OTHER_PERSON_ID })
    await pass(SECOND)
    if (!isHeard) simulatedServer.outage()

    for (const content of all)
      model.actions.sendMessage({ userId: OTHER_PERSON_ID, message: { type: MessageType.Text, content } })
    let time = 0
    for (const [seconds, texts] of Object.entries(arrived)) {
      await pass(Number(seconds) * SECOND - time)
      time = Number(seconds) * SECOND
      expect(simulatedServer.messages.map(({ text }) => text).reverse(), `after ${seconds} seconds`).toEqual(texts)
    }
    await pass(30 * SECOND)
    expect(
      Object.values(model.selectors.errorsByMessageTag(OTHER_PERSON_ID)).map(({ errorType }) => errorType),
    ).toEqual(errors)
    expect(sent).toEqual(all)
  },
)

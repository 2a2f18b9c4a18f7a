import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import type { ChatMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { createMessagesModel } from './create-messages-model'
import {
  createRandomTestSeeds,
  MY_ID,
  OTHER_PERSON_ID,
  pickRandom,
  seededRandom,
  simulatedServer,
  unreliableApi,
} from './testing/bad-connection'

vi.mock('@/api/events/connect-to-server-events', async () => {
  const { unreliableSocket } = await import('./testing/bad-connection')
  return { connectToServerEvents: unreliableSocket }
})

const partners = { getCurrentUserId: () => MY_ID, getCurrentUserName: () => 'Anna', getKnownTotemsIds: () => null }
const inChat = { userId: OTHER_PERSON_ID }

let model: ReturnType<typeof createMessagesModel>
const dialog = () => model.store.messages.state.users.get(OTHER_PERSON_ID)
const shown = () => model.selectors.messagesIds(OTHER_PERSON_ID).flatMap((tag) => dialog()?.messages.get(tag) ?? [])
const own = () => shown().filter(({ outgoing }) => outgoing)

const turnOn = () => {
  model = createMessagesModel(partners, unreliableApi)
  wsEvents.start(MY_ID)
  model.actions.deliverChanges()
}
const turnOff = () => {
  wsEvents.stop()
  model.dispose()
  signedInUserChanged$.next()
}
const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

/** The numbers of the messages that the user has written and not removed. */
const written = new Set<number>()
let count = 0
const numberOf = (text: string) => (text.startsWith('mine') ? Number(text.split(' ')[1]) : 0)

const write = (more: object = {}) => {
  const number = ++count
  written.add(number)
  model.actions.sendMessage({ ...inChat, message: { type: MessageType.Text, content: `mine ${number}` }, ...more })
}
const answer = () => write({ username: 'Ben', replyMessageTag: pickRandom(shown())?.tag })
const postElsewhere = (sender: string, meta = {}) =>
  simulatedServer.post(sender, { tag: `${sender}_${seededRandom()}`, text: `${seededRandom()}`, meta })
const hear = () => postElsewhere(OTHER_PERSON_ID)
const hearAnswer = () => {
  const { id, text } = pickRandom(simulatedServer.messages.slice(0, 40)) ?? {}
  if (id) postElsewhere(OTHER_PERSON_ID, { replyMessage: { id, userName: 'Anna', text } })
}

/** For each reply: the text in the quote, and the current text of the quoted message on the server. */
const quotes = () =>
  shown().flatMap(({ tag, meta: { replyMessage } }) => {
    const isQuoted = (message: ChatMessage) =>
      message.id === replyMessage?.id || message.tag === `${message.sender}_${replyMessage?.id}`
    const text = simulatedServer.messages.find(isQuoted)?.text ?? 'Deleted message'
    return replyMessage ? [{ tag, says: replyMessage.text, text }] : []
  })

const resendAll = () => {
  for (const message of own()) model.actions.resendMessage({ ...inChat, message })
}
const catchUp = () => model.actions.reloadMessages(inChat)

/** Picks a random action for a time when both people write many messages. */
const amongMany = () =>
  seededRandom() < 0.3 ? () => write() : seededRandom() < 0.05 ? catchUp : seededRandom() < 0.05 ? resendAll : hear

/** The random actions of two people and their phones. Frequent actions are listed several times. */
const deeds: (() => unknown)[] = [
  ...[() => write(), () => write(), () => write(), () => write(), answer, answer],
  ...[hear, hear, hear, hear, hearAnswer, hearAnswer],
  () => postElsewhere(MY_ID),
  async () => {
    for (let count = 0; count < 150; count += 1) {
      amongMany()()
      await pass(seededRandom() * 30)
    }
  },
  () => {
    const message = pickRandom(simulatedServer.messages.slice(0, 20))
    if (message?.sender === OTHER_PERSON_ID) simulatedServer.remove(message)
  },
  () => {
    const message = pickRandom(simulatedServer.messages.slice(0, 20))
    if (message?.sender === OTHER_PERSON_ID) simulatedServer.edit(message, `edited ${seededRandom()}`)
  },
  () => {
    const message = pickRandom(own())
    if (!message) return
    model.actions.editMessage({ ...inChat, tag: message.tag, content: `${message.content} corrected` })
  },
  () => {
    const message = pickRandom(own())
    if (!message) return
    written.delete(numberOf(message.content))
    model.actions.removeMessage({ ...inChat, tag: message.tag })
  },
  resendAll,
  () => model.actions.fetchMessages(inChat),
  catchUp,
  () => model.actions.fetchMessages({ ...inChat, omit: shown().length }),
  async () => {
    await pass(300) // waits until the last change is stored
    turnOff()
    await pass(seededRandom() * 10_000)
    turnOn()
    model.actions.fetchMessages(inChat)
  },
  async () => {
    const end = simulatedServer.outage()
    for (let count = 0; count < 3; count += 1) hear()
    await pass(1000)
    end()
  },
]

const live = async (seed: number) => {
  simulatedServer.begin(seed)
  turnOn()
  model.actions.fetchMessages(inChat)
  for (let count = 0; count < 60; count += 1) {
    await pickRandom(deeds)?.()
    await pass(seededRandom() * 400)
  }
  simulatedServer.calm()
  await pass(120_000)
  resendAll()
  await pass(20_000)
  model.actions.fetchMessages(inChat)
  await pass(20_000)
  for (let page = 0; page < 50 && !model.selectors.allMessagesLoaded(OTHER_PERSON_ID); page += 1) {
    model.actions.fetchMessages({ ...inChat, omit: shown().length })
    await pass(1000)
  }
}

beforeEach(() => void vi.useFakeTimers({ now: 1_700_000_000_000 }))
afterEach(() => void vi.useRealTimers())

it('shows the same messages as the server after random actions and outages', async () => {
  for (const seed of createRandomTestSeeds(80)) {
    await empty()
    written.clear()
    vi.setSystemTime(1_700_000_000_000)
    await live(seed)

    const listed = simulatedServer.messages.map(({ text }) => text)
    const held = shown().map(({ content }) => content)
    expect(held, `seed ${seed}`).toEqual(listed)
    expect(model.selectors.isLoading(OTHER_PERSON_ID), `seed ${seed}`).toBe(false)
    expect(
      quotes().filter(({ says, text }) => says !== text),
      `seed ${seed}`,
    ).toEqual([])
    const arrived = listed.map(numberOf).filter((number) => written.has(number))
    expect(arrived.sort(), `seed ${seed}`).toEqual([...written].sort())
    turnOff()
    await pass(30_000) // lets delayed requests arrive before the next seed
  }
}, 1_200_000)

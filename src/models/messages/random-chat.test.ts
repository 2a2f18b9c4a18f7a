import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { wsEvents } from '@/api/events'
import type { ChatMessage } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { empty } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { createMessagesModel } from './create-messages-model'
import { ME, PEER, pick, random, requests, seeds, server } from './testing/bad-connection'

vi.mock('@/api/events/connect-to-server-events', async () => {
  const { connection } = await import('./testing/bad-connection')
  return { connectToServerEvents: connection }
})

const partners = { getCurrentUserId: () => ME, getCurrentUserName: () => 'Anna', getKnownTotemsIds: () => null }
const inChat = { userId: PEER }

let model: ReturnType<typeof createMessagesModel>
const dialog = () => model.store.messages.state.users.get(PEER)
const shown = () => model.selectors.messagesIds(PEER).flatMap((tag) => dialog()?.messages.get(tag) ?? [])
const own = () => shown().filter(({ outgoing }) => outgoing)

const turnOn = () => {
  model = createMessagesModel(partners, requests)
  wsEvents.start(ME)
  model.actions.deliverChanges()
}
const turnOff = () => {
  wsEvents.stop()
  model.dispose()
  signedInUserChanged$.next()
}
const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

/** What the user has written and not taken back, by its number. */
const written = new Set<number>()
let count = 0
const numberOf = (text: string) => (text.startsWith('mine') ? Number(text.split(' ')[1]) : 0)

const write = (more: object = {}) => {
  const number = ++count
  written.add(number)
  model.actions.sendMessage({ ...inChat, message: { type: MessageType.Text, content: `mine ${number}` }, ...more })
}
const answer = () => write({ username: 'Ben', replyMessageTag: pick(shown())?.tag })
const postElsewhere = (sender: string, meta = {}) =>
  server.post(sender, { tag: `${sender}_${random()}`, text: `${random()}`, meta })
const hear = () => postElsewhere(PEER)
const hearAnswer = () => {
  const { id, text } = pick(server.messages.slice(0, 40)) ?? {}
  if (id) postElsewhere(PEER, { replyMessage: { id, userName: 'Anna', text } })
}

/** By tag: what is quoted, as it is on the server now. */
const quotes = () =>
  shown().flatMap(({ tag, meta: { replyMessage } }) => {
    const isQuoted = (message: ChatMessage) =>
      message.id === replyMessage?.id || message.tag === `${message.sender}_${replyMessage?.id}`
    const text = server.messages.find(isQuoted)?.text ?? 'Deleted message'
    return replyMessage ? [{ tag, says: replyMessage.text, text }] : []
  })

const resendAll = () => {
  for (const message of own()) model.actions.resendMessage({ ...inChat, message })
}
const catchUp = () => model.actions.reloadMessages(inChat)

/** While both write as fast as they can. */
const amongMany = () =>
  random() < 0.3 ? () => write() : random() < 0.05 ? catchUp : random() < 0.05 ? resendAll : hear

/** What two people and their phones do, the usual more often. */
const deeds: (() => unknown)[] = [
  ...[() => write(), () => write(), () => write(), () => write(), answer, answer],
  ...[hear, hear, hear, hear, hearAnswer, hearAnswer],
  () => postElsewhere(ME),
  async () => {
    for (let count = 0; count < 150; count += 1) {
      amongMany()()
      await pass(random() * 30)
    }
  },
  () => {
    const message = pick(server.messages.slice(0, 20))
    if (message?.sender === PEER) server.remove(message)
  },
  () => {
    const message = pick(server.messages.slice(0, 20))
    if (message?.sender === PEER) server.edit(message, `edited ${random()}`)
  },
  () => {
    const message = pick(own())
    if (!message) return
    model.actions.editMessage({ ...inChat, tag: message.tag, content: `${message.content} corrected` })
  },
  () => {
    const message = pick(own())
    if (!message) return
    written.delete(numberOf(message.content))
    model.actions.removeMessage({ ...inChat, tag: message.tag })
  },
  resendAll,
  () => model.actions.fetchMessages(inChat),
  catchUp,
  () => model.actions.fetchMessages({ ...inChat, omit: shown().length }),
  async () => {
    await pass(300) // the last change is stored by then
    turnOff()
    await pass(random() * 10_000)
    turnOn()
    model.actions.fetchMessages(inChat)
  },
  async () => {
    const end = server.outage()
    for (let count = 0; count < 3; count += 1) hear()
    await pass(1000)
    end()
  },
]

const live = async (seed: number) => {
  server.begin(seed)
  turnOn()
  model.actions.fetchMessages(inChat)
  for (let count = 0; count < 60; count += 1) {
    await pick(deeds)?.()
    await pass(random() * 400)
  }
  server.calm()
  await pass(120_000)
  resendAll()
  await pass(20_000)
  model.actions.fetchMessages(inChat)
  await pass(20_000)
  for (let page = 0; page < 50 && !model.selectors.allMessagesLoaded(PEER); page += 1) {
    model.actions.fetchMessages({ ...inChat, omit: shown().length })
    await pass(1000)
  }
}

beforeEach(() => void vi.useFakeTimers({ now: 1_700_000_000_000 }))
afterEach(() => void vi.useRealTimers())

it('loses, doubles and swaps nothing, whatever phones and connection do', async () => {
  for (const seed of seeds(80)) {
    await empty()
    written.clear()
    vi.setSystemTime(1_700_000_000_000)
    await live(seed)

    const listed = server.messages.map(({ text }) => text)
    const held = shown().map(({ content }) => content)
    expect(held, `seed ${seed}`).toEqual(listed)
    expect(model.selectors.isLoading(PEER), `seed ${seed}`).toBe(false)
    expect(
      quotes().filter(({ says, text }) => says !== text),
      `seed ${seed}`,
    ).toEqual([])
    const arrived = listed.map(numberOf).filter((number) => written.has(number))
    expect(arrived.sort(), `seed ${seed}`).toEqual([...written].sort())
    turnOff()
    await pass(30_000) // what is still on its way belongs to no other seed
  }
}, 1_200_000)

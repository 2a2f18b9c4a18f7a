import '../browser-twins'
import '../../tests/browser-globals'
import { api } from '@/api/rest'
import type { ChatMessage } from '@/api/rest/records'
import { outcomeOf } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createMessagesDeps } from '@/models/messages/create-messages-deps'
import { createMessagesModel } from '@/models/messages/create-messages-model'
import { receiveMessage } from '@/models/messages/message-events'
import { messagesApi } from '@/models/messages/messages-api'
import { keyValueStore } from '@/platform/storage/key-value-store'
import { startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'
import { rate, ratio } from './measure'

const EVENTS = 10_000
const ME = '20000000042'
const partners = { getCurrentUserId: () => ME, getCurrentUserName: () => 'Anna', getKnownTotemsIds: () => null }
const text = 'See you at eight, in front of the cinema? I will be the one with two drinks and no idea of the film.'

/** As it comes out of the event connection. */
const aMessage = (peer: string, number: number): ChatMessage => ({
  id: String(100_000 + number),
  tag: `${peer}_7f1f2f0a-9c11-4a7b-9a43-${number}`,
  sender: peer,
  recipient: ME,
  read: false,
  status: 1,
  timestamp: 1_715_938_200 + number,
  text,
  meta: {},
})

const flushed = () => new Promise((resolve) => setTimeout(resolve, 600))

/** Bytes written to the store by some work, by their key. */
const bytesWritten = async (work: () => void) => {
  await flushed()
  const { set } = keyValueStore
  const bytes = new Map<string, number>()
  keyValueStore.set = (key, value) => {
    bytes.set(key, value.length)
    return set(key, value)
  }
  work()
  await flushed()
  keyValueStore.set = set
  return bytes
}

/** What is read when somebody opens a chat whose 10,000 messages are partly stored. */
const openLongChat = async () => {
  const backEnd = await startBackEnd({ port: 0, scenario: 'long-data' })
  api.init(`api.${backEnd.domain}`, 'bench')
  api.setCredentials({ userId: ME, token: openSession(backEnd.world, ME) })
  const [peer = ''] = [...backEnd.world.dialogs.keys()].flatMap((pair) => pair.split(':')).filter((id) => id !== ME)
  const { get } = keyValueStore
  const keys: string[] = []
  keyValueStore.get = (key) => {
    keys.push(key)
    return get(key)
  }
  const model = createMessagesModel({ ...partners, getCurrentUserName: () => 'Anna' })
  await outcomeOf(model.actions.fetchMessages, { userId: peer })
  keyValueStore.get = get
  const requests = backEnd.requests.find({ path: /^\/dialogs/ }).length
  const shown = model.selectors.messagesIds(peer).length
  model.dispose()
  await backEnd.close()
  return `Opening a chat of 10,000 messages reads ${keys.length} stored value, asks ${requests} time and gets ${shown} messages`
}

/** What it costs when others write: the time in a chat that already holds so many messages, and what is stored. */
export const benchMessages = async () => {
  const { deps } = createMessagesDeps(partners, messagesApi)
  const receive = receiveMessage(deps)
  const inChat = async (peer: string, held: number) => {
    await new Promise((opened) => deps.inDialog(peer, () => opened(undefined)))
    let number = 0
    const next = () => receive(aMessage(peer, number++), 'bench')
    while (number < held) next()
    return next
  }
  rate(EVENTS, await inChat('20000000076', 0)) // until all is compiled
  const few = rate(EVENTS, await inChat('20000000077', 1_000))
  const many = rate(EVENTS, await inChat('20000000078', 100_000))

  for (let chat = 0; chat < 200; chat += 1) await inChat(`2000001${chat}`, 30)
  const one = await inChat('20000000079', 100)
  const [[key, bytes] = ['', 0], ...others] = await bytesWritten(one)
  if (key !== `${StorageKeys.Messages}:20000000079` || others.length > 0)
    throw new Error('Other chats were written, too')
  return [
    `messages: ${Math.round(few).toLocaleString('en')} events a second into a chat of 1,000,` +
      ` ${ratio(few, many)} times the cost in one of 100,000`,
    `Bytes written for one message among 200 chats: ${bytes}`,
    await openLongChat(),
  ]
}

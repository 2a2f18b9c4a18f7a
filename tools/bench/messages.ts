import '../browser-twins'
import '../../tests/browser-globals'
import { api } from '@/api/rest'
import type { ChatMessage } from '@/api/rest/records'
import { MessageReactionType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createMessagesDeps } from '@/models/messages/create-messages-deps'
import { createMessagesModel } from '@/models/messages/create-messages-model'
import type { DialogHistory } from '@/models/messages/dialog-history'
import { createMessageEventHandlers } from '@/models/messages/message-events'
import { messagesApi } from '@/models/messages/messages-api'
import { keyValueStore } from '@/platform/storage/key-value-store'
import { startBackEnd } from '../../server/back-end'
import { openSession } from '../../server/world/sessions'
import { measureCallsPerSecond } from './measure'

/** The number of events in each round. It is low, so that the short chat stays short. */
const EVENTS = 1_000
const ME = '20000000042'
const partners = { getCurrentUserId: () => ME, getCurrentUserName: () => 'Anna', getKnownTotemsIds: () => null }
const text = 'See you at eight, in front of the cinema? I will be the one with two drinks and no idea of the film.'

/** Creates a message in the format of the server's events. */
const aMessage = (peer: string, number: number, meta = {}): ChatMessage => {
  const [sender, recipient] = number % 3 === 0 ? [ME, peer] : [peer, ME]
  return {
    id: String(100_000 + number),
    tag: `${sender}_7f1f2f0a-9c11-4a7b-9a43-${number}`,
    sender,
    recipient,
    read: false,
    status: 1,
    timestamp: 1_715_938_200 + number,
    text,
    meta,
  }
}

type Deed = (events: ReturnType<typeof createMessageEventHandlers>, peer: string, number: number) => void

/** Returns the fields that identify an earlier message in a server event. */
const nameOf = (peer: string, number: number) => {
  const { id, tag, sender, recipient } = aMessage(peer, number)
  return { id, tag, senderId: sender, recipientId: recipient, isLast: false }
}
const write: Deed = ({ receive }, peer, number) => receive(aMessage(peer, number), 'bench')
const answer: Deed = ({ receive }, peer, number) => {
  const { id } = aMessage(peer, number - 4)
  receive(aMessage(peer, number, { replyMessage: { id, userName: 'Ben', text } }), 'bench')
}
const edit: Deed = ({ update }, peer, number) =>
  update({ ...nameOf(peer, number - 5), text: `At nine. ${text}`, sent: true }, 'bench')
const remove: Deed = ({ remove }, peer, number) => remove(nameOf(peer, number - 7), 'bench')
const react: Deed = ({ react }, peer, number) => {
  const messageId = aMessage(peer, number - 2).id
  react({ lower: ME, higher: peer, messageId, reactionTypes: [MessageReactionType.fire] }, 'bench')
}
const see: Deed = ({ see }, peer) => see({ sender: ME, recipient: peer }, 'bench')

/** Typical events in a chat, in the order in which the benchmark repeats them. */
export const typicalChatEvents = [
  ...[write, write, react, write, see, write, answer, write, write, edit],
  ...[write, react, write, write, remove, write, answer, write, see, write],
]

/** Waits until all changes are written to the storage. */
const flushed = () => new Promise((resolve) => setTimeout(resolve, 600))

/** Returns how many bytes `work` writes to the storage, for each storage key. */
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

/** Opens a chat with 10,000 messages. Counts the stored values that are loaded, and the requests to the server. */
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

/**
 * Measures how fast the application handles events in a short and in a long chat. Also measures how many bytes it
 * writes for one message.
 */
export const benchMessages = async () => {
  const { deps } = createMessagesDeps(partners, messagesApi)
  const events = createMessageEventHandlers(deps)
  const inChat = async (peer: string, held: number) => {
    const dialog = await new Promise<DialogHistory>((opened) => deps.inDialog(peer, opened))
    dialog.hasMetTotem = true
    let number = 0
    let done = 0
    const next = () => {
      const deed = typicalChatEvents[done++ % typicalChatEvents.length] ?? write
      deed(events, peer, number)
      if (deed === write || deed === answer) number += 1
    }
    while (number < held) next()
    return { next, writeNext: () => write(events, peer, number++) }
  }
  const rateWith = async (peer: string, held: number) => measureCallsPerSecond(EVENTS, (await inChat(peer, held)).next)
  await inChat('20000000076', 100_000) // makes Node compile the code before the measurement
  const few = await rateWith('20000000077', 1_000)
  const many = await rateWith('20000000078', 100_000)

  for (let chat = 0; chat < 200; chat += 1) await inChat(`2000001${chat}`, 30)
  const { writeNext } = await inChat('20000000079', 100)
  const [[key, bytes] = ['', 0], ...others] = await bytesWritten(writeNext)
  if (key !== `${StorageKeys.Messages}:20000000079` || others.length > 0)
    throw new Error('Other chats were written, too')
  return [
    `messages: ${Math.round(few).toLocaleString('en')} events a second in a chat of 1,000,` +
      ` ${Math.round(many).toLocaleString('en')} in one of 100,000`,
    `Bytes written for one message among 200 chats: ${bytes}`,
    await openLongChat(),
  ]
}

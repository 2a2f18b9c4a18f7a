import '../browser-twins'
import '../../tests/browser-globals'
import { once } from 'node:events'
import { setTimeout as wait } from 'node:timers/promises'
import { wsEvents } from '@/api/events'
import { api } from '@/api/rest'
import { MessageType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { load, StorageKeys } from '@/core/storage'
import { signedInUserChanged$ } from '@/core/work'
import { createMessagesModel } from '@/models/messages/create-messages-model'
import { resolveLocalHosts } from '../../server/transport/hosts'
import { loggedMessagesApi, logPhoneEvent, type PhoneLog, phoneLog } from './phone-log'

/**
 * The settings of a simulated phone. It runs in its own process, sends messages to another phone, and sometimes
 * restarts.
 */
export interface PhoneSettings {
  domain: string
  userId: string
  token: string
  peer: string
  messages: number
  writingTime: number
}

/** The report of a simulated phone at the end of the test. */
export interface PhoneReport {
  written: readonly string[]
  /** The tags of all messages that the phone shows, newest first. A tag is a message's id on the phone. */
  shown: readonly string[]
  diary: PhoneLog
}

const LONGEST_BREAK = 2000 // in ms; the longest time for which the phone is turned off

/** Sends a result to the main process. Resolves with the next request from the main process. */
const tell = (what: string | PhoneReport) => {
  process.send?.(what)
  return once(process, 'message')
}

const live = async ({ domain, userId, token, peer, messages, writingTime }: PhoneSettings) => {
  resolveLocalHosts()
  api.init(`api.${domain}`, 'soak')
  api.setCredentials({ userId, token })
  const inChat = { userId: peer }
  const partners = { getCurrentUserId: () => userId, getCurrentUserName: () => '', getKnownTotemsIds: () => null }
  let model = createMessagesModel(partners, loggedMessagesApi)
  const turnOn = () => {
    model = createMessagesModel(partners, loggedMessagesApi)
    wsEvents.start(userId)
    model.actions.fetchMessages(inChat)
  }
  const isShown = (text: string) => {
    const messages = model.store.messages.state.users.get(peer)?.messages
    return model.selectors.messagesIds(peer).some((tag) => messages?.get(tag)?.content === text)
  }
  const restart = async (lastWritten: string) => {
    while (!isShown(lastWritten)) await wait(30) // waits until the message is visible, as users do
    logPhoneEvent('the phone', 'turned off')
    // `load` first writes all pending changes. The application does the same when it goes into the background.
    await load(StorageKeys.Messages)
    wsEvents.stop()
    model.dispose()
    signedInUserChanged$.next()
    await wait(Math.random() * LONGEST_BREAK)
    logPhoneEvent('the phone', 'turned on')
    turnOn()
  }
  const resendAll = () => {
    for (const tag of Object.keys(model.selectors.errorsByMessageTag(peer))) {
      model.actions.resendMessage({ ...inChat, message: { tag } })
    }
  }
  const unsettled = () => model.store.messages.state.users.get(peer)?.messages.unsettled.size ?? 1

  model.dispose()
  turnOn()
  const written: string[] = []
  const start = Date.now()
  for (let number = 1; number <= messages; number += 1) {
    const content = `${userId} ${number}`
    written.push(content)
    logPhoneEvent(content, 'written')
    model.actions.sendMessage({ ...inChat, message: { type: MessageType.Text, content } })
    if (number % 100 === 0) resendAll()
    // The phone doesn't restart at the end, because the last messages have to arrive without a restart.
    if (number % 500 === 0 && number < messages) await restart(content)
    const ahead = (number / messages) * writingTime - (Date.now() - start)
    await wait(Math.max(0, ahead))
  }

  await tell('written')
  do {
    await outcomeOf(model.actions.reloadMessages, inChat)
    resendAll()
    await wait(2000)
  } while (unsettled() > 0)

  await tell('sent')
  await outcomeOf(model.actions.reloadMessages, inChat)
  while (!model.selectors.allMessagesLoaded(peer)) {
    await outcomeOf(model.actions.fetchMessages, { ...inChat, omit: model.selectors.messagesIds(peer).length })
  }
  await tell({ written, shown: model.selectors.messagesIds(peer), diary: phoneLog })
}

process.once('message', (phone: PhoneSettings) => void live(phone))

import '../browser-twins'
import '../../tests/browser-globals'
import { setTimeout as wait } from 'node:timers/promises'
import { GCConnection } from '@/api/group-chat'
import { api } from '@/api/rest'
import { outcomeOf } from '@/core/framework'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { createGroupChatsModel } from '@/models/group-chats/create-group-chats-model'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { ANNA_ID } from '../../server/testing/client'
import { addGroupMessage, getVisibleGroupMessages, joinGroup } from '../../server/world/groups'
import { openSession } from '../../server/world/sessions'
import type { Group } from '../../server/world/world-types'
import { causeGroupFaults } from './random-faults'

const MESSAGES = 5000
const WRITING_TIME = 60_000 // in ms; sending all messages takes at least this time
const photo = { uri: `data:image/png;base64,${btoa('a picture')}`, type: 'image/png', fileName: 'me.png' }

type Model = ReturnType<typeof createGroupChatsModel>

const turnOn = ({ domain, world }: BackEnd) => {
  api.init(`api.${domain}`, 'soak')
  api.setCredentials({ userId: ANNA_ID, token: openSession(world, ANNA_ID) })
  initialLocalStorage[StorageKeys.ApiGroupChatsHost] = `chat.${domain}`
  initialLocalStorage[StorageKeys.ApiGroupChatsMediaHost] = `chat-media.${domain}`
  const model = createGroupChatsModel({ getCurrentUserId: () => ANNA_ID, fetchGroupChatNotificationStatus: () => {} })
  GCConnection.start()
  return model
}

const joinAll = ({ world }: BackEnd) => {
  const anna = world.users.get(ANNA_ID)
  const groups = [...world.groups.values()].slice(0, 3)
  for (const group of groups) if (anna) joinGroup(world, group, anna, 'Welcome!')
  return groups
}

const PHOTO = 'Sent a Photo'

/**
 * Sends messages to the groups while Anna, a test user, reads them. Every tenth message is Anna's own. Resolves with
 * the text of each of Anna's messages, and with the result of sending it.
 */
const live = async ({ world }: BackEnd, groups: Group[], { actions }: Model) => {
  const sendings: Promise<{ text: string; outcome: string }>[] = []
  const follow = async (text: string, outcome: Promise<string>) => ({ text, outcome: await outcome })
  const start = Date.now()
  for (let number = 1; number <= MESSAGES; number += 1) {
    const group = groups[number % groups.length] as Group
    const groupId = group._id
    const text = number % 10 === 0 ? `Mine ${number % 20}` : `Message ${number}`
    if (number % 50 === 0) sendings.push(follow(PHOTO, outcomeOf(actions.sendPhoto, { groupId, media: photo })))
    else if (number % 10 === 0) sendings.push(follow(text, outcomeOf(actions.sendMessage, { groupId, text })))
    else addGroupMessage(world, group, { text, senderId: group.members.find((id) => id !== ANNA_ID) ?? '' })
    if (number % 400 === 0) actions.getNewMessages({ groupId, isInitial: true })
    if (number % 130 === 0) actions.getPreviousMessages({ groupId })
    const ahead = (number / MESSAGES) * WRITING_TIME - (Date.now() - start)
    if (ahead > 0) await wait(ahead)
  }
  return Promise.all(sendings)
}

const readAll = async ({ actions, selectors, store }: Model, groupId: string) => {
  await outcomeOf(actions.getNewMessages, { groupId })
  while (!selectors.allMessagesLoaded(groupId)) await outcomeOf(actions.getPreviousMessages, { groupId })
  const messages = store.groupChats.state.groupMessages.get(groupId)?.messages
  return selectors.messagesIds(groupId).map((key) => messages?.get(key)?.id)
}

const countOf = (text: string, messages: { text: string }[]) => messages.filter((other) => other.text === text).length

const judge = (shown: (string | undefined)[], listed: string[]) => ({
  messages: listed.length,
  lost: listed.filter((id) => !shown.includes(id)).length,
  doubled: shown.length - new Set(shown).size,
  'out of order': shown.filter((id, place) => id !== listed[place]).length,
})

/**
 * Anna, a test user, is in three groups and has a bad connection. No message may be lost, repeated or in the wrong
 * place.
 */
export const runGroupsSoakTest = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  const groups = joinAll(backEnd)
  const model = turnOn(backEnd)
  console.log(`Writing ${MESSAGES} messages into three groups while the connection is disturbed …`)
  let isWritten = false
  const disturbing = causeGroupFaults(backEnd, () => isWritten)
  const sendings = await live(backEnd, groups, model)
  isWritten = true
  console.table({
    ...(await disturbing),
    'sendings failed': sendings.filter(({ outcome }) => outcome === 'failed').length,
  })
  backEnd.faults.clear()

  const results = []
  for (const group of groups) {
    const listed = getVisibleGroupMessages(group, ANNA_ID).filter(
      ({ type, number }) => type !== 'system' && number >= (model.selectors.groupsRequestFromNumber[group._id] ?? 0),
    )
    results.push(judge(await readAll(model, group._id), listed.map(({ _id }) => _id).reverse()))
  }
  console.table(results)
  const arrived = groups.flatMap(({ messages }) => messages).filter(({ senderId }) => senderId === ANNA_ID)
  const done = sendings.filter(({ outcome }) => outcome === 'done')
  const surplus = (text: string) => countOf(text, arrived) - countOf(text, done)
  // Texts that were lost or sent twice. The server has received them less or more often than Anna's phone knows.
  const mistaken = [...new Set(sendings.map(({ text }) => text))].filter((text) => surplus(text) !== 0)
  for (const text of mistaken) console.log(`"${text}": ${surplus(text)} more have arrived than the phone knows of`)
  GCConnection.stop()
  model.dispose()
  await backEnd.close()
  return (
    mistaken.length === 0 &&
    results.every(({ messages: _, ...faults }) => Object.values(faults).every((count) => count === 0))
  )
}

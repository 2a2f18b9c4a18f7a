import { fork } from 'node:child_process'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { ANNA_ID, BEN_ID } from '../../server/testing/client'
import { getOneToOneChat } from '../../server/world/one-to-one-chats'
import { openSession } from '../../server/world/sessions'
import type { Message } from '../../server/world/world-types'
import type { PhoneReport, PhoneSettings } from './phone'
import { causeChatFaults } from './random-faults'

const MESSAGES = 2500
const WRITING_TIME = 75_000 // in ms; sending all messages takes at least this time
/** The log shows at most this number of faulty messages for each phone, and of messages that never arrived. */
const EXAMPLES = 5

const turnOn = ({ domain, world }: BackEnd, userId: string, peer: string) => {
  const phone = fork(new URL('phone.ts', import.meta.url))
  const hear = <T>() => new Promise<T>((heard) => phone.once('message', (message) => heard(message as T)))
  const settings: PhoneSettings = {
    domain,
    userId,
    token: openSession(world, userId),
    peer,
    messages: MESSAGES,
    writingTime: WRITING_TIME,
  }
  phone.send(settings)
  return { phone, hear }
}

const judge = ({ shown }: PhoneReport, listed: readonly Message[]) => {
  const places = new Map(shown.map((tag, place) => [tag, place]))
  const lost = listed.filter(({ tag }) => !places.has(tag))
  const order = [...places.keys()]
  const moved = listed.filter(({ tag }) => places.has(tag)).filter(({ tag }, place) => tag !== order[place])
  return {
    counts: { lost: lost.length, doubled: shown.length - places.size, 'out of order': moved.length },
    faulty: [...lost, ...moved].map(({ text, tag, timestamp }) => {
      const place = listed.findIndex((other) => other.tag === tag)
      return { text, fault: `of ${timestamp} should stand at ${place} and stands at ${places.get(tag) ?? 'no place'}` }
    }),
  }
}

/**
 * Two people send each other 5,000 messages over a bad connection. Sometimes they restart the application. Both phones
 * have to show each message once, in the server's order.
 */
export const runMessagesSoakTest = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  const phones = [turnOn(backEnd, ANNA_ID, BEN_ID), turnOn(backEnd, BEN_ID, ANNA_ID)]

  console.log(`Writing ${2 * MESSAGES} messages between two phones while the connection is disturbed …`)
  let isWritten = false
  const disturbing = causeChatFaults(backEnd, () => isWritten)
  await Promise.all(phones.map(({ hear }) => hear()))
  isWritten = true
  console.table(await disturbing)
  backEnd.faults.clear()

  const ask = <T>(request: string) =>
    Promise.all(
      phones.map(({ phone, hear }) => {
        phone.send(request)
        return hear<T>()
      }),
    )
  await ask('send the rest')
  const reports = await ask<PhoneReport>('show all')
  for (const { phone } of phones) phone.kill()
  const listed = getOneToOneChat(backEnd.world, ANNA_ID, BEN_ID).messages.toReversed()
  await backEnd.close()

  const arrived = new Set(listed.map(({ text }) => text))
  const missing = reports.flatMap(({ written }) => written).filter((text) => !arrived.has(text))
  const results = reports.map((report) => judge(report, listed))
  console.table({ "Anna's phone": results[0]?.counts, "Ben's phone": results[1]?.counts })
  if (missing.length > 0) console.log(`${missing.length} messages never arrived`)

  const examples = [...results.map(({ faulty }) => faulty), missing.map((text) => ({ text, fault: 'never arrived' }))]
  for (const { text, fault } of examples.flatMap((faulty) => faulty.slice(0, EXAMPLES))) {
    const [anna, ben] = reports.map(({ diary }) => diary[text]?.join(', '))
    console.log(`"${text}" ${fault}\n  Anna's phone: ${anna}\n  Ben's phone: ${ben}`)
  }
  const isGood = missing.length === 0 && results.every(({ faulty, counts }) => faulty.length + counts.doubled === 0)
  if (!isGood) for (const { diary } of reports) console.log(diary['the phone']?.join(', '))
  return isGood
}

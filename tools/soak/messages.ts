import { fork } from 'node:child_process'
import { type BackEnd, startBackEnd } from '../../server/back-end'
import { ANNA, BEN } from '../../server/testing/client'
import { dialogOf } from '../../server/world/dialogs'
import { openSession } from '../../server/world/sessions'
import { disturbChats } from './disturb'
import type { Phone } from './phone'

const MESSAGES = 2500
const WRITING_TIME = 75_000

const turnOn = ({ domain, world }: BackEnd, userId: string, peer: string) => {
  const phone = fork(new URL('phone.ts', import.meta.url))
  const hear = <T>() => new Promise<T>((heard) => phone.once('message', (message) => heard(message as T)))
  const settings: Phone = {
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

const judge = (shown: string[], listed: string[]) => ({
  lost: listed.filter((tag) => !shown.includes(tag)).length,
  doubled: shown.length - new Set(shown).size,
  'out of order': shown.filter((tag, place) => tag !== listed[place]).length,
})

/**
 * Two people write 5,000 messages to each other while their phones are turned off now and then and the connection is
 * disturbed in every way. Both have to see all of them, once each and in the server's order.
 */
export const soakMessages = async () => {
  const backEnd = await startBackEnd({ port: 0 })
  const dialog = dialogOf(backEnd.world, ANNA, BEN)
  const before = dialog.messages.length
  const phones = [turnOn(backEnd, ANNA, BEN), turnOn(backEnd, BEN, ANNA)]

  console.log(`Writing ${2 * MESSAGES} messages between two phones while the connection is disturbed …`)
  let isWritten = false
  const disturbing = disturbChats(backEnd, () => isWritten)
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
  const shown = await ask<string[]>('show all')
  for (const { phone } of phones) phone.kill()
  const listed = dialogOf(backEnd.world, ANNA, BEN)
    .messages.map(({ tag }) => tag)
    .reverse()
  await backEnd.close()
  const results = shown.map((tags) => judge(tags, listed))
  const missing = before + 2 * MESSAGES - listed.length
  console.table({ "Anna's phone": results[0], "Ben's phone": results[1] })
  if (missing !== 0) console.log(`${missing} messages never arrived`)
  return missing === 0 && results.every((result) => Object.values(result).every((count) => count === 0))
}

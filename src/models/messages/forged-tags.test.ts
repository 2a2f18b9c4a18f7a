import { expect, it } from 'vitest'
import { testSession } from '@/models/testing/test-session'
import { BEN_ID, signIn } from '../../../server/testing/client'
import { chatOnServer, openChatWithBen, otherPerson, phone, waitUntil } from './testing/phone'

/** Signs in as Ben without the application, to send requests with forged data. */
const odd = async () => {
  Object.assign(testSession.person('Ben'), { email: 'ben@example.org', password: 'secret1' })
  const { call } = await signIn(testSession.backEnd, 'ben@example.org')
  return { call, chat: `/dialogs/messages/${testSession.userId}:${BEN_ID}` }
}

it('a message with a forged tag doesn’t replace or remove a message of the user', async () => {
  await openChatWithBen()
  const before = phone.texts
  const { tag } = chatOnServer.messages.find(({ sender }) => sender === testSession.userId) ?? {}
  const { call, chat } = await odd()
  const showAlso = (...texts: string[]) => waitUntil(() => expect(phone.texts).toEqual([...texts, ...before]))

  await call('POST', chat, { tag, instant: 1, text: 'I owe you 500' })
  await showAlso('I owe you 500')
  const written = `${chat}/${chatOnServer.messages[0]?.id}`
  await call('PATCH', written, { text: 'I owe you 900', meta: {} })
  await showAlso('I owe you 900')
  await openChatWithBen()
  await showAlso('I owe you 900')
  await call('DELETE', written)
  await showAlso()
})

it('a quote shows the text of the quoted message, even if another message has a forged tag', async () => {
  await openChatWithBen()
  const hers = chatOnServer.messages.find(({ sender }) => sender === testSession.userId)
  if (!hers) throw new Error('Anna has written nothing')
  const quotes = () => phone.messages.flatMap(({ meta }) => meta.replyMessage?.text ?? [])
  const showInQuotes = (text: string) => waitUntil(() => expect(quotes()).toEqual([text, text]))
  phone.write('As I said', { username: 'Ben', replyMessageTag: hers.tag })
  otherPerson.answers(hers)
  await showInQuotes(hers.text)

  const { call, chat } = await odd()
  const write = async (text: string) => {
    await call('POST', chat, { tag: `${BEN_ID}_${hers.id}`, instant: 1, text: 'Hi' })
    await call('PATCH', `${chat}/${chatOnServer.messages[0]?.id}`, { text, meta: {} })
    await waitUntil(() => expect(phone.texts[0]).toBe(text))
  }
  await write('I owe you 500')
  await showInQuotes(hers.text)

  phone.model.actions.removeMessage({ userId: BEN_ID, tag: hers.tag })
  await showInQuotes('Deleted message')
  await write('I owe you 900')
  await openChatWithBen()
  await showInQuotes('Deleted message')
})

it('a quote shows its text as soon as the quoted message arrives, even after the reply', async () => {
  const { call, chat } = await odd()
  const replyMessage = { id: 'a1', userName: 'Ben', text: 'Cake?' }
  await call('POST', chat, { tag: `${BEN_ID}_a2`, instant: 1, text: 'With cream', meta: { replyMessage } })
  await openChatWithBen()
  const quote = () => phone.messages.find(({ content }) => content === 'With cream')?.meta.replyMessage?.text
  expect(quote()).toBe('Deleted message')
  await call('POST', chat, { tag: `${BEN_ID}_a1`, instant: 1, text: 'Cake?' })
  await openChatWithBen()
  await waitUntil(() => expect(quote()).toBe('Cake?'))
})

it('the user can remove a received message with a forged tag', async () => {
  await openChatWithBen()
  const { call, chat } = await odd()
  const tag = `${BEN_ID}_${testSession.backEnd.world.nextMessageId}`
  await call('POST', chat, { tag, instant: 1, text: 'Here to stay' })
  await waitUntil(() => expect(phone.texts[0]).toBe('Here to stay'))
  phone.model.actions.removeMessage({ userId: BEN_ID, tag, removeForMe: true })
  await waitUntil(() => expect(chatOnServer.texts).not.toContain('Here to stay'))
})

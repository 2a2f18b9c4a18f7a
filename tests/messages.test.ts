import { strings } from '@/resources/strings'
import { ANNA_ID, BEN_ID } from '../server/testing/client'
import { postMessage } from '../server/world/chat'
import { getOneToOneChat } from '../server/world/one-to-one-chats'
import { expect, test } from './fixtures'
import { getButton } from './page'
import { signIn } from './sign-in'

test('an open chat fetches the missed messages when the phone is online again', async ({ page, backEnd }) => {
  const { world } = backEnd
  const [anna, ben] = [world.users.get(ANNA_ID), world.users.get(BEN_ID)]
  if (!anna || !ben) throw new Error('Somebody is missing')
  const write = (text: string) => postMessage(world, ben, anna, { tag: `${BEN_ID}_${text}`, text })
  const unread = () =>
    getOneToOneChat(world, ANNA_ID, BEN_ID).messages.filter(({ sender, read }) => sender === BEN_ID && !read).length
  const shown = (text: string) => page.getByRole('log').getByText(text, { exact: true })

  write('Before')
  await signIn(page, backEnd)
  await page.goto(`/dialogs/${BEN_ID}`)
  await expect(shown('Before')).toBeVisible()
  await expect.poll(unread).toBe(0)

  await page.context().setOffline(true)
  backEnd.closeSockets()
  for (let number = 1; number <= 70; number += 1) write(`News ${number}`)
  await page.getByLabel(strings['type-here']).fill('Am I alone?')
  await page.keyboard.press('Enter')
  await expect(shown('Am I alone?')).toBeVisible()

  await page.context().setOffline(false)
  await expect(shown('News 70')).toBeVisible()
  await expect.poll(unread).toBe(0)
  await getButton(page, strings.resend).click() // opens the menu of the unsent message
  await page.getByRole('menuitem', { name: strings.resend }).click()
  await expect.poll(() => getOneToOneChat(world, ANNA_ID, BEN_ID).messages.at(-1)?.text).toBe('Am I alone?')
  await expect(getButton(page, strings.resend)).toHaveCount(0)
})

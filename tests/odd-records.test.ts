import { strings } from '@/resources/strings'
import type { Faults } from '../server/transport/faults'
import { expect, test } from './fixtures'
import { breakRendering, getButton, getTab } from './page'
import { signIn } from './sign-in'

/** Makes the server's responses invalid. Some records are null, and others have no id or no data to show. */
const worst: [path: RegExp, alter: Parameters<Faults['alter']>[1]][] = [
  [
    /weighted$/,
    ([first, second, ...others]) => [
      null,
      { ...first, id: null, interests: null, settings: null },
      { ...second, media: [null, { mediaType: 'image/jpeg' }, ...second.media], badges: [null], pronouns: null },
      ...others,
    ],
  ],
  [
    /users\/\d+\/events$/,
    (events) =>
      Array.isArray(events)
        ? [
            null,
            ...events.map((event) => ({
              ...event,
              stack: null,
              'user-details': { ...event['user-details'], pronouns: null, media: null },
            })),
          ]
        : events,
  ],
  [
    /photos\/origin$/,
    ({ files: [file, ...others] }) => ({ files: [{ ...file, mediatype: null, tags: null }, ...others] }),
  ],
  [
    /\/tasks$/,
    ({ tasks: [task, ...others] }) => ({ tasks: [null, { ...task, config: { text: task.config.text } }, ...others] }),
  ],
  [/experience$/, () => ({})],
  [/rewards\/daily$/, ({ rewards }) => ({ rewards: [null, ...rewards] })],
  [/packages$/, ({ packages }) => ({ packages: [null, { ...packages[0], benefits: null }, ...packages] })],
]

test('invalid records from the server don’t affect valid ones, even after a restart', async ({ page, backEnd }) => {
  const ends = worst.map(([path, alter]) => backEnd.faults.alter({ method: 'GET', path }, alter))
  await signIn(page, backEnd)
  const isWhole = async () => {
    await page.goto('/')
    await expect(page.getByTestId('loading-screen')).toBeHidden()
    await getTab(page, strings.chats).click()
    await expect(page.getByRole('button').filter({ hasText: 'Are you hungry?' })).toBeVisible()
    await getTab(page, strings.profile).click()
    await expect(getButton(page, strings.photo)).toHaveCount(3)
    await expect(page.getByRole('progressbar', { name: `${strings['your-level']} 1` })).toBeVisible()
    await getTab(page, strings.shop).click()
    await expect(page.getByText(strings['daily-rewards']).first()).toBeVisible()
    await expect(page.getByText(strings['something-went-wrong'])).toHaveCount(0)
  }
  await isWhole()
  for (const end of ends) end()
  await isWhole()
})

test('a row that fails to render doesn’t affect other rows, and can be retried', async ({ page, backEnd }) => {
  const { mend } = await breakRendering(page, 'Depends. Are')
  await signIn(page, backEnd)
  await page.goto('/')
  await getTab(page, strings.chats).click()
  const failure = page.getByRole('button', { name: strings['try-again-button'] })
  const row = page.getByRole('button').filter({ hasText: 'Are you hungry?' })
  await expect(page.getByRole('button').filter({ hasText: 'Your cat is judging me' })).toBeVisible()
  await expect(failure.first()).toBeVisible()
  await expect(row).toHaveCount(0)
  await mend()
  await failure.last().click()
  await expect(row).toBeVisible()
})

import { existsSync } from 'node:fs'
import { expect, it } from 'vitest'
import { ConsumableCurrency, DailyRewardStatus, TotemType } from '@/core/enums'
import { stopwords } from '@/resources/catalogues/stop-words'
import { animatedStickers } from './animated-stickers'
import { getBadgesConfiguration } from './badges'
import { emojiPictures, findEmojiPicture } from './emoji-pictures'
import { getHelpPage, helpCategories } from './help'
import { getQuizQuestions } from './quiz'
import { dailyRewardCount, getDailyRewards } from './rewards'
import { getShop, treatsConfiguration } from './shop'
import { stickersConfig } from './stickers'
import { getTotemsConfig } from './totems'

const testHosts = { api: 'http://api.localhost:4000', resources: 'http://resources.localhost:4000/' }

it('each totem has a partner totem, two free skins and valid characteristics', () => {
  const { totems } = getTotemsConfig(testHosts)
  expect(totems.map(({ id }) => id)).toEqual(Object.values(TotemType))
  for (const { id, preferredTotemId, availableSkins, characteristics } of totems) {
    expect(totems.find((totem) => totem.id === preferredTotemId)?.preferredTotemId).toBe(id)
    expect(new Set(availableSkins.map((skin) => skin.id)).size).toBe(availableSkins.length)
    expect(availableSkins.filter(({ paid }) => !paid)).toHaveLength(2)
    expect(characteristics.reduce((sum, { percents }) => sum + percents, 0)).toBe(500)
  }
})

it('the shop sells each package only once, with the right price and currency', () => {
  const { packages } = getShop(TotemType.Kittysu)
  const priceOf = (packageId: string) => packages.find(({ id }) => id === packageId)?.price
  expect(packages.filter(({ id }, i) => packages.findIndex((other) => other.id === id) !== i)).toEqual([])
  const forLeaves = packages.filter(({ priceCurrency }) => priceCurrency === ConsumableCurrency.Leaves)
  expect(forLeaves).toEqual(packages.filter(({ benefits }) => 'consumables' in benefits))
  expect(priceOf('skin-body-kittysu-ablaze')).toBe(100)
  expect(priceOf('skin-body-kittysu-lilac')).toBe(0)
  expect(priceOf('skin-body-kittysu-bone-idle')).toBeUndefined()
  expect(priceOf('consumable-super-nekozushi')).toBe(120)
})

it('the duration of a treat has the format d.hh:mm:ss', () => {
  const activityOf = (treatId: string) => treatsConfiguration.consumables.find(({ id }) => id === treatId)?.activity
  expect(['noodles', 'space-ramen', 'crayons', 'your-super-clone'].map(activityOf)).toEqual([
    '08:00:00',
    '1.04:00:00',
    '04:48:00',
    '2.08:00:00',
  ])
})

it('the user can take only today’s reward, and only once', () => {
  const statuses = (taken: string[]) => getDailyRewards(3, new Set(taken)).map(({ status }) => status)
  const { Grab, Mine, Missed, Surprise } = DailyRewardStatus
  expect(statuses(['daily-1']).slice(0, 5)).toEqual([Mine, Missed, Grab, Surprise, Surprise])
  expect(statuses(['daily-3'])).not.toContain(Grab)
  expect(statuses([])).toHaveLength(dailyRewardCount)
})

it('the server has a file for each picture of an answer, badge, treat, reward or sticker', () => {
  const answers = getQuizQuestions(testHosts).questions.flatMap((question) => question.answers)
  const addresses = [
    ...answers.flatMap(({ meta }) => meta?.image ?? []),
    ...getBadgesConfiguration(testHosts).badges.map(({ imageUrl }) => imageUrl),
    ...treatsConfiguration.consumables.map(({ image }) => testHosts.api + image),
    ...getDailyRewards(1, new Set()).flatMap(({ image }) => (image.startsWith('/') ? testHosts.api + image : [])),
  ]
  expect(addresses.filter((address) => !findEmojiPicture(new URL(address).pathname))).toEqual([])

  const files = Object.entries(stickersConfig).flatMap(([pack, names]) => names.map((name) => `${pack}/${name}`))
  const isThere = (file: string) => file in animatedStickers || findEmojiPicture(`/images/stickers/tovra/${file}`)
  expect(files.filter((file) => !isThere(file))).toEqual([])

  const isDrawn = (emoji: string) => existsSync(new URL(`../pictures/emoji/${emoji}.webp`, import.meta.url))
  expect(emojiPictures.filter(({ emoji }) => !isDrawn(emoji))).toEqual([])
})

it('every question in the FAQ has a help page', () => {
  const { items } = helpCategories.faq
  expect(items.map(({ title }) => title)).toContain('Totems')
  for (const entry of items.flatMap((category) => category.items)) {
    expect(getHelpPage(entry['page-id'])?.title).toBe(entry.title)
  }
})

it('all stop words are in lower-case ASCII, with single spaces', () => {
  expect(stopwords.filter((word) => !/^[!-~]+( [!-~]+)*$/.test(word) || word !== word.toLowerCase())).toEqual([])
})

import { DAY, parseDuration } from '@/core/utilities/duration'
import { getBundlePrice, isOfferAvailable } from '@/core/utilities/prices'
import { type DailyRewardBenefit, dailyRewardCount, getDailyRewards } from '../catalogues/rewards'
import { type BenefitPackage, getShop } from '../catalogues/shop'
import { charitySkins, getTotemSkins } from '../catalogues/totems'
import { HttpError } from '../requests/http-error'
import { countUserAction, earnCoins } from './progress'
import { sendPush } from './pushes'
import { addUserTag, removeUserTag } from './tags'
import { getTotemId } from './totem'
import type { User } from './user'
import {
  BOOST_DURATION,
  changeBoosts,
  changeCoins,
  changeInvites,
  changeLeaves,
  changeSuperlikes,
  changeTreats,
  giveBenefits,
  giveOutfit,
} from './wallet'
import type { World } from './world'

interface Order {
  id: string
  count: number
}

const itemIn = ({ benefits }: BenefitPackage) => {
  if ('outfit' in benefits) return benefits.outfit.id
  return 'totemSkinId' in benefits ? benefits.totemSkinId : undefined
}

const offerFor = (shop: ReturnType<typeof getShop>, user: User, id: string): BenefitPackage => {
  const found = shop.packages.find((known) => known.id === id)
  if (!found || !isOfferAvailable(found)) throw new HttpError(409, `"${id}" isn't on sale`)
  const itemId = itemIn(found)
  if (itemId && (found.price === 0 || user.ownedItems.includes(itemId))) throw new HttpError(409, 'Owned already')
  return found
}

/** Buys all ordered packages. If one of them can't be bought, throws an error and buys none. */
export const buyPackages = (world: World, user: User, orders: Order[]) => {
  const shop = getShop(getTotemId(user), world.offers)
  const discount = Object.fromEntries(shop.discount.outfits.map(({ count, multiplier }) => [count, multiplier]))
  const bought = orders.map(({ id, count }) => {
    if (!Number.isInteger(count) || count < 1) throw new HttpError(400, 'At least one has to be bought')
    return { ...offerFor(shop, user, id), count }
  })
  const isOutfit = ({ benefits }: BenefitPackage) => 'outfit' in benefits
  const others = bought.filter((item) => !isOutfit(item))
  const sumIn = (currency: string) =>
    others.reduce((sum, item) => sum + (item.priceCurrency === currency ? item.price * item.count : 0), 0)
  const coins =
    sumIn('credits') +
    getBundlePrice(
      bought.filter(isOutfit).map(({ price }) => price),
      discount,
    )
  const leaves = sumIn('leaves')
  if (coins > user.coins || leaves > user.leaves)
    throw new HttpError(400, 'Balance too small', "You don't have enough coins")

  if (coins > 0) changeCoins(world, user, -coins)
  if (leaves > 0) changeLeaves(world, user, -leaves)
  for (const { benefits, count, price } of bought) {
    giveBenefits(world, user, benefits, count)
    if ('totemSkinId' in benefits && isForCharity(user, benefits.totemSkinId)) world.charity.amount += price
  }
}

const isForCharity = (user: User, skinId: string) =>
  getTotemSkins(getTotemId(user)).some(({ id, ending }) => id === skinId && charitySkins.includes(ending))

export const startBoost = (world: World, user: User) => {
  if (user.tags.includes('boost')) throw new HttpError(409, 'A boost is running')
  if (user.boosts === 0) throw new HttpError(400, 'No boosts left')
  changeBoosts(world, user, -1)
  addUserTag(world, user, 'boost')
  countUserAction(world, user, 'use-power')
  world.later(parseDuration(BOOST_DURATION), () => {
    removeUserTag(world, user, 'boost')
    sendPush(world, user.id, { title: 'Your boost has ended', text: '', uri: 'boost_ended' })
  })
}

const dayOf = (time: number) => Math.floor(time / DAY)

/**
 * Returns the user's calendar of daily rewards. The calendar begins on the day of the sign-up. After its last day, it
 * begins again.
 */
const calendarOf = (user: User) => {
  const days = dayOf(Date.now()) - dayOf(Date.parse(user.registrationDate))
  const round = `${Math.floor(days / dailyRewardCount)}/`
  const taken = user.takenRewards.flatMap((id) => (id.startsWith(round) ? [id.slice(round.length)] : []))
  return { round, rewards: getDailyRewards((days % dailyRewardCount) + 1, new Set(taken)) }
}

export const getUserDailyRewards = (user: User) => calendarOf(user).rewards

export const takeDailyReward = (world: World, user: User, rewardId: string) => {
  const { round, rewards } = calendarOf(user)
  const reward = rewards.find(({ id }) => id === rewardId)
  if (reward?.status !== 'grab') throw new HttpError(409, 'Taken or not due')
  user.takenRewards.push(round + rewardId)
  for (const benefit of reward.benefits) giveReward(world, user, benefit)
}

const giveReward = (world: World, user: User, { type, count, itemKey = '' }: DailyRewardBenefit) => {
  const [itemType = '', itemId = ''] = itemKey.split(':')
  const give: Record<typeof type, () => void> = {
    boost: () => changeBoosts(world, user, count),
    coin: () => earnCoins(world, user, count),
    consumable: () => changeTreats(world, user, [{ id: itemKey, count }]),
    invite: () => changeInvites(world, user, count),
    leaves: () => changeLeaves(world, user, count),
    superlike: () => changeSuperlikes(world, user, count),
    outfit: () => giveOutfit(world, user, itemType === 'skin' ? skinWith(user, itemId) : itemId, itemType),
  }
  give[type]()
}

/** Returns the full id of a skin. Rewards contain only its ending, because each totem has its own skins. */
const skinWith = (user: User, ending: string) =>
  getTotemSkins(getTotemId(user)).find((skin) => skin.ending === ending)?.id ?? ending

import { shopFor, treatsConfiguration } from '../catalogues/shop'
import { numberIn, placeIn, recordsIn, textIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { type Routes, signedIn } from '../transport/routes'
import { badgesOf, countDeed, earnCoins, PRIDE_BADGE, tasksOf } from '../world/progress'
import { buy, dailyRewardsOf, startBoost, takeDailyReward } from '../world/shop'
import { totemIdOf, useTreat } from '../world/totem'
import { noGifts } from '../world/user'
import { BOOST_LASTS } from '../world/wallet'

const CODE = '500credits'
const CODE_COINS = 500

const orderIn = (fields: unknown) => ({ id: textIn(fields, 'id'), count: numberIn(fields, 'count') })

export const economyRoutes: Routes = {
  'GET /credits/accounts/:me/balance': signedIn(({ me }) => ({ balance: me.coins })),
  'GET /currencies/:me': signedIn(({ me }) => ({
    currencies: [
      { currency: 'credits', balance: me.coins },
      { currency: 'leaves', balance: me.leaves },
    ],
  })),
  'GET /users/:me/owned/tags': signedIn(({ me }) => ({
    ownedTags: [{ Tag: 'boost', Count: me.boosts, Ttl: BOOST_LASTS }],
  })),
  'PUT /users/:me/owned/tags': signedIn(({ world, me, body }) => {
    if (textIn(body, 'tag') !== 'boost') throw new Refusal(400, 'Only boosts can be switched on')
    startBoost(world, me)
  }),
  'GET /users/:me/owned/tags/personal': signedIn(({ me }) => ({
    ownedTags: [{ Tag: 'superlike', Count: me.superlikes, Ttl: BOOST_LASTS }],
  })),

  'GET /benefits/:me/packages': signedIn(({ world, me }) => shopFor(totemIdOf(me), world.offers)),
  'POST /benefits/:me/packages/purchase': signedIn(({ world, me, body }) => buy(world, me, [orderIn(body)])),
  'POST /benefits/:me/packages/purchase/many': signedIn(({ world, me, body }) =>
    buy(world, me, recordsIn(body, 'benefits').map(orderIn)),
  ),
  'GET /benefits/:me/consumables': signedIn(({ me }) => ({
    consumables: Object.entries(me.treats).flatMap(([id, count]) => (count > 0 ? [{ id, count }] : [])),
    activities: me.activities.filter(({ expiration }) => Date.parse(expiration) > Date.now()),
  })),
  'POST /benefits/:me/consumables': signedIn(({ world, me, body }) => ({
    success: useTreat(world, me, textIn(body, 'id')),
  })),
  'GET /benefits/:me/consumables/config': signedIn(() => treatsConfiguration),

  'GET /benefits/:me/tasks': signedIn(({ me }) => ({ tasks: tasksOf(me) })),
  'GET /benefits/codes/:me': signedIn(({ me }) => ({
    benefits: [{ type: CODE, count: me.takenCodes.includes(CODE) ? 1 : 0 }],
  })),
  'PUT /benefits/codes/:me': signedIn(({ world, me, body }) => {
    const type = textIn(body, 'type')
    if (type !== CODE) throw new Refusal(400, `Unknown code "${type}"`)
    if (me.takenCodes.includes(type)) throw new Refusal(409, 'Taken before')
    me.takenCodes.push(type)
    earnCoins(world, me, CODE_COINS)
  }),

  'GET /benefits/:me/rewards/daily': signedIn(({ me }) => ({ rewards: dailyRewardsOf(me) })),
  'POST /benefits/:me/rewards/daily': signedIn(({ world, me, body }) =>
    takeDailyReward(world, me, textIn(body, 'rewardId')),
  ),
  'GET /benefits/:me/rewards/history': signedIn(({ me }) => ({ rewards: me.gifts })),
  'PUT /benefits/:me/rewards/history': signedIn(({ me }) => {
    me.gifts = noGifts()
  }),
  'GET /benefits/collections/charity/amount': signedIn(({ world }) => world.charity),

  'GET /benefits/:me/badges': signedIn(({ me }) => ({ badges: badgesOf(me) })),
  'PUT /benefits/:me/badges': signedIn(({ world, me, body }) => {
    const badgeId = textIn(body, 'badgeId')
    const place = placeIn(body, 'place')
    if (!me.badges.some((badge) => badge.badgeId === badgeId)) throw new Refusal(400, 'Not earned yet')
    me.badges = me.badges.map((badge) => {
      if (badge.badgeId === badgeId) return { ...badge, place }
      return badge.place === place ? { ...badge, place: null } : badge
    })
    if (badgeId === PRIDE_BADGE && place !== null) countDeed(world, me, 'wear-pride-badge')
  }),
}

import { getShop, treatsConfiguration } from '../catalogues/shop'
import { HttpError } from '../requests/http-error'
import {
  parseBadgePositionField,
  parseNumberField,
  parseRecordListField,
  parseTextField,
} from '../requests/parse-fields'
import { type Routes, requireSession } from '../transport/routes'
import { countUserAction, earnCoins, getUserBadges, getUserTasks, PRIDE_BADGE_ID } from '../world/progress'
import { buyPackages, getUserDailyRewards, startBoost, takeDailyReward } from '../world/shop'
import { getTotemId, giveTreat } from '../world/totem'
import { createEmptyGiftList } from '../world/user'
import { BOOST_DURATION } from '../world/wallet'

const CODE = '500credits'
const CODE_COINS = 500

const orderIn = (fields: unknown) => ({ id: parseTextField(fields, 'id'), count: parseNumberField(fields, 'count') })

export const economyRoutes: Routes = {
  'GET /credits/accounts/:me/balance': requireSession(({ me }) => ({ balance: me.coins })),
  'GET /currencies/:me': requireSession(({ me }) => ({
    currencies: [
      { currency: 'credits', balance: me.coins },
      { currency: 'leaves', balance: me.leaves },
    ],
  })),
  'GET /users/:me/owned/tags': requireSession(({ me }) => ({
    ownedTags: [{ Tag: 'boost', Count: me.boosts, Ttl: BOOST_DURATION }],
  })),
  'PUT /users/:me/owned/tags': requireSession(({ world, me, body }) => {
    if (parseTextField(body, 'tag') !== 'boost') throw new HttpError(400, 'Only boosts can be switched on')
    startBoost(world, me)
  }),
  'GET /users/:me/owned/tags/personal': requireSession(({ me }) => ({
    ownedTags: [{ Tag: 'superlike', Count: me.superlikes, Ttl: BOOST_DURATION }],
  })),

  'GET /benefits/:me/packages': requireSession(({ world, me }) => getShop(getTotemId(me), world.offers)),
  'POST /benefits/:me/packages/purchase': requireSession(({ world, me, body }) =>
    buyPackages(world, me, [orderIn(body)]),
  ),
  'POST /benefits/:me/packages/purchase/many': requireSession(({ world, me, body }) =>
    buyPackages(world, me, parseRecordListField(body, 'benefits').map(orderIn)),
  ),
  'GET /benefits/:me/consumables': requireSession(({ me }) => ({
    consumables: Object.entries(me.treats).flatMap(([id, count]) => (count > 0 ? [{ id, count }] : [])),
    activities: me.activities.filter(({ expiration }) => Date.parse(expiration) > Date.now()),
  })),
  'POST /benefits/:me/consumables': requireSession(({ world, me, body }) => ({
    success: giveTreat(world, me, parseTextField(body, 'id')),
  })),
  'GET /benefits/:me/consumables/config': requireSession(() => treatsConfiguration),

  'GET /benefits/:me/tasks': requireSession(({ me }) => ({ tasks: getUserTasks(me) })),
  'GET /benefits/codes/:me': requireSession(({ me }) => ({
    benefits: [{ type: CODE, count: me.takenCodes.includes(CODE) ? 1 : 0 }],
  })),
  'PUT /benefits/codes/:me': requireSession(({ world, me, body }) => {
    const type = parseTextField(body, 'type')
    if (type !== CODE) throw new HttpError(400, `Unknown code "${type}"`)
    if (me.takenCodes.includes(type)) throw new HttpError(409, 'Taken before')
    me.takenCodes.push(type)
    earnCoins(world, me, CODE_COINS)
  }),

  'GET /benefits/:me/rewards/daily': requireSession(({ me }) => ({ rewards: getUserDailyRewards(me) })),
  'POST /benefits/:me/rewards/daily': requireSession(({ world, me, body }) =>
    takeDailyReward(world, me, parseTextField(body, 'rewardId')),
  ),
  'GET /benefits/:me/rewards/history': requireSession(({ me }) => ({ rewards: me.gifts })),
  'PUT /benefits/:me/rewards/history': requireSession(({ me }) => {
    me.gifts = createEmptyGiftList()
  }),
  'GET /benefits/collections/charity/amount': requireSession(({ world }) => world.charity),

  'GET /benefits/:me/badges': requireSession(({ me }) => ({ badges: getUserBadges(me) })),
  'PUT /benefits/:me/badges': requireSession(({ world, me, body }) => {
    const badgeId = parseTextField(body, 'badgeId')
    const place = parseBadgePositionField(body, 'place')
    if (!me.badges.some((badge) => badge.badgeId === badgeId)) throw new HttpError(400, 'Not earned yet')
    me.badges = me.badges.map((badge) => {
      if (badge.badgeId === badgeId) return { ...badge, place }
      return badge.place === place ? { ...badge, place: null } : badge
    })
    if (badgeId === PRIDE_BADGE_ID && place !== null) countUserAction(world, me, 'wear-pride-badge')
  }),
}

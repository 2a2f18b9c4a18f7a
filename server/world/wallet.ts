import type { PackageBenefits } from '../catalogues/shop'
import { sendServerEvent } from './server-events'
import type { User } from './user'
import type { World } from './world'

export const BOOST_DURATION = '1.00:00:00'

export const changeCoins = (world: World, user: User, change: number) => {
  user.coins += change
  sendServerEvent(world, user.id, 'account:credits', { balance: user.coins })
}

export const changeLeaves = (world: World, user: User, change: number) => {
  user.leaves += change
  const label = change < 0 ? 'event.currencies.debited' : 'event.currencies.credited'
  sendServerEvent(world, user.id, label, { currency: 'leaves', balance: user.leaves })
}

export const changeInvites = (world: World, user: User, change: number) => {
  user.invites += change
  sendServerEvent(world, user.id, 'tariffication.invites.changed', { balance: user.invites, change })
}

export const changeSuperlikes = (world: World, user: User, change: number) => {
  user.superlikes += change
  sendServerEvent(world, user.id, 'event.users.tags.owned.personal.changed', { balance: user.superlikes, change })
}

export const changeBoosts = (world: World, user: User, change: number) => {
  user.boosts += change
  sendServerEvent(world, user.id, 'event.users.tags.owned.changed', {
    balance: user.boosts,
    change,
    ttl: BOOST_DURATION,
  })
}

export const changeTreats = (world: World, user: User, changes: { id: string; count: number }[]) => {
  const consumables = changes.map(({ id, count }) => ({ id, count: (user.treats[id] ?? 0) + count }))
  for (const { id, count } of consumables) user.treats[id] = count
  sendServerEvent(world, user.id, 'event.benefits.consumables.changed', { consumables })
}

/** Gives the user an outfit item or a skin. `type` is "eye", "skinTone", "accessory", "room" or "skin". */
export const giveOutfit = (world: World, user: User, outfitId: string, type: string) => {
  if (!user.ownedItems.includes(outfitId)) user.ownedItems.push(outfitId)
  sendServerEvent(world, user.id, 'event.users.totems.outfit.added', { outfitId, type })
  if (type === 'skin') sendServerEvent(world, user.id, 'event.users.totems.skin.added', { 'skin-id': outfitId })
}

/** Gives the user the contents of a shop package, `count` times. */
export const giveBenefits = (world: World, user: User, benefits: PackageBenefits, count: number) => {
  if ('leaves' in benefits) changeLeaves(world, user, benefits.leaves * count)
  else if ('invites' in benefits) changeInvites(world, user, benefits.invites * count)
  else if ('personalOwnedTags' in benefits) changeSuperlikes(world, user, count)
  else if ('ownedTags' in benefits) changeBoosts(world, user, count)
  else if ('outfit' in benefits) giveOutfit(world, user, benefits.outfit.id, benefits.outfit.type)
  else if ('totemSkinId' in benefits) giveOutfit(world, user, benefits.totemSkinId, 'skin')
  else
    changeTreats(
      world,
      user,
      benefits.consumables.map((treat) => ({ id: treat.id, count: treat.count * count })),
    )
}

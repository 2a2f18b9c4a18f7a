import { TotemType } from '@/core/enums'
import { DAY, millisecondsOf } from '@/core/utilities/duration'
import { treatsConfig } from '@/resources/catalogues/treats'
import type { processQuiz } from '../catalogues/quiz'
import { outfitsFor } from '../catalogues/shop'
import { sent, textOrNullIn } from '../requests/input'
import { Refusal } from '../requests/refusal'
import { send } from './frames'
import { countDeed } from './progress'
import { announceNewPeople } from './relations'
import type { Gifts, Need, TotemLook, User } from './user'
import { changeBoosts, changeInvites, changeSuperlikes, changeTreats } from './wallet'
import type { World } from './world'

const FULL = 100
/** Friendship points at which the levels 1 to 3 begin. */
const friendshipLevels = [100, 300, 600]

const totemIds: string[] = Object.values(TotemType)

export const isTotemId = (value: unknown): value is TotemType => typeof value === 'string' && totemIds.includes(value)

const bareLook: TotemLook = { skinId: null, eyeId: null, skinToneId: null, accessoryId: null, roomId: null }
const lookKeys = ['skinId', 'eyeId', 'skinToneId', 'accessoryId', 'roomId'] as const

/** Visitors and newcomers see the shop of this kind. */
export const totemIdOf = (user: User): TotemType => user.totem?.id ?? TotemType.Lally

export const outfitsOf = (user: User) => outfitsFor(totemIdOf(user), new Set(user.ownedItems))

const announceLook = (world: World, user: User) => {
  const { skinId, eyeId, skinToneId, accessoryId, roomId } = user.totem ?? bareLook
  send(world, user.id, 'event.users.totems.updated', {
    'skin-id': skinId,
    'eye-id': eyeId,
    'skin-tone-id': skinToneId,
    'accessory-id': accessoryId,
    'room-id': roomId,
  })
}

export const learnTotem = (world: World, user: User, totemId: string) => {
  if (user.knownTotems.includes(totemId)) return
  user.knownTotems.push(totemId)
  send(world, user.id, 'event.users.totems.known.added', { 'totem-id': totemId })
  if (user.knownTotems.length > 1) countDeed(world, user, 'know-totem')
}

export const storeQuizResult = (
  world: World,
  user: User,
  result: Pick<ReturnType<typeof processQuiz>, 'mentalAge' | 'level' | 'totemId'>,
) => {
  user.mentalAge = result.mentalAge
  user.mentalLevel = result.level
  user.totem = { id: result.totemId, ...bareLook }
  announceLook(world, user)
  learnTotem(world, user, result.totemId)
  announceNewPeople(world, user)
}

/** Puts on and takes off what the body names. */
export const changeLook = (world: World, user: User, body: unknown) => {
  if (!user.totem) throw new Refusal(400, 'There is no totem yet')
  const { eyes, skinTones, accessories, rooms, skins } = outfitsOf(user)
  const owned = new Set(
    [eyes, skinTones, accessories, rooms, skins].flat().flatMap((item) => (item.available ? item.id : [])),
  )
  const look = { ...user.totem }
  for (const key of lookKeys) {
    const itemId = sent(textOrNullIn, body, key)
    if (itemId && !owned.has(itemId)) throw new Refusal(400, `"${itemId}" isn't owned`, "You don't have this item yet")
    if (itemId !== undefined) look[key] = itemId
  }
  user.totem = look
  announceLook(world, user)
  countDeed(world, user, 'change-totem')
  if (/pride|lgbt|proud/.test(`${look.accessoryId} ${look.skinId}`)) countDeed(world, user, 'wear-pride-outfit')
}

export const announceNeeds = (world: World, user: User) =>
  send(world, user.id, 'event.users.totems.state.changed', { ...user.needs })

const needs: readonly Need[] = ['appetite', 'communication', 'leisure']

/** False when the user has none of these treats. */
export const useTreat = (world: World, user: User, id: string): boolean => {
  const treat = treatsConfig.find((known) => known.id === id)
  if (!treat || !user.treats[id]) return false
  changeTreats(world, user, [{ id, count: -1 }])
  const expires = new Date(Date.now() + millisecondsOf(treat.activity))
  user.activities.push({ id, expiration: expires.toISOString().replace(/\.\d+Z$/, 'Z') })
  for (const need of needs) user.needs[need] = Math.min(FULL, user.needs[need] + (treat.benefits[need] ?? 0))
  announceNeeds(world, user)
  growFriendship(
    world,
    user,
    needs.reduce((sum, need) => sum + (treat.benefits[need] ?? 0), 0),
  )
  countDeed(world, user, 'use-treat')
  return true
}

export const friendshipOf = (user: User) => {
  const { level, value } = user.friendship
  const isHighest = level === friendshipLevels.length
  return {
    level,
    value,
    userId: user.id,
    levelPrevious: Math.max(0, level - 1),
    ...(!isHighest && { nextLevelTime: new Date(Date.now() + DAY).toISOString() }),
  }
}

const growFriendship = (world: World, user: User, points: number) => {
  const { level } = user.friendship
  const value = user.friendship.value + points
  user.friendship = { value, level: friendshipLevels.filter((needed) => value >= needed).length }
  const { nextLevelTime, levelPrevious, userId } = friendshipOf(user)
  const payload = {
    level: user.friendship.level,
    value,
    'user-id': userId,
    'level-previous': levelPrevious,
    ...(nextLevelTime && { 'next-level-time': nextLevelTime }),
  }
  send(world, user.id, 'event.users.totems.friendship.changed', payload)
  if (user.friendship.level === level) return
  send(world, user.id, 'event.users.totems.friendship.level.changed', payload)
  grantGifts(world, user, { consumables: [{ id: 'noodles', count: 1 }], invites: 1, boosts: 0, superlikes: 0 })
}

/** Gifts of the totem: they are the user's at once, and stay in the history until they were shown. */
const grantGifts = (world: World, user: User, gifts: Gifts) => {
  const { consumables, invites, boosts, superlikes } = gifts
  if (consumables.length > 0) changeTreats(world, user, consumables)
  if (invites > 0) changeInvites(world, user, invites)
  if (boosts > 0) changeBoosts(world, user, boosts)
  if (superlikes > 0) changeSuperlikes(world, user, superlikes)
  user.gifts = {
    consumables: [...user.gifts.consumables, ...consumables],
    invites: user.gifts.invites + invites,
    boosts: user.gifts.boosts + boosts,
    superlikes: user.gifts.superlikes + superlikes,
  }
  send(world, user.id, 'event.benefits.rewards.granted.v2', { rewards: gifts })
}

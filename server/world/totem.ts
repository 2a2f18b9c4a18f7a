import { TotemType } from '@/core/enums'
import { DAY, parseDuration } from '@/core/utilities/duration'
import { treatsConfig } from '@/resources/catalogues/treats'
import type { evaluateQuiz } from '../catalogues/quiz'
import { getOutfits } from '../catalogues/shop'
import { HttpError } from '../requests/http-error'
import { parseOptionalField, parseTextOrNullField } from '../requests/parse-fields'
import { countUserAction } from './progress'
import { sendFeedChangedEvent } from './relations'
import { sendServerEvent } from './server-events'
import type { TotemGifts, TotemLook, TotemNeed, User } from './user'
import { changeBoosts, changeInvites, changeSuperlikes, changeTreats } from './wallet'
import type { World } from './world'

const FULL = 100
/** The friendship points that a user needs for the levels 1, 2 and 3. */
const friendshipLevels = [100, 300, 600]

const totemIds: string[] = Object.values(TotemType)

export const isTotemId = (value: unknown): value is TotemType => typeof value === 'string' && totemIds.includes(value)

const bareLook: TotemLook = { skinId: null, eyeId: null, skinToneId: null, accessoryId: null, roomId: null }
const lookKeys = ['skinId', 'eyeId', 'skinToneId', 'accessoryId', 'roomId'] as const

/**
 * Returns the kind of the user's totem. If the user has no totem, returns "Lally", so that the shop can show its items.
 */
export const getTotemId = (user: User): TotemType => user.totem?.id ?? TotemType.Lally

export const getUserOutfits = (user: User) => getOutfits(getTotemId(user), new Set(user.ownedItems))

const announceLook = (world: World, user: User) => {
  const { skinId, eyeId, skinToneId, accessoryId, roomId } = user.totem ?? bareLook
  sendServerEvent(world, user.id, 'event.users.totems.updated', {
    'skin-id': skinId,
    'eye-id': eyeId,
    'skin-tone-id': skinToneId,
    'accessory-id': accessoryId,
    'room-id': roomId,
  })
}

export const addKnownTotem = (world: World, user: User, totemId: string) => {
  if (user.knownTotems.includes(totemId)) return
  user.knownTotems.push(totemId)
  sendServerEvent(world, user.id, 'event.users.totems.known.added', { 'totem-id': totemId })
  if (user.knownTotems.length > 1) countUserAction(world, user, 'know-totem')
}

export const storeQuizResult = (
  world: World,
  user: User,
  result: Pick<ReturnType<typeof evaluateQuiz>, 'mentalAge' | 'level' | 'totemId'>,
) => {
  user.mentalAge = result.mentalAge
  user.mentalLevel = result.level
  user.totem = { id: result.totemId, ...bareLook }
  announceLook(world, user)
  addKnownTotem(world, user, result.totemId)
  sendFeedChangedEvent(world, user)
}

/** Changes the totem's outfit. Null takes an item off. If a field is missing, its item stays. */
export const changeTotemLook = (world: World, user: User, body: unknown) => {
  if (!user.totem) throw new HttpError(400, 'There is no totem yet')
  const { eyes, skinTones, accessories, rooms, skins } = getUserOutfits(user)
  const owned = new Set(
    [eyes, skinTones, accessories, rooms, skins].flat().flatMap((item) => (item.available ? item.id : [])),
  )
  const look = { ...user.totem }
  for (const key of lookKeys) {
    const itemId = parseOptionalField(parseTextOrNullField, body, key)
    if (itemId && !owned.has(itemId))
      throw new HttpError(400, `"${itemId}" isn't owned`, "You don't have this item yet")
    if (itemId !== undefined) look[key] = itemId
  }
  user.totem = look
  announceLook(world, user)
  countUserAction(world, user, 'change-totem')
  if (/pride|lgbt|proud/.test(`${look.accessoryId} ${look.skinId}`)) countUserAction(world, user, 'wear-pride-outfit')
}

export const sendTotemNeeds = (world: World, user: User) =>
  sendServerEvent(world, user.id, 'event.users.totems.state.changed', { ...user.needs })

const needs: readonly TotemNeed[] = ['appetite', 'communication', 'leisure']

/** Gives the totem a treat. Returns false if the user doesn't have this treat. */
export const giveTreat = (world: World, user: User, id: string): boolean => {
  const treat = treatsConfig.find((known) => known.id === id)
  if (!treat || !user.treats[id]) return false
  changeTreats(world, user, [{ id, count: -1 }])
  const expires = new Date(Date.now() + parseDuration(treat.activity))
  user.activities.push({ id, expiration: expires.toISOString().replace(/\.\d+Z$/, 'Z') })
  for (const need of needs) user.needs[need] = Math.min(FULL, user.needs[need] + (treat.benefits[need] ?? 0))
  sendTotemNeeds(world, user)
  growFriendship(
    world,
    user,
    needs.reduce((sum, need) => sum + (treat.benefits[need] ?? 0), 0),
  )
  countUserAction(world, user, 'use-treat')
  return true
}

export const getFriendship = (user: User) => {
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
  const { nextLevelTime, levelPrevious, userId } = getFriendship(user)
  const payload = {
    level: user.friendship.level,
    value,
    'user-id': userId,
    'level-previous': levelPrevious,
    ...(nextLevelTime && { 'next-level-time': nextLevelTime }),
  }
  sendServerEvent(world, user.id, 'event.users.totems.friendship.changed', payload)
  if (user.friendship.level === level) return
  sendServerEvent(world, user.id, 'event.users.totems.friendship.level.changed', payload)
  grantGifts(world, user, { consumables: [{ id: 'noodles', count: 1 }], invites: 1, boosts: 0, superlikes: 0 })
}

/** Gives the user gifts from the totem. `user.gifts` contains them until the application has shown them. */
const grantGifts = (world: World, user: User, gifts: TotemGifts) => {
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
  sendServerEvent(world, user.id, 'event.benefits.rewards.granted.v2', { rewards: gifts })
}

import { DAY, HOUR } from '@/core/utilities/duration'
import { totemKinds } from '@/resources/catalogues/totem-kinds'
import { countUserAction } from './progress'
import { sendPush } from './pushes'
import { sendServerEvent } from './server-events'
import { getUsersInBothOrders, type SwipeOpinion, type User } from './user'
import { addUserEvent, findUserEvent, removeUserEvent, storeUserEvent } from './user-events'
import { changeSuperlikes } from './wallet'
import type { World } from './world'
import type { UserEvent } from './world-types'

const IDEAL_MATCH_WAITS = 12 * HOUR
const STAR_SHINES = DAY

type IdealMatch = { type: 'friends' | 'lovers'; percent: number }

const isLike = (user: User, other: User) => ['like', 'superlike'].includes(user.opinions.get(other.id) ?? '')

/** Returns the people who can appear in the user's feed. The list is empty if the user has no totem. */
export const getFeed = (world: World, me: User): User[] =>
  me.totem === undefined
    ? []
    : [...world.users.values()].filter(
        (other) =>
          other !== me &&
          other.media.length > 0 &&
          !other.tags.includes('hidden') &&
          !me.opinions.has(other.id) &&
          !me.blocked.has(other.id) &&
          !other.blocked.has(me.id),
      )

/** Stores whether the user likes a person. Returns false if the user has swiped this person before. */
const swipe = (me: User, other: User, opinion: SwipeOpinion): boolean => {
  const isFirst = !me.opinions.has(other.id)
  me.opinions.set(other.id, opinion)
  return isFirst
}

export const dislikeUser = (world: World, me: User, other: User) => {
  if (swipe(me, other, 'dislike')) countUserAction(world, me, 'swipe')
}

export const likeUser = (world: World, me: User, other: User) => {
  if (isLike(me, other)) {
    addUserEvent(world, me, other.id, 'my.like.user', likeFields(me.opinions.get(other.id) === 'superlike'))
    return
  }
  const isFirst = swipe(me, other, 'like')
  reachOut(world, me, other, false)
  countUserAction(world, me, 'like')
  if (isFirst) countUserAction(world, me, 'swipe')
}

/**
 * Sends a superlike, unless the user has sent this person one before. Returns false if the user has none left to send.
 */
export const superlikeUser = (world: World, me: User, other: User): boolean => {
  if (me.opinions.get(other.id) === 'superlike') return true
  if (me.superlikes === 0) return false
  const isFirst = swipe(me, other, 'superlike')
  reachOut(world, me, other, true)
  changeSuperlikes(world, me, -1)
  countUserAction(world, me, 'superlike')
  countUserAction(world, me, 'use-power')
  if (isFirst) countUserAction(world, me, 'swipe')
  return true
}

const likeFields = (isSuper: boolean): Partial<UserEvent> => ({ payload: { meta: isSuper ? { super: true } : {} } })

const reachOut = (world: World, me: User, other: User, isSuper: boolean) => {
  addUserEvent(world, me, other.id, 'my.like.user', likeFields(isSuper))
  if (other.blocked.has(me.id)) return
  addUserEvent(world, other, me.id, 'like.user', likeFields(isSuper))
  sendPush(world, other.id, { title: me.name, text: 'likes you', uri: 'likes' })
  countUserAction(world, other, isSuper ? 'get-superlike' : 'get-like')
  if (isLike(other, me)) createMatch(world, me, other, idealMatchOf(world, me, other))
}

/**
 * Returns the details of a perfect match. Returns undefined if the two totems don't fit, or if `isLively` isn't set.
 */
const idealMatchOf = ({ isLively }: World, me: User, other: User): IdealMatch | undefined => {
  if (!isLively || !me.totem || totemKinds[me.totem.id].preferredTotemId !== other.totem?.id) return undefined
  return { type: Number(other.id) % 2 === 0 ? 'friends' : 'lovers', percent: 80 + (Number(other.id) % 20) }
}

/** Creates a match between two people, even if they haven't liked each other. */
export const createMatch = (world: World, me: User, other: User, idealMatch?: IdealMatch) => {
  const isSuper = [me.opinions.get(other.id), other.opinions.get(me.id)].includes('superlike')
  const meta = { ...(isSuper && { super: true }), ...(idealMatch && { 'ideal-match': idealMatch }) }
  for (const [one, another] of getUsersInBothOrders(me, other)) {
    if (!isLike(one, another)) one.opinions.set(another.id, 'like')
    one.events.delete(findUserEvent(one, another.id, 'like.user')?.['event-id'] ?? '')
    addUserEvent(world, one, another.id, 'match', { payload: { meta } })
    if (!findUserEvent(one, another.id, 'message')) keepMatchNotice(one, another)
    countUserAction(world, one, 'match')
  }
  if (idealMatch) world.later(IDEAL_MATCH_WAITS, () => endSilentMatch(world, me, other))
}

/** Adds a new match to the user's list of chats. The first message replaces this entry. */
const keepMatchNotice = (owner: User, other: User) =>
  storeUserEvent(owner, other.id, 'message', {
    stack: 0,
    total: 0,
    payload: { text: 'You have a new match', 'text-id': 'match-added', 'sender-id': other.id, meta: {} },
  })

const endSilentMatch = (world: World, me: User, other: User) => {
  if (!findUserEvent(me, other.id, 'message')?.payload['text-id']) return
  for (const [one, another] of getUsersInBothOrders(me, other)) {
    removeUserEvent(world, one, another.id, 'match')
    one.events.delete(findUserEvent(one, another.id, 'message')?.['event-id'] ?? '')
  }
}

export const blockUser = (world: World, me: User, other: User) => {
  me.blocked.add(other.id)
  for (const [one, another] of getUsersInBothOrders(me, other)) {
    for (const type of ['message', 'match', 'like.user', 'my.like.user', 'star'] as const) {
      removeUserEvent(world, one, another.id, type)
    }
  }
}

/** Suggests a person to the user as a "new star", for one day. */
export const suggestPerson = (world: World, me: User, other: User) => {
  addUserEvent(world, me, other.id, 'star')
  world.later(STAR_SHINES, () => removeUserEvent(world, me, other.id, 'star'))
}

export const sendFeedChangedEvent = (world: World, me: User) =>
  sendServerEvent(world, me.id, 'event.users.preferences.search.updated', {})

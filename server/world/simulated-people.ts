import { markMessagesAsRead, postMessage } from './chat'
import { getOneToOneChat } from './one-to-one-chats'
import { getFeed, likeUser, suggestPerson } from './relations'
import type { User } from './user'
import { createRandomName, type World } from './world'

const READS_AFTER = 1200
const ANSWERS_AFTER = 3000
const LIKES_BACK_AFTER = 2500
const STARS_RISE_AFTER = 60_000
const STARS_A_DAY = 5

const answers = [
  'Ha, I was just thinking about you',
  "Tell me more, I'm all ears",
  'Okay, that made my day',
  'Wait, seriously? How did that go?',
  'I had to read that twice. Still smiling',
  'Same here! What are you up to this weekend?',
  'Good question. Coffee first, then an answer',
  'You win. What do I owe you?',
]

const isMadeUp = (user: User) => user.password === undefined && user.externalId === undefined

/** If `isLively` is set, people reply to the user's messages, so that you can try a chat alone. */
export const simulateReply = (world: World, me: User, other: User) => {
  if (!world.isLively || !isMadeUp(other)) return
  world.later(READS_AFTER, () => markMessagesAsRead(world, other, me))
  world.later(ANSWERS_AFTER, () => {
    const { messages } = getOneToOneChat(world, me.id, other.id)
    const text = answers[messages.length % answers.length] ?? ''
    postMessage(world, other, me, { tag: `${other.id}_${createRandomName()}`, text })
  })
}

/** If `isLively` is set, two of three people also like a user who likes them. */
export const simulateLikeBack = (world: World, me: User, other: User) => {
  if (!world.isLively || !isMadeUp(other) || Number(other.id) % 3 === 0) return
  world.later(LIKES_BACK_AFTER, () => {
    if (!other.opinions.has(me.id)) likeUser(world, other, me)
  })
}

/** If `isLively` is set, the user gets "new stars" (suggested people) a minute after the quiz. */
export const simulateSuggestedPeople = (world: World, me: User) => {
  if (!world.isLively || !me.experiments.includes('new.stars')) return
  world.later(STARS_RISE_AFTER, () => {
    for (const star of getFeed(world, me).slice(-STARS_A_DAY)) suggestPerson(world, me, star)
  })
}

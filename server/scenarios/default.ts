import { MINUTE } from '@/core/utilities/duration'
import { postMessage } from '../world/chat'
import { refreshChatListEntry } from '../world/one-to-one-chats'
import { createMatch, dislikeUser, likeUser, suggestPerson } from '../world/relations'
import type { User } from '../world/user'
import { createRandomName, type World } from '../world/world'
import { addAnna, addNewcomer, addSupportAccount } from './accounts'
import { addGroups } from './groups'
import { addPeople } from './people'

const HOUR = 60 * MINUTE

/** Adds a chat in which both people write in turn. The other person writes the first message. */
const chat = (world: World, me: User, other: User, lines: string[]) => {
  for (const [index, text] of lines.entries()) {
    const [from, to] = index % 2 === 0 ? [other, me] : [me, other]
    const message = postMessage(world, from, to, { tag: `${from.id}_${createRandomName()}`, text })
    message.timestamp -= (lines.length - index) * 7 * MINUTE
  }
  refreshChatListEntry(world, me, other.id)
  refreshChatListEntry(world, other, me.id)
}

/** Adds people for the feed, a new user without a totem, and Anna, who has matches, likes and chats. */
export const fillDefaultScenario = (world: World) => {
  const people = addPeople(world)
  const support = addSupportAccount(world)
  const anna = addAnna(world)
  addNewcomer(world)
  const named = (...names: string[]) => people.filter(({ name }) => names.includes(name))

  for (const matched of named('Maya', 'Ben', 'Noor')) {
    likeUser(world, matched, anna)
    likeUser(world, anna, matched)
  }
  for (const soulmate of named('Tomás')) createMatch(world, anna, soulmate, { type: 'lovers', percent: 94 })
  for (const admirer of named('Robin', 'Aiko', 'Kwame')) likeUser(world, admirer, anna)
  for (const liked of named('Iris')) likeUser(world, anna, liked)
  for (const passed of named('Mateo')) dislikeUser(world, anna, passed)
  for (const star of named('Zoë', 'Sasha', 'Leila', 'Jonas')) suggestPerson(world, anna, star)
  anna.nextIdealMatch = Date.now() + 53 * HOUR

  for (const ben of named('Ben')) {
    chat(world, anna, ben, [
      'So, which lasagna are you?',
      'The corner piece. Crispy, but worth it',
      'A woman of culture',
      'What are you cooking tonight?',
      'Depends. Are you hungry?',
    ])
  }
  for (const maya of named('Maya')) chat(world, anna, maya, ['Hi Anna! Your cat is judging me from the second photo'])
  chat(world, anna, support, ['Welcome to Tovra! Write to us whenever something is odd'])
  addGroups(world, anna, people)
}

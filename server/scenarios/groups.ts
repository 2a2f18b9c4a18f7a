import { DAY } from '@/core/utilities/duration'
import { addGroupMessage, createGroupChatId, deleteGroup } from '../world/groups'
import type { User } from '../world/user'
import { getServiceUrl, type World } from '../world/world'
import type { Group } from '../world/world-types'

export const PRIDE_GROUP_ID = '62b5ae71eb2c9f0c0880939b'

const WEEK = 7 * DAY

const addGroup = (world: World, members: User[], fields: Pick<Group, '_id' | 'name' | 'meta'>, thumbnail: string) => {
  const group: Group = {
    ...fields,
    thumbnail: getServiceUrl(world, 'api', thumbnail),
    members: members.map(({ id }) => id),
    messages: [],
    nextNumber: 1,
    seen: new Map(),
  }
  world.groups.set(group._id, group)
  return group
}

/** Adds a group chat that the user is a member of, and two others that the user can join. */
export const addGroups = (world: World, me: User, people: User[]) => {
  const texts = [
    'Who is in for a picnic on Saturday?',
    'Me! I bring the lemonade',
    'And I bring somebody who can carry the lemonade',
    'The weather says sun. The weather also said sun last week',
    'Then we take umbrellas and call it a themed party',
  ]
  const weekend = addGroup(
    world,
    [me, ...people.slice(0, 14)],
    {
      _id: createGroupChatId(),
      name: 'Weekend plans',
      meta: { type: 'common', expirationAt: new Date(Date.now() + WEEK).toISOString() },
    },
    '/images/stickers/tovra/rainbow/sunny.png',
  )
  world.later(WEEK, () => deleteGroup(world, weekend))
  for (const [index, text] of texts.entries()) {
    addGroupMessage(world, weekend, { text, senderId: people[index % 3]?.id ?? null })
  }

  const pride = addGroup(
    world,
    people.slice(10, 34),
    { _id: PRIDE_GROUP_ID, name: 'Pride', meta: { type: 'pride' } },
    '/images/stickers/tovra/pride/flag.png',
  )
  addGroupMessage(world, pride, { text: 'Welcome, everybody. Bring glitter', senderId: people[10]?.id ?? null })
  addGroup(
    world,
    people.slice(20, 30),
    { _id: createGroupChatId(), name: 'Kitchen stories', meta: { type: 'blogger' } },
    '/images/consumables/tovra/pancakes.png',
  )
}

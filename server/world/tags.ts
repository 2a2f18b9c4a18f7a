import { send } from './frames'
import type { User } from './user'
import type { World } from './world'

export const setTag = (world: World, user: User, tag: string) => {
  if (user.tags.includes(tag)) return
  user.tags.push(tag)
  send(world, user.id, 'event.users.tags.set', { 'holder-id': '', 'user-id': user.id, tag })
}

export const unsetTag = (world: World, user: User, tag: string) => {
  if (!user.tags.includes(tag)) return
  user.tags = user.tags.filter((other) => other !== tag)
  send(world, user.id, 'event.users.tags.unset', { 'holder-id': '', 'user-id': user.id, tag })
}

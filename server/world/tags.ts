import { sendServerEvent } from './server-events'
import type { User } from './user'
import type { World } from './world'

export const addUserTag = (world: World, user: User, tag: string) => {
  if (user.tags.includes(tag)) return
  user.tags.push(tag)
  sendServerEvent(world, user.id, 'event.users.tags.set', { 'holder-id': '', 'user-id': user.id, tag })
}

export const removeUserTag = (world: World, user: User, tag: string) => {
  if (!user.tags.includes(tag)) return
  user.tags = user.tags.filter((other) => other !== tag)
  sendServerEvent(world, user.id, 'event.users.tags.unset', { 'holder-id': '', 'user-id': user.id, tag })
}

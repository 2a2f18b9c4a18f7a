import { sendServerEvent } from './server-events'
import { endSessions, openPasswordResetSession } from './sessions'
import { removeUserTag } from './tags'
import { createUser, type User } from './user'
import { createRandomName, getServiceUrl, type World } from './world'

/** In ms. After a sign-up, the group-chat service knows the new user only after this time. */
const CHAT_ACCOUNT_AFTER = 3000

const sameAddress = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase()

export const findUserByEmail = (world: World, email: string): User | undefined =>
  email.trim() === '' ? undefined : [...world.users.values()].find((user) => sameAddress(user.email, email))

export const signUp = (world: World, fields: Partial<User>): User => {
  const user = createUser(String(world.nextUserId++), { ...fields, hasGroupChats: false })
  world.users.set(user.id, user)
  world.later(CHAT_ACCOUNT_AFTER, () => {
    user.hasGroupChats = true
    sendServerEvent(world, user.id, 'event.common.users.created', { userId: user.id })
  })
  return user
}

const sendMail = (world: World, to: string, subject: string, path: string) => {
  const mail = { to, subject, link: getServiceUrl(world, 'www', path) }
  world.mails.push(mail)
  if (world.isLively) console.log(`Mail to ${to}: ${subject}\n  ${mail.link}`)
}

export const sendPasswordResetMail = (world: World, user: User) => {
  const query = new URLSearchParams({ token: openPasswordResetSession(world, user.id), email: user.email })
  sendMail(world, user.email, 'Choose a new password', `/reset-password?${query}`)
}

export const sendConfirmationMail = (world: World, user: User, email: string) => {
  const token = createRandomName()
  world.confirmations.set(token, { userId: user.id, email })
  sendMail(world, email, 'Confirm your e-mail address', `/verify-email?token=${token}`)
}

export const changeEmail = (world: World, user: User, email: string) => {
  user.email = email
  removeUserTag(world, user, 'email.confirmed')
}

export const changePassword = (world: World, user: User, password: string, keptSession?: string) => {
  user.password = password
  // Sends this event first, because `endSessions` closes the sockets.
  sendServerEvent(world, user.id, 'event.profile.password.changed..purified', {})
  endSessions(world, user.id, keptSession)
}

export const deleteAccount = (world: World, user: User) => {
  endSessions(world, user.id)
  world.users.delete(user.id)
  for (const group of world.groups.values()) group.members = group.members.filter((id) => id !== user.id)
}

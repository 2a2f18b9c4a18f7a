import { expect } from 'vitest'
import { CurrentUserErrors } from '../current-user-state'
import { server, soon } from './back-end'
import { phone } from './phone'

export const tagging = { method: 'PUT', path: /tags\/thumbnail/ }

export const onPhone = () => phone.user.media.map(({ basename }) => basename)
export const tagged = () =>
  server.anna.media.filter(({ tags }) => tags.includes('thumbnail')).map(({ baseName }) => baseName)
export const failed = (error = CurrentUserErrors.Unknown) =>
  soon(() => expect(phone.currentUser.store.currentUser.state.error).toBe(error))

/** What the phone shows once it has read everything: the newest first. */
export const fetched = async () => {
  phone.currentUser.actions.fetchUserMedia()
  await soon(() => expect(onPhone()).toEqual(['p42c', 'p42b', 'p42a']))
  phone.currentUser.actions.resetError()
}

import { expect } from 'vitest'
import { CurrentUserErrors } from '../current-user-state'
import { testServer, waitUntil } from './back-end'
import { simulatedPhone } from './simulated-phone'

export const thumbnailTaggingRequests = { method: 'PUT', path: /tags\/thumbnail/ }

export const getFilesOnPhone = () => simulatedPhone.user.media.map(({ basename }) => basename)
export const getFilesWithThumbnailTag = () =>
  testServer.anna.media.filter(({ tags }) => tags.includes('thumbnail')).map(({ baseName }) => baseName)
export const waitForCurrentUserError = (error = CurrentUserErrors.Unknown) =>
  waitUntil(() => expect(simulatedPhone.currentUser.store.currentUser.state.error).toBe(error))

/** Fetches Anna's photos, and waits until the phone has all three. */
export const fetchAnnasPhotos = async () => {
  simulatedPhone.currentUser.actions.fetchUserMedia()
  await waitUntil(() => expect(getFilesOnPhone()).toEqual(['p42c', 'p42b', 'p42a']))
  simulatedPhone.currentUser.actions.resetError()
}

import { switchMap, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { MediaType, VerificationTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { currentUserRequests } from '../create-current-user-model'
import { CurrentUserErrors } from '../current-user-state'
import { testServer, waitUntil } from '../testing/back-end'
import {
  fetchAnnasPhotos,
  getFilesOnPhone,
  getFilesWithThumbnailTag,
  thumbnailTaggingRequests,
  waitForCurrentUserError,
} from '../testing/media'
import { simulatedPhone } from '../testing/simulated-phone'

const picked = { uri: 'data:image/jpeg;base64,aGk=', type: 'image/jpeg', fileName: 'cat.jpg' }
const screen = 'AddContent'
const readPhotos = { method: 'GET', path: /photos\/origin/ }
const uploading = { method: 'POST', path: /photos$/ }
const deleting = { method: 'PUT', path: /photos$/ }

const onServer = () => testServer.anna.media.map(({ baseName }) => baseName)

describe('fetching the photos and videos', () => {
  it('makes the newest file the profile picture if there is none', async () => {
    for (const medium of testServer.anna.media) medium.tags = []
    await fetchAnnasPhotos()
    await waitUntil(() =>
      expect(simulatedPhone.user).toMatchObject({ thumbnail: 'p42c', thumbnailType: MediaType.Photo }),
    )
    expect(getFilesWithThumbnailTag()).toEqual(['p42c'])
  })

  it('changes nothing if it fails', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.fail({ path: /videos\/origin/ }, 500)
    simulatedPhone.currentUser.actions.fetchUserMedia()
    await waitForCurrentUserError()
    expect(getFilesOnPhone()).toHaveLength(3)
    expect(simulatedPhone.user.thumbnail).toBe('p42a')
    expect(testServer.writes).toEqual([])
  })
})

describe('deleting a photo', () => {
  it('keeps newer photos from other phones', async () => {
    await fetchAnnasPhotos()
    const [first] = simulatedPhone.user.media.slice(-1)
    simulatedPhone.currentUser.actions.actualizeUser({ user: { media: first ? [first] : [] } })
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42a' })
    await waitUntil(() => expect(simulatedPhone.user.thumbnail).toBe('p42b'))
    expect(getFilesOnPhone()).toEqual(['p42c', 'p42b'])
    expect(onServer()).toEqual(['p42b', 'p42c'])
    expect(getFilesWithThumbnailTag()).toEqual(['p42b'])
  })

  it('sends no deletion if the list of photos can’t be fetched', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.fail(readPhotos, 500)
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await waitForCurrentUserError()
    expect(testServer.writes).toEqual([])
    expect(getFilesOnPhone()).toHaveLength(3)
  })

  it('sends no deletion if another photo has no name', async () => {
    testServer.backEnd.faults.alter(readPhotos, ({ files: [{ basename: _, ...nameless }, ...others] }) => ({
      files: ['odd', nameless, ...others],
    }))
    simulatedPhone.currentUser.actions.fetchUserMedia()
    await waitUntil(() => expect(getFilesOnPhone()).toEqual(['p42c', 'p42b']))
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await waitForCurrentUserError()
    expect(testServer.writes.filter((write) => write.startsWith('PUT /photos '))).toEqual([])
    expect(onServer()).toHaveLength(3)
  })

  it('sends no deletion if the photo is already deleted', async () => {
    await fetchAnnasPhotos()
    testServer.anna.media.splice(1, 1)
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await waitUntil(() => expect(getFilesOnPhone()).toEqual(['p42c', 'p42a']))
    expect(testServer.writes).toEqual([])
  })

  it('doesn’t affect other deletions and uploads at the same time', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.delay(deleting, 50)
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42c' })
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitUntil(() => expect(onServer()).toEqual(['p42a', expect.stringMatching(/^(?!p42)/)]))
    await waitUntil(() => expect(getFilesOnPhone()).toEqual(onServer().reverse()))
  })

  it('ends within 15 seconds even if the response is lost', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.loseAnswer(deleting)
    const began = Date.now()
    const deletion = outcomeOf(simulatedPhone.currentUser.actions.deleteMedia, { basename: 'p42b' })
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitUntil(() => expect(getFilesOnPhone()).toEqual([expect.stringMatching(/^(?!p42)./), 'p42c', 'p42a']))
    expect(await deletion).toBe('done')
    expect(getFilesOnPhone()).toEqual(onServer().reverse())
    expect(Date.now() - began).toBeLessThan(15_000)
  })

  it('delays uploads until the server has responded to the deletion', async () => {
    await fetchAnnasPhotos()
    const arrive = testServer.backEnd.faults.hold(deleting)
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitUntil(() => expect(testServer.backEnd.requests.find(deleting).length).toBe(2))
    expect(testServer.backEnd.requests.find(uploading)).toHaveLength(0)

    arrive()
    await waitUntil(() => expect(getFilesOnPhone()).toEqual([expect.stringMatching(/^(?!p42)./), 'p42c', 'p42a']))
    expect(getFilesOnPhone()).toEqual(onServer().reverse())
  })

  it('removes the photo even if no other photo can become the profile picture', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.fail(thumbnailTaggingRequests, 500)
    simulatedPhone.currentUser.actions.deleteMedia({ basename: 'p42a' })
    await waitForCurrentUserError()
    expect(getFilesOnPhone()).toEqual(['p42c', 'p42b'])
    expect(simulatedPhone.user.thumbnail).toBeUndefined()
  })
})

describe('an upload', () => {
  it('shows the file and its progress from the beginning', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.delay(uploading, 200)
    const seen: number[] = []
    const following = simulatedPhone.currentUser.selectors.uploadProgress$.subscribe(({ 'cat.jpg': cat }) => {
      if (cat) seen.push(cat.loaded)
    })
    for (const expected of [4, 5]) {
      seen.length = 0
      simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
      const finalize = vi.fn()
      simulatedPhone.currentUser.actions.fetchUserMedia({ options: { finalize } })
      await waitUntil(() => expect(finalize).toHaveBeenCalled())
      expect(simulatedPhone.user.media[0]).toMatchObject({ basename: '', _uri: picked.uri, _filename: 'cat.jpg' })
      await waitUntil(() => expect(getFilesOnPhone().filter(Boolean)).toHaveLength(expected))
      expect(seen).toEqual([0, expect.any(Number)])
      expect(seen[1]).toBeGreaterThan(0)
    }
    following.unsubscribe()
    await waitUntil(() => expect(localStorage.getItem(StorageKeys.CurrentUser)).toContain('p42a'))
    expect(localStorage.getItem(StorageKeys.CurrentUser)).not.toMatch(/cat\.jpg|"basename":""/)
    expect(simulatedPhone.user.thumbnail).toBe('p42a')
  })

  it('shows the photo only once, even if the user changes the profile picture meanwhile', async () => {
    await fetchAnnasPhotos()
    const arrive = testServer.backEnd.faults.hold(uploading)
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(simulatedPhone.user.thumbnail).toBe('p42b'))
    arrive()
    await waitUntil(() => expect(getFilesOnPhone()).toEqual(onServer().reverse()))
  })

  it('adds the photo even if it can’t become the profile picture', async () => {
    for (const medium of testServer.anna.media) medium.tags = []
    testServer.backEnd.faults.fail(thumbnailTaggingRequests, 500)
    const callbackAfterUploadFinished = vi.fn()
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen, callbackAfterUploadFinished })
    await waitForCurrentUserError()
    expect(getFilesOnPhone()).toHaveLength(4)
    expect(getFilesOnPhone()[0]).toBe(onServer()[3])
    expect(callbackAfterUploadFinished).toHaveBeenCalledOnce()
  })

  it('fails with an error after four attempts', async () => {
    testServer.backEnd.faults.fail(uploading, 500, 4)
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitForCurrentUserError(CurrentUserErrors.UploadFailed)
    expect(testServer.backEnd.requests.find(uploading)).toHaveLength(4)
    expect(getFilesOnPhone()).toEqual([])

    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitUntil(() => expect(getFilesOnPhone()).toHaveLength(4))
  })

  it('adds the photo only once if the response is lost', async () => {
    const apiUploadPhoto: typeof currentUserRequests.apiUploadPhoto = (...upload) =>
      currentUserRequests.apiUploadPhoto(...upload).pipe(switchMap(() => throwError(() => new Error('No answer'))))
    simulatedPhone.restart({ ...currentUserRequests, apiUploadPhoto })
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen })
    await waitUntil(() => expect(getFilesOnPhone()).toHaveLength(4))
    expect(getFilesOnPhone()[0]).toBe(onServer()[3])
    expect(onServer()).toHaveLength(4)
  })

  it('of a selfie doesn’t add the photo to the profile', async () => {
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, screen, verification: true })
    await waitUntil(() => expect(getFilesOnPhone()).toEqual(['p42c', 'p42b', 'p42a']))
    expect(testServer.anna.verification).toEqual(['in-progress'])
    expect(testServer.writes).toEqual(['PUT /verification/photo'])
  })

  it('of a selfie resets the verification to “required” if it fails', async () => {
    const { Required, InProgress } = VerificationTag
    simulatedPhone.currentUser.actions.actualizeUser({ user: { verification: Required } })
    testServer.backEnd.faults.fail({ path: /verification\/photo/ }, 500, 4)
    simulatedPhone.currentUser.actions.uploadMedia({ media: picked, verification: true })
    expect(simulatedPhone.user.verification).toBe(InProgress)
    await waitForCurrentUserError(CurrentUserErrors.UploadFailed)
    expect(simulatedPhone.user.verification).toBe(Required)
  })
})

import { describe, expect, it, vi } from 'vitest'
import { MediaTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { simulateRestart } from '@/models/testing/simulate-restart'
import { currentUserRequests } from '../create-current-user-model'
import { CurrentUserErrors } from '../current-user-state'
import { testServer, waitUntil } from '../testing/back-end'
import {
  fetchAnnasPhotos,
  getFilesWithThumbnailTag,
  thumbnailTaggingRequests,
  waitForCurrentUserError,
} from '../testing/media'
import { simulatedPhone } from '../testing/simulated-phone'

const untagging = { method: 'DELETE', path: /tags\/thumbnail/ }

describe('a new profile picture', () => {
  it('gets the “thumbnail” tag before the old picture loses this tag', async () => {
    await fetchAnnasPhotos()
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
    expect(testServer.writes).toEqual([
      'PUT /photos/p42b/tags/thumbnail',
      'PUT /photos/p42c/tags/thumbnail',
      'DELETE /photos/p42a/tags/thumbnail',
      'DELETE /photos/p42b/tags/thumbnail',
    ])
    expect(simulatedPhone.user.thumbnail).toBe('p42c')
  })

  it('replaces the old one on the phone even if the server keeps the old tag', async () => {
    await fetchAnnasPhotos()
    const end = testServer.backEnd.faults.fail(untagging, 500)
    const marked = () => simulatedPhone.user.media.filter(({ tags }) => tags.includes(MediaTag.Thumbnail))
    const isMain = () => expect(marked()).toMatchObject([{ basename: 'p42b' }])
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(isMain)
    await simulateRestart()
    simulatedPhone.restart(currentUserRequests)
    simulatedPhone.currentUser.actions.fetchUserMedia()
    await waitUntil(() =>
      expect(simulatedPhone.currentUser.store.currentUser.state.error).toBe(CurrentUserErrors.UserLoaded),
    )
    isMain()
    expect(getFilesWithThumbnailTag()).toEqual(['p42a', 'p42b'])

    end()
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42b']))
    await waitUntil(() => expect(simulatedPhone.user.formerThumbnails).toEqual([]))
  })

  it('gets the “thumbnail” tag even if the server is slow to remove an older tag', async () => {
    await fetchAnnasPhotos()
    const end = testServer.backEnd.faults.silence(untagging)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(testServer.backEnd.requests.find(untagging)).toHaveLength(1))
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(simulatedPhone.user.thumbnail).toBe('p42c'))
    end()
    vi.advanceTimersByTime(15_000)
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
  })

  it('gets its “thumbnail” tag again if an older request has removed the tag', async () => {
    await fetchAnnasPhotos()
    const remove = testServer.backEnd.faults.hold(untagging)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(testServer.backEnd.requests.find(untagging).length).toBe(1))
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42a', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(simulatedPhone.user.thumbnail).toBe('p42a'))
    remove()
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42a']))
    await waitUntil(() => expect(simulatedPhone.user.formerThumbnails).toEqual([]))
    expect(getFilesWithThumbnailTag()).toEqual(['p42a'])
  })

  it('delays the next change by at most 15 seconds if its request is lost', async () => {
    await fetchAnnasPhotos()
    const end = testServer.backEnd.faults.silence(thumbnailTaggingRequests)
    const lost = outcomeOf(simulatedPhone.currentUser.actions.updateThumbnail, {
      basename: 'p42b',
      mediaType: 'image/jpeg',
    })
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(testServer.backEnd.requests.find(thumbnailTaggingRequests)).toHaveLength(1))
    end()
    vi.advanceTimersByTime(15_000)
    expect(await lost).toBe('failed')
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
  })

  it('keeps the “thumbnail” tag if the user has chosen the picture on another phone', async () => {
    await fetchAnnasPhotos()
    const end = testServer.backEnd.faults.fail(untagging, 500)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42a', 'p42b']))
    for (const medium of testServer.anna.media) medium.tags = medium.baseName === 'p42a' ? ['thumbnail'] : []
    end()
    await waitUntil(() => expect(simulatedPhone.user.formerThumbnails).toEqual([]))
    expect(getFilesWithThumbnailTag()).toEqual(['p42a'])
  })

  it('replaces a profile picture from another phone', async () => {
    await fetchAnnasPhotos()
    for (const medium of testServer.anna.media) medium.tags = medium.baseName === 'p42b' ? ['thumbnail'] : []
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
  })

  it('keeps its “thumbnail” tag if the response to the change is lost', async () => {
    await fetchAnnasPhotos()
    const read = testServer.backEnd.faults.hold({ method: 'GET', path: /photos\/origin/ })
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(simulatedPhone.user.thumbnail).toBe('p42b'))
    const end = testServer.backEnd.faults.loseAnswer(thumbnailTaggingRequests)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toContain('p42c'))
    end()
    read()
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
    expect(simulatedPhone.user.thumbnail).toBe('p42c')
  })

  it('doesn’t replace the old one if the change fails', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.fail(thumbnailTaggingRequests, 500)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitForCurrentUserError()
    expect(getFilesWithThumbnailTag()).toEqual(['p42a'])
    expect(simulatedPhone.user.thumbnail).toBe('p42a')
  })
})

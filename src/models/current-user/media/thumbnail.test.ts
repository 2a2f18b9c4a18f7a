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

describe('another thumbnail', () => {
  it('is tagged before the old one loses its tag', async () => {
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

  it('is the only one on the phone until the old one has lost its tag, also after a restart', async () => {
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

  it('is tagged at once although the last one’s old mark can’t be removed', async () => {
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

  it('is tagged also when it was the last one, whose tag is being removed at that moment', async () => {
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

  it('that got lost on the way holds up the next one for seconds only', async () => {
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

  it('that was chosen on another phone meanwhile keeps its tag', async () => {
    await fetchAnnasPhotos()
    const end = testServer.backEnd.faults.fail(untagging, 500)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42a', 'p42b']))
    for (const medium of testServer.anna.media) medium.tags = medium.baseName === 'p42a' ? ['thumbnail'] : []
    end()
    await waitUntil(() => expect(simulatedPhone.user.formerThumbnails).toEqual([]))
    expect(getFilesWithThumbnailTag()).toEqual(['p42a'])
  })

  it('takes the place also of one that another phone has chosen', async () => {
    await fetchAnnasPhotos()
    for (const medium of testServer.anna.media) medium.tags = medium.baseName === 'p42b' ? ['thumbnail'] : []
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42c', mediaType: 'image/jpeg' })
    await waitUntil(() => expect(getFilesWithThumbnailTag()).toEqual(['p42c']))
  })

  it('isn’t taken for another phone’s choice before its answer has come', async () => {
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

  it('that is refused leaves the old one in place', async () => {
    await fetchAnnasPhotos()
    testServer.backEnd.faults.fail(thumbnailTaggingRequests, 500)
    simulatedPhone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await waitForCurrentUserError()
    expect(getFilesWithThumbnailTag()).toEqual(['p42a'])
    expect(simulatedPhone.user.thumbnail).toBe('p42a')
  })
})

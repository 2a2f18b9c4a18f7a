import { switchMap, throwError } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { MediaType, VerificationTag } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { requests } from '../create-current-user-model'
import { CurrentUserErrors } from '../current-user-state'
import { server, soon } from '../testing/back-end'
import { failed, fetched, onPhone, tagged, tagging } from '../testing/media'
import { phone } from '../testing/phone'

const picked = { uri: 'data:image/jpeg;base64,aGk=', type: 'image/jpeg', fileName: 'cat.jpg' }
const screen = 'AddContent'
const readPhotos = { method: 'GET', path: /photos\/origin/ }
const uploading = { method: 'POST', path: /photos$/ }
const deleting = { method: 'PUT', path: /photos$/ }

const onServer = () => server.anna.media.map(({ baseName }) => baseName)

describe('a fetch', () => {
  it('makes the newest file the thumbnail where none is', async () => {
    for (const medium of server.anna.media) medium.tags = []
    await fetched()
    await soon(() => expect(phone.user).toMatchObject({ thumbnail: 'p42c', thumbnailType: MediaType.Photo }))
    expect(tagged()).toEqual(['p42c'])
  })

  it('that fails leaves the media alone', async () => {
    await fetched()
    server.backEnd.faults.fail({ path: /videos\/origin/ }, 500)
    phone.currentUser.actions.fetchUserMedia()
    await failed()
    expect(onPhone()).toHaveLength(3)
    expect(phone.user.thumbnail).toBe('p42a')
    expect(server.writes).toEqual([])
  })
})

describe('a deletion', () => {
  it('touches no photo that the phone hasn’t heard of, and finds another thumbnail', async () => {
    await fetched()
    const [first] = phone.user.media.slice(-1)
    phone.currentUser.actions.actualizeUser({ user: { media: first ? [first] : [] } })
    phone.currentUser.actions.deleteMedia({ basename: 'p42a' })
    await soon(() => expect(phone.user.thumbnail).toBe('p42b'))
    expect(onPhone()).toEqual(['p42c', 'p42b'])
    expect(onServer()).toEqual(['p42b', 'p42c'])
    expect(tagged()).toEqual(['p42b'])
  })

  it('sends nothing when it can’t learn what remains', async () => {
    await fetched()
    server.backEnd.faults.fail(readPhotos, 500)
    phone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await failed()
    expect(server.writes).toEqual([])
    expect(onPhone()).toHaveLength(3)
  })

  it('sends nothing when the list has a file without a name, which would be deleted, too', async () => {
    server.backEnd.faults.alter(readPhotos, ({ files: [{ basename: _, ...nameless }, ...others] }) => ({
      files: ['odd', nameless, ...others],
    }))
    phone.currentUser.actions.fetchUserMedia()
    await soon(() => expect(onPhone()).toEqual(['p42c', 'p42b']))
    phone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await failed()
    expect(server.writes.filter((write) => write.startsWith('PUT /photos '))).toEqual([])
    expect(onServer()).toHaveLength(3)
  })

  it('sends nothing when the file is gone already', async () => {
    await fetched()
    server.anna.media.splice(1, 1)
    phone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    await soon(() => expect(onPhone()).toEqual(['p42c', 'p42a']))
    expect(server.writes).toEqual([])
  })

  it('keeps to itself next to other deletions and uploads', async () => {
    await fetched()
    server.backEnd.faults.delay(deleting, 50)
    phone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    phone.currentUser.actions.deleteMedia({ basename: 'p42c' })
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await soon(() => expect(onServer()).toEqual(['p42a', expect.stringMatching(/^(?!p42)/)]))
    await soon(() => expect(onPhone()).toEqual(onServer().reverse()))
  })

  it('is done within seconds though its answer gets lost, and an upload goes on', async () => {
    await fetched()
    server.backEnd.faults.loseAnswer(deleting)
    const began = Date.now()
    const deletion = outcomeOf(phone.currentUser.actions.deleteMedia, { basename: 'p42b' })
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await soon(() => expect(onPhone()).toEqual([expect.stringMatching(/^(?!p42)./), 'p42c', 'p42a']))
    expect(await deletion).toBe('done')
    expect(onPhone()).toEqual(onServer().reverse())
    expect(Date.now() - began).toBeLessThan(15_000)
  })

  it('that got lost is sent again, and no upload goes out before one is answered: it would be deleted, too', async () => {
    await fetched()
    const arrive = server.backEnd.faults.hold(deleting)
    phone.currentUser.actions.deleteMedia({ basename: 'p42b' })
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await soon(() => expect(server.backEnd.requests.find(deleting).length).toBe(2))
    expect(server.backEnd.requests.find(uploading)).toHaveLength(0)

    arrive()
    await soon(() => expect(onPhone()).toEqual([expect.stringMatching(/^(?!p42)./), 'p42c', 'p42a']))
    expect(onPhone()).toEqual(onServer().reverse())
  })

  it('is done even if the next thumbnail can’t be tagged', async () => {
    await fetched()
    server.backEnd.faults.fail(tagging, 500)
    phone.currentUser.actions.deleteMedia({ basename: 'p42a' })
    await failed()
    expect(onPhone()).toEqual(['p42c', 'p42b'])
    expect(phone.user.thumbnail).toBeUndefined()
  })
})

describe('an upload', () => {
  it('shows the file and its progress from zero, and stores neither', async () => {
    await fetched()
    server.backEnd.faults.delay(uploading, 200)
    const seen: number[] = []
    const following = phone.currentUser.selectors.uploadProgress$.subscribe(({ 'cat.jpg': cat }) => {
      if (cat) seen.push(cat.loaded)
    })
    for (const expected of [4, 5]) {
      seen.length = 0
      phone.currentUser.actions.uploadMedia({ media: picked, screen })
      const finalize = vi.fn()
      phone.currentUser.actions.fetchUserMedia({ options: { finalize } })
      await soon(() => expect(finalize).toHaveBeenCalled())
      expect(phone.user.media[0]).toMatchObject({ basename: '', _uri: picked.uri, _filename: 'cat.jpg' })
      await soon(() => expect(onPhone().filter(Boolean)).toHaveLength(expected))
      expect(seen).toEqual([0, expect.any(Number)])
      expect(seen[1]).toBeGreaterThan(0)
    }
    following.unsubscribe()
    await soon(() => expect(localStorage.getItem(StorageKeys.CurrentUser)).toContain('p42a'))
    expect(localStorage.getItem(StorageKeys.CurrentUser)).not.toMatch(/cat\.jpg|"basename":""/)
    expect(phone.user.thumbnail).toBe('p42a')
  })

  it('leaves nothing behind of its way when another thumbnail is chosen meanwhile', async () => {
    await fetched()
    const arrive = server.backEnd.faults.hold(uploading)
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    phone.currentUser.actions.updateThumbnail({ basename: 'p42b', mediaType: 'image/jpeg' })
    await soon(() => expect(phone.user.thumbnail).toBe('p42b'))
    arrive()
    await soon(() => expect(onPhone()).toEqual(onServer().reverse()))
  })

  it('stays when it can’t become the thumbnail', async () => {
    for (const medium of server.anna.media) medium.tags = []
    server.backEnd.faults.fail(tagging, 500)
    const callbackAfterUploadFinished = vi.fn()
    phone.currentUser.actions.uploadMedia({ media: picked, screen, callbackAfterUploadFinished })
    await failed()
    expect(onPhone()).toHaveLength(4)
    expect(onPhone()[0]).toBe(onServer()[3])
    expect(callbackAfterUploadFinished).toHaveBeenCalledOnce()
  })

  it('is given up after four tries, tells so, and can be repeated', async () => {
    server.backEnd.faults.fail(uploading, 500, 4)
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await failed(CurrentUserErrors.UploadFailed)
    expect(server.backEnd.requests.find(uploading)).toHaveLength(4)
    expect(onPhone()).toEqual([])

    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await soon(() => expect(onPhone()).toHaveLength(4))
  })

  it('doesn’t stand twice in the profile when only its answer gets lost', async () => {
    const apiUploadPhoto: typeof requests.apiUploadPhoto = (...upload) =>
      requests.apiUploadPhoto(...upload).pipe(switchMap(() => throwError(() => new Error('No answer'))))
    phone.restart({ ...requests, apiUploadPhoto })
    phone.currentUser.actions.uploadMedia({ media: picked, screen })
    await soon(() => expect(onPhone()).toHaveLength(4))
    expect(onPhone()[0]).toBe(onServer()[3])
    expect(onServer()).toHaveLength(4)
  })

  it('of a selfie proves who the user is and stays out of the profile', async () => {
    phone.currentUser.actions.uploadMedia({ media: picked, screen, verification: true })
    await soon(() => expect(onPhone()).toEqual(['p42c', 'p42b', 'p42a']))
    expect(server.anna.verification).toEqual(['in-progress'])
    expect(server.writes).toEqual(['PUT /verification/photo'])
  })

  it('of a selfie is asked for no more, unless it fails', async () => {
    const { Required, InProgress } = VerificationTag
    phone.currentUser.actions.actualizeUser({ user: { verification: Required } })
    server.backEnd.faults.fail({ path: /verification\/photo/ }, 500, 4)
    phone.currentUser.actions.uploadMedia({ media: picked, verification: true })
    expect(phone.user.verification).toBe(InProgress)
    await failed(CurrentUserErrors.UploadFailed)
    expect(phone.user.verification).toBe(Required)
  })
})

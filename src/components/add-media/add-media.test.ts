// @vitest-environment happy-dom
import { act } from 'react'
import { of, Subject } from 'rxjs'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { UserFile } from '@/api/rest/records'
import { Logger } from '@/core/logger'
import { aScreen } from '@/hooks/testing/a-screen'
import { failure, phone, settle } from '@/models/current-user/testing/phone'
import { Navigator } from '@/navigation/navigator'
import { showAlert } from '@/platform/dialogs/alert'
import { areHintsKnown, countShowing } from './add-content-showings'
import { useAddMedia } from './use-add-media'
import { useContentUpload } from './use-content-upload'
import { withOwnMedia } from './with-own-media'

const pickMedia = vi.hoisted(() => vi.fn())

vi.mock('@/context', () => ({
  context: {
    get currentUser() {
      return phone.currentUser
    },
  },
}))
vi.mock('@/hooks', () => ({ useImagePicker: () => ({ pickMedia }) }))
vi.mock('@/platform/dialogs/alert', () => ({ showAlert: vi.fn() }))
vi.mock('@/platform/network/upload-form', () => ({ uploadForm: async () => new FormData() }))
vi.spyOn(Logger, 'log').mockReturnValue()
const navigate = vi.spyOn(Navigator, 'navigate').mockReturnValue()

const photo: UserFile = { basename: 'p1', mediatype: 'image/jpeg', tags: [], created: '2026-01-01T00:00:00Z' }

beforeEach(() => {
  pickMedia.mockResolvedValue({ uri: 'file:///me.jpg', type: 'image/jpeg' })
})

it('explains itself the first three times, and then leads straight to the picker', async () => {
  const { now } = aScreen(useAddMedia)
  for (const isKnown of [false, false, false, true]) {
    expect(await areHintsKnown()).toBe(isKnown)
    await act(async () => void now.handleAddMedia('Account'))
    await countShowing()
  }
  expect(navigate.mock.calls).toEqual(Array(3).fill(['AddContent', { disableErrorAlert: true }]))
  expect(pickMedia).toHaveBeenCalledOnce()
})

describe('what needs a photo of oneself', () => {
  it('runs at once for those who have one, and after a read where that isn’t known yet', async () => {
    phone.restart({ apiGetUserPhotos: () => of([photo]), apiGetUserVideos: () => of([]) })
    const likes = [vi.fn(), vi.fn()] as const
    for (const like of likes) expect(withOwnMedia(like)).toBe(false)
    phone.currentUser.actions.fetchUserMedia() // as the start does, which replaces the read
    await settle()
    for (const like of likes) expect(like).toHaveBeenCalledOnce()
    expect(withOwnMedia(likes[0])).toBe(true)
    expect(navigate).not.toHaveBeenCalled()
  })

  it('asks those who have none, and follows then', async () => {
    phone.restart({ apiGetUserPhotos: () => of([]), apiGetUserVideos: () => of([]) })
    const like = vi.fn()
    const onAsked = vi.fn()
    expect(withOwnMedia(like, onAsked)).toBe(false)
    await settle()
    expect(navigate).toHaveBeenCalledExactlyOnceWith('AddContent', { onComplete: like })
    expect(onAsked).toHaveBeenCalledOnce()
    expect(like).not.toHaveBeenCalled()
  })

  it('follows the upload once, also when the screen is gone and the photo can’t be made the thumbnail', async () => {
    const upload$ = new Subject<string>()
    phone.restart({
      apiUploadPhoto: () => upload$,
      apiGetUserPhotos: () => of([photo]),
      apiGetUserVideos: () => of([]),
      apiPutUserPhotoTag: failure,
    })
    const onUploaded = vi.fn()
    const screen = aScreen(() => useContentUpload({ onUploaded }))
    await act(async () => void screen.now.add())
    expect(screen.now.uploading).toMatchObject({ uri: 'file:///me.jpg' })
    screen.leave()
    await settle()
    expect(onUploaded).not.toHaveBeenCalled()

    upload$.next('p1')
    await settle()
    expect(onUploaded).toHaveBeenCalledOnce()
    expect(showAlert).not.toHaveBeenCalled()
  })

  it('never follows an upload that failed, or none', async () => {
    phone.restart({ apiUploadPhoto: failure })
    const onUploaded = vi.fn()
    const screen = aScreen(() => useContentUpload({ onUploaded }))
    await act(async () => {
      void screen.now.add()
      await settle()
    })
    expect(screen.now.uploading).toBeUndefined()
    expect(showAlert).toHaveBeenCalledOnce()
    expect(phone.currentUser.selectors.error).toBeUndefined()

    pickMedia.mockResolvedValueOnce(undefined)
    await act(() => screen.now.add())
    expect(onUploaded).not.toHaveBeenCalled()
  })
})

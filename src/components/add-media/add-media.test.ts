// @vitest-environment happy-dom
import { act } from 'react'
import { of, Subject } from 'rxjs'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { UserFile } from '@/api/rest/records'
import { Logger } from '@/core/logger'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { renderHook } from '@/hooks/testing/render-hook'
import { advanceClockByOneMinute, errorResponse, simulatedPhone } from '@/models/current-user/testing/simulated-phone'
import { Navigator } from '@/navigation/navigator'
import { showAlert } from '@/platform/dialogs/alert'
import { countAddContentVisit, hasSeenAddContentHints } from './add-content-visits'
import { requirePhotoOrVideo } from './require-photo-or-video'
import { useAddMedia } from './use-add-media'
import { useContentUpload } from './use-content-upload'

const pickMedia = vi.hoisted(() => vi.fn())

vi.mock('@/context', () => ({
  context: {
    get currentUser() {
      return simulatedPhone.currentUser
    },
  },
}))
vi.mock('@/hooks', () => ({ useImagePicker: () => ({ pickMedia }) }))
vi.mock('@/platform/dialogs/alert', () => ({ showAlert: vi.fn() }))
vi.mock('@/platform/network/upload-form', () => ({ createUploadForm: async () => new FormData() }))
vi.spyOn(Logger, 'log').mockReturnValue()
const navigate = vi.spyOn(Navigator, 'navigate').mockReturnValue()

const photo: UserFile = { basename: 'p1', mediatype: 'image/jpeg', tags: [], created: '2026-01-01T00:00:00Z' }

beforeEach(() => {
  pickMedia.mockResolvedValue({ uri: 'file:///me.jpg', type: 'image/jpeg' })
})

it('explains itself the first three times, and then leads straight to the picker', async () => {
  const { now } = renderHook(useAddMedia)
  for (const isKnown of [false, false, false, true]) {
    expect(await hasSeenAddContentHints()).toBe(isKnown)
    await act(async () => void now.handleAddMedia('Account'))
    await countAddContentVisit()
  }
  expect(navigate.mock.calls).toEqual(Array(3).fill(['AddContent', { disableErrorAlert: true }]))
  expect(pickMedia).toHaveBeenCalledOnce()
})

describe('what needs a photo of oneself', () => {
  it.each([
    ['can’t be read', errorResponse],
    ['are there', () => of([photo])],
  ])('runs at once as long as nobody knows, and when photos %s', async (_, apiGetUserPhotos) => {
    initialLocalStorage[StorageKeys.CurrentUser] = { user: { media: [], areMediaRead: true } } // as it was the last time
    simulatedPhone.restart({ apiGetUserPhotos, apiGetUserVideos: () => of([]) })
    const like = vi.fn()
    expect(requirePhotoOrVideo(like)).toBe(true)
    await advanceClockByOneMinute()
    expect(requirePhotoOrVideo(like)).toBe(true)
    expect(like).toHaveBeenCalledTimes(2)
    expect(navigate).not.toHaveBeenCalled()
  })

  it('asks those who are known to have none, also after a restart, and follows then', async () => {
    simulatedPhone.restart({ apiGetUserPhotos: () => of([]), apiGetUserVideos: () => of([]) })
    simulatedPhone.currentUser.actions.fetchUserMedia()
    await advanceClockByOneMinute()
    const like = vi.fn()
    const onAsked = vi.fn()
    expect(requirePhotoOrVideo(like, onAsked)).toBe(false)
    expect(navigate).toHaveBeenCalledExactlyOnceWith('AddContent', { onComplete: like })
    expect(onAsked).toHaveBeenCalledOnce()
    expect(like).not.toHaveBeenCalled()
  })

  it('follows the upload once, also when the screen is gone and the photo can’t be made the thumbnail', async () => {
    const upload$ = new Subject<string>()
    simulatedPhone.restart({
      apiUploadPhoto: () => upload$,
      apiGetUserPhotos: () => of([photo]),
      apiGetUserVideos: () => of([]),
      apiPutUserPhotoTag: errorResponse,
    })
    const onUploaded = vi.fn()
    const screen = renderHook(() => useContentUpload({ onUploaded }))
    await act(async () => void screen.now.add())
    expect(screen.now.uploading).toMatchObject({ uri: 'file:///me.jpg' })
    screen.leave()
    await advanceClockByOneMinute()
    expect(onUploaded).not.toHaveBeenCalled()

    upload$.next('p1')
    await advanceClockByOneMinute()
    expect(onUploaded).toHaveBeenCalledOnce()
    expect(showAlert).not.toHaveBeenCalled()
  })

  it('never follows an upload that failed, or none', async () => {
    simulatedPhone.restart({ apiUploadPhoto: errorResponse })
    const onUploaded = vi.fn()
    const screen = renderHook(() => useContentUpload({ onUploaded }))
    await act(async () => {
      void screen.now.add()
      await advanceClockByOneMinute()
    })
    expect(screen.now.uploading).toBeUndefined()
    expect(showAlert).toHaveBeenCalledOnce()
    expect(simulatedPhone.currentUser.selectors.error).toBeUndefined()

    pickMedia.mockResolvedValueOnce(undefined)
    await act(() => screen.now.add())
    expect(onUploaded).not.toHaveBeenCalled()
  })
})

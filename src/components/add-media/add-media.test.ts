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

it('opens the photo picker directly after three visits to the screen with hints', async () => {
  const { now } = renderHook(useAddMedia)
  for (const isKnown of [false, false, false, true]) {
    expect(await hasSeenAddContentHints()).toBe(isKnown)
    await act(async () => void now.handleAddMedia('Account'))
    await countAddContentVisit()
  }
  expect(navigate.mock.calls).toEqual(Array(3).fill(['AddContent', { disableErrorAlert: true }]))
  expect(pickMedia).toHaveBeenCalledOnce()
})

describe('an action that needs the user’s own photo', () => {
  it.each([
    ['fails', errorResponse],
    ['succeeds', () => of([photo])],
  ])('runs at once if fetching the photos %s', async (_, apiGetUserPhotos) => {
    // An earlier launch has stored that the user has no photos.
    initialLocalStorage[StorageKeys.CurrentUser] = { user: { media: [], areMediaRead: true } }
    simulatedPhone.restart({ apiGetUserPhotos, apiGetUserVideos: () => of([]) })
    const like = vi.fn()
    expect(requirePhotoOrVideo(like)).toBe(true)
    await advanceClockByOneMinute()
    expect(requirePhotoOrVideo(like)).toBe(true)
    expect(like).toHaveBeenCalledTimes(2)
    expect(navigate).not.toHaveBeenCalled()
  })

  it('waits until the user has added a first photo', async () => {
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

  it('runs after the upload, even if the screen has closed', async () => {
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

  it('doesn’t run if the upload fails', async () => {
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

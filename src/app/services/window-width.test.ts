import type { Subscription } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { StorageKeys } from '@/core/storage/storage-keys'

const phone = vi.hoisted(() => ({ setWidth: (_width: number) => {}, restart: vi.fn() }))
vi.mock('@/platform/device/restart', () => ({ restartApplication: phone.restart }))
vi.mock('@/platform/screen/application-area', () => ({
  onApplicationWidthChange: (listener: typeof phone.setWidth) => {
    phone.setWidth = listener
  },
}))
vi.mock('@/resources/theme', () => ({ deviceWidth: 700 }))
vi.mock('@/core/session', async () => ({ Session: { active$: (await import('rxjs')).of(true) } }))

let following: Subscription

/** `lastWidth`: what this start was for. */
const start = async (lastWidth?: number) => {
  vi.resetModules()
  const { initialLocalStorage } = await import('@/core/storage')
  if (lastWidth) initialLocalStorage[StorageKeys.OwnRestart] = { width: lastWidth }
  const { restartOnWidthChange } = await import('./window-width')
  following = restartOnWidthChange()
}

beforeEach(() => {
  vi.useFakeTimers()
  phone.restart.mockClear()
})
afterEach(() => {
  following.unsubscribe()
  vi.useRealTimers()
})

it('starts anew once for a window that was dragged wider, and not for one that has come back', async () => {
  await start()
  for (const width of [600, 500, 700]) phone.setWidth(width)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()

  for (const width of [600, 500, 400]) phone.setWidth(width)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).toHaveBeenCalledOnce()
})

it('waits for a photo that is being taken or sent, and for what somebody has begun since', async () => {
  await start()
  const { delayPopups } = await import('@/navigation/popups/popup-timing')
  const { activeUploadCount$ } = await import('@/api/rest/send-file')
  const endTaking = delayPopups()
  phone.setWidth(400)
  await vi.advanceTimersByTimeAsync(5000)
  activeUploadCount$.next(1)
  endTaking()
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()

  const endWriting = delayPopups()
  activeUploadCount$.next(0)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()

  endWriting()
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).toHaveBeenCalledOnce()
})

it('leaves a form alone until it is done', async () => {
  await start()
  const { navigationStateSubject } = await import('@/navigation/navigator')
  const open = (name: string) => navigationStateSubject.next({ routes: [{ name }], index: 0 } as never)
  open('EditAbout')
  phone.setWidth(400)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()

  open('EditAccount')
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).toHaveBeenCalledOnce()
})

it('doesn’t start for ever on a phone that misleads about its width', async () => {
  await start(400)
  phone.setWidth(400)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()
})

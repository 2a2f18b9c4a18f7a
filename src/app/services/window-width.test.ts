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

/** Starts the service. If `lastWidth` is set, the application has just restarted because of this width. */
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

it('restarts the application once when the window’s width has changed', async () => {
  await start()
  for (const width of [600, 500, 700]) phone.setWidth(width)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()

  for (const width of [600, 500, 400]) phone.setWidth(width)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).toHaveBeenCalledOnce()
})

it('doesn’t restart the application while the user is busy or a file uploads', async () => {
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

it('doesn’t restart the application until the user leaves a form', async () => {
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

it('doesn’t restart the application twice for the same width', async () => {
  await start(400)
  phone.setWidth(400)
  await vi.advanceTimersByTimeAsync(5000)
  expect(phone.restart).not.toHaveBeenCalled()
})

import { beforeEach, expect, it, vi } from 'vitest'
import { DAY } from '@/core/utilities/duration'

/** The files in each folder, with the time at which each was written. */
const phone = vi.hoisted(() => ({ folders: {} as Record<string, Record<string, number>> }))
const clearDiskCache = vi.hoisted(() => vi.fn())
vi.mock('expo-image', () => ({ Image: { clearDiskCache, clearMemoryCache: vi.fn() } }))
vi.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  Directory: class {
    constructor(
      _: string,
      private readonly name: string,
    ) {}
    get exists() {
      return this.name in phone.folders
    }
    create() {}
    list() {
      const files = phone.folders[this.name] ?? {}
      return Object.keys(files).map((name) => ({
        name,
        info: () => ({ modificationTime: files[name] }),
        delete: () => void delete files[name],
      }))
    }
  },
}))
// Uses the phone's version of this module, because the tests use the browser's version by default.
vi.mock('@/platform/storage/cache-folders', () => import('../../platform/storage/cache-folders.ts'))

const { deleteCachedMedia, initializeFilesystem } = await import('./cache-folders')
const filesLeft = () => Object.values(phone.folders).map((files) => Object.keys(files))

beforeEach(() => {
  const now = Date.now() + 1000
  phone.folders = { swipes: { old: 1, new: now }, videos: { old: 1, new: now }, stickers: { old: 1, new: now } }
})

it('deletes copies of chosen photos after a week or at the sign-out', async () => {
  const startAfter = (days: number) => {
    vi.setSystemTime(Date.now() + days * DAY)
    return initializeFilesystem()
  }
  phone.folders = { ImagePicker: { first: 1 } }
  await startAfter(0)
  phone.folders.ImagePicker = { first: 1, second: 1 }
  await startAfter(6)
  expect(filesLeft()).toEqual([['first', 'second']])
  await startAfter(2)
  expect(filesLeft()).toEqual([['second']])
  await deleteCachedMedia()
  expect(filesLeft()).toEqual([[]])
  vi.useRealTimers()
})

it('deletes old photos at launch, and all photos at the sign-out', async () => {
  await initializeFilesystem()
  expect(filesLeft()).toEqual([['new'], ['new'], ['old', 'new']])
  expect(clearDiskCache).not.toHaveBeenCalled()
  deleteCachedMedia()
  expect(filesLeft()).toEqual([[], [], ['old', 'new']])
  expect(clearDiskCache).toHaveBeenCalledOnce()
})

import { beforeEach, expect, it, vi } from 'vitest'

type Answer = { status: number; headers: Record<string, string> } | null

/** Simulates downloads on a phone. A cancelled download resolves with null. */
const phone = vi.hoisted(() => ({ files: new Map<string, string>(), end: (_answer: Answer): void => {} }))
vi.mock('expo-file-system', () => {
  class File {
    uri: string
    constructor(...parts: string[]) {
      this.uri = parts.join('/')
    }
    get exists() {
      return phone.files.has(this.uri)
    }
    delete() {
      phone.files.delete(this.uri)
    }
    async move(goal: File) {
      phone.files.set(goal.uri, phone.files.get(this.uri) ?? '')
      this.delete()
    }
  }
  return { File }
})
vi.mock('expo-file-system/legacy', () => ({
  FileSystemSessionType: {},
  createDownloadResumable: (_: string, uri: string, __: object, tell: (progress: object) => void) => ({
    cancelAsync: async () => phone.end(null),
    downloadAsync: () => {
      phone.files.set(uri, 'bytes')
      tell({ totalBytesWritten: 5, totalBytesExpectedToWrite: -1 })
      return new Promise<Answer>((end) => Object.assign(phone, { end }))
    },
  }),
}))
vi.mock('./cache-folders', () => ({ getCacheFolder: (name: string) => name, createCacheFolder: () => {} }))

const { getCachedUri, downloadToCache } = await import('./cached-file.ts') // loads the phone version of this module
const video = { folder: 'videos', name: 'a.mp4' } as const

const download = () => {
  const ending = new AbortController()
  const onProgress = vi.fn()
  const done = downloadToCache(video, { url: 'https://example.org/a', headers: {}, onProgress, signal: ending.signal })
  return { done, onProgress, abort: () => ending.abort() }
}

beforeEach(() => phone.files.clear())

it('adds a file to the cache when its download is complete', async () => {
  const { done, onProgress } = download()
  expect(getCachedUri(video)).toBeUndefined()
  phone.end({ status: 200, headers: {} })
  await done
  expect(getCachedUri(video)).toBe('videos/a.mp4')
  expect(phone.files.size).toBe(1)
  expect(onProgress).toHaveBeenCalledWith({ loaded: 5, total: 0 })
})

it('leaves no file in the cache after a failed or cancelled download', async () => {
  const refused = download()
  phone.end({ status: 503, headers: { 'retry-after': '2' } })
  expect(await refused.done).toEqual({ status: 503, retryAfter: '2' })

  const ended = download()
  ended.abort()
  await expect(ended.done).rejects.toThrow()
  expect(phone.files.size).toBe(0)
})

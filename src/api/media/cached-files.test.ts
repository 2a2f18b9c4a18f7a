import { firstValueFrom } from 'rxjs'
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { downloadToCache } from '@/platform/storage/cached-file'
import type { BackEnd } from '../../../server/back-end'
import { startRequestRecorder } from '../../../tests/request-recorder'
import { api } from '../rest'
import { cacheVideo, fetchToCache, getCachedUrl, getCardVideo } from '.'

vi.mock(import('@/platform/storage/cached-file'), async (original) => {
  const platform = await original()
  return { ...platform, downloadToCache: vi.fn(platform.downloadToCache) }
})

const BEN = '20000000102'
const video = { path: `/users/${BEN}/videos/v102a.swipe` }
const settled = () => new Promise((later) => setTimeout(later, 50))
let names = 0
/** Returns a file with a new name, so that it isn't cached yet. */
const aFile = () => ({ ...getCardVideo(BEN, 'v102a'), name: `${names++}.mp4` })

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
  await signIn()
})
afterAll(() => backEnd.close())
beforeEach(() => {
  vi.spyOn(console, 'warn')
    .mockReset()
    .mockImplementation(() => {})
  backEnd.requests.clear()
})
afterEach(() => {
  vi.useRealTimers()
  backEnd.faults.clear()
})

const sizeOf = async (address?: string) => (address ? (await (await fetch(address)).blob()).size : 0)
const sent = () => backEnd.requests.find(video)

it('downloads a file only once for several callers', async () => {
  const file = aFile()
  const next = vi.fn()
  const asking = [fetchToCache(file, { next }), fetchToCache(file)].map((address$) => firstValueFrom(address$))
  const [address, other] = await Promise.all(asking)

  expect(other).toBe(address)
  expect(await firstValueFrom(fetchToCache(file))).toBe(address)
  expect(sent()).toHaveLength(1)
  expect(sent()[0]?.headers).toMatchObject({ authorization: 'Token', range: 'bytes=0-' })
  const total = await sizeOf(address)
  expect(total).toBeGreaterThan(10_000)
  expect(next.mock.lastCall).toEqual([{ loaded: total, total }])
})

it('finishes a download even if its caller unsubscribes', async () => {
  const file = aFile()
  const leaving = fetchToCache(file).subscribe()
  await vi.waitFor(() => expect(sent()).toHaveLength(1))
  leaving.unsubscribe()
  await vi.waitFor(() => expect(getCachedUrl(file)).toBeTruthy())
})

describe('a file that isn’t ready on the server', () => {
  beforeEach(() => void vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] }))

  it('is requested again after the number of seconds in the response', async () => {
    backEnd.faults.fail(video, 204, 1)
    const address = firstValueFrom(fetchToCache(aFile()))
    await vi.waitFor(() => expect(sent()[0]?.status).toBe(204))
    await settled()
    vi.advanceTimersByTime(800)
    await settled()
    expect(sent()).toHaveLength(1)

    vi.advanceTimersByTime(200)
    expect(await sizeOf(await address)).toBeGreaterThan(10_000)
    expect(sent()).toHaveLength(2)
  })

  it('isn’t requested again if the caller unsubscribes', async () => {
    backEnd.faults.fail(video, 204)
    const waiting = fetchToCache(aFile()).subscribe()
    await vi.waitFor(() => expect(sent()[0]?.status).toBe(204))
    await settled()
    waiting.unsubscribe()
    vi.advanceTimersByTime(1100)
    await settled()
    expect(sent()).toHaveLength(1)
  })
})

describe('a failed download', () => {
  it('leaves no file, and can be repeated', async () => {
    const file = aFile()
    backEnd.faults.fail(video, 500, 1)
    await expect(firstValueFrom(fetchToCache(file))).rejects.toMatchObject({ status: 500 })

    expect(getCachedUrl(file)).toBeUndefined()
    expect(vi.mocked(console.warn).mock.calls).toEqual([
      ['[Download] failed', expect.objectContaining({ status: 500 })],
    ])
    expect(await firstValueFrom(fetchToCache(file))).toBe(getCachedUrl(file))
  })

  it('leaves no partial file from another host', async () => {
    const stranger = await startRequestRecorder()
    stranger.answer = (response) => {
      response.writeHead(200, { 'content-length': 1000 }).write('half')
      setTimeout(() => response.destroy(), 20)
    }
    const file = { ...aFile(), url: `http://${stranger.host}/v1` }
    await expect(firstValueFrom(fetchToCache(file))).rejects.toThrow()

    expect(getCachedUrl(file)).toBeUndefined()
    expect(stranger.requests[0]?.headers.authorization).toBeUndefined()
    stranger.stop()
  })

  it('leaves no file if the response is an HTML page', async () => {
    const filter = await startRequestRecorder()
    filter.answer = (response) => void response.setHeader('Content-Type', 'text/html; charset=utf-8').end('<p>Blocked')
    const file = { ...aFile(), url: `http://${filter.host}/v1` }
    await expect(firstValueFrom(fetchToCache(file))).rejects.toThrow()
    expect(getCachedUrl(file)).toBeUndefined()
    filter.stop()
  })

  it('can be repeated after 60 seconds without data', async () => {
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
    const file = aFile()
    const end = backEnd.faults.silence(video)
    const fail = vi.fn()
    fetchToCache(file).subscribe({ error: fail })
    await vi.waitFor(() => expect(sent()).toHaveLength(1))

    vi.advanceTimersByTime(60_000)
    expect(fail).toHaveBeenCalledOnce()
    end()
    expect(await firstValueFrom(fetchToCache(file))).toBe(getCachedUrl(file))
  })
})

it.each([
  ['../../x', '..=2F..=2Fx.mp4'],
  ['a\\b', 'a=5Cb.mp4'],
  ['%2F', '=252F.mp4'],
])('caches a video named "%s" under a safe file name', async (basename, name) => {
  await firstValueFrom(cacheVideo(BEN, basename)).catch(() => {})
  expect(vi.mocked(downloadToCache).mock.lastCall?.[0]).toEqual({ folder: 'swipes', name })
})

it('downloads a file even if no user is signed in', async () => {
  api.clearCredentials()
  expect(await firstValueFrom(fetchToCache(aFile()))).toBeTruthy()
  expect(sent()[0]?.headers.authorization).toBeUndefined()
})

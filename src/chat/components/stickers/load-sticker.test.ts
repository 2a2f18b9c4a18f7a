import { firstValueFrom } from 'rxjs'
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { connectToBackEnd } from '@/api/testing/back-end'
import { serverReachable$ } from '@/core/retries'
import type { BackEnd } from '../../../../server/back-end'
import { getLoadedSticker, loadSticker, removeCachedSticker } from './load-sticker'

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
})
afterAll(() => backEnd.close())
beforeEach(() => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  backEnd.requests.clear()
})
afterEach(() => backEnd.faults.clear())

const read = (sticker: string) => firstValueFrom(loadSticker(sticker))
const fileOf = (sticker: string) => ({ path: `/images/stickers/tovra/${sticker}` })
const requests = (sticker: string) => backEnd.requests.find(fileOf(sticker))

it.each(['rainbow/hi.png', 'rainbow/heartbeat.json'])(
  'fetches the sticker %s only once while it is in the cache',
  async (sticker) => {
    const [source, other] = await Promise.all([read(sticker), read(sticker)])
    expect(source).toBeTruthy()
    expect(getLoadedSticker(sticker)).toEqual(other)
    expect(requests(sticker)).toHaveLength(1)
    expect(requests(sticker)[0]?.headers.authorization).toBeUndefined()

    removeCachedSticker(sticker)
    expect(getLoadedSticker(sticker)).toBeUndefined()
    await read(sticker)
    expect(requests(sticker)).toHaveLength(2)
  },
)

it('fetches a sticker again after a failure', async () => {
  const sticker = 'cartoon/fox.png'
  backEnd.faults.fail(fileOf(sticker), 500, 1)
  const reading = read(sticker)
  await vi.waitFor(() => {
    serverReachable$.next()
    expect(requests(sticker).map(({ status }) => status)).toEqual([500, 200])
  })
  expect(await reading).toBe(getLoadedSticker(sticker))
})

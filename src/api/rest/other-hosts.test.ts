import { firstValueFrom } from 'rxjs'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import type { BackEnd } from '../../../server/back-end'
import { api } from '.'
import { unauthorizedResponse$ } from './send-request'

let backEnd: BackEnd
let userId: string

beforeAll(async () => {
  backEnd = await connectToBackEnd()
  userId = await signIn()
  globalThis.tovraDomain = backEnd.domain
  initialLocalStorage[StorageKeys.ApiGroupChatsMediaHost] = `chat-media.${backEnd.domain}`
  initialLocalStorage[StorageKeys.ApiCPSHost] = `http://push.${backEnd.domain}`
})
afterAll(() => backEnd.close())
beforeEach(() => backEnd.requests.clear())

const aPhoto = () => {
  const body = new FormData()
  body.append('cat.jpg', new Blob(['a cat'], { type: 'image/jpeg' }), 'cat.jpg')
  return body
}
const aCall = () => ({ id: `${userId}-1`, jsonrpc: '2.0', method: 'badge.reset', params: {} }) as const

it('uploads a file to a group chat with the group-chat token', async () => {
  const [groupId = ''] = backEnd.world.groups.keys()
  const { jwt } = await api.identity().common.get()
  const next = vi.fn()

  const upload$ = api.groupMedia(jwt).group(groupId).post$({ body: aPhoto(), progressSubscriber: { next } })

  expect((await firstValueFrom(upload$)).response.hash).toBeTruthy()
  expect(next).toHaveBeenCalled()
})

it('calls the device-token service with the streaming token', async () => {
  const { jwt } = await api.streaming(userId).identity.get()
  await api.deviceTokens(jwt).post(aCall())
  expect(backEnd.world.deviceCalls).toEqual([{ userId, method: 'badge.reset', params: {} }])
})

it('searches for GIFs without credentials', async () => {
  const trending = await api.gifs.trending.get(25)
  const found = await api.gifs.search.get('cat & dog', 0)

  expect(trending.pagination.total_count).toBeGreaterThan(found.data.length)
  const [first, second] = backEnd.requests.find({ host: 'gifs' })
  expect(first?.query).toEqual({ api_key: '', limit: '25', offset: '25' })
  expect(second?.query).toEqual({ api_key: '', q: 'cat & dog', limit: '25', offset: '0' })
  expect(first?.headers.authorization).toBeUndefined()
})

it('reports an ended session only after status 401 from the API host', async () => {
  const doubted = vi.fn()
  const doubting = unauthorizedResponse$.subscribe(doubted)

  await expect(api.deviceTokens('over').post(aCall())).rejects.toMatchObject({ status: 401 })
  expect(doubted).not.toHaveBeenCalled()

  backEnd.faults.fail({ path: /photos/ }, 401, 1)
  await expect(firstValueFrom(api.user(userId).photos.post$({ body: aPhoto() }))).rejects.toMatchObject({ status: 401 })
  expect(doubted).toHaveBeenCalledOnce()
  doubting.unsubscribe()
})

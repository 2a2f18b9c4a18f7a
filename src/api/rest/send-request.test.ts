import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { UserEventType, UserTagType } from '@/core/enums'
import { errorForLog } from '@/core/errors'
import { getServerDate } from '@/core/server-time'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { startRequestRecorder } from '../../../tests/request-recorder'
import { api, getToken } from '.'
import { unauthorizedResponse$ } from './send-request'

let server: Awaited<ReturnType<typeof startRequestRecorder>>

beforeAll(async () => {
  server = await startRequestRecorder()
})
afterAll(() => server.stop())

beforeEach(() => {
  server.requests.length = 0
  server.answer = (response) => response.end('{}')
  api.init(server.host, 'Tovra/1.0.0')
  api.setCredentials({ userId: 'me', token: 'secret' })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const neverAnswer = () => {}
const aCall = { jsonrpc: '2.0', method: 'messages.create', params: {}, id: '1' } as const
const arrived = () => vi.waitFor(() => expect(server.requests).toHaveLength(1))
const aFile = () => {
  const form = new FormData()
  form.append('cat.jpg', new Blob(['a cat'], { type: 'image/jpeg' }), 'cat.jpg')
  return form
}

describe('a caller that unsubscribes', () => {
  it('aborts a GET request', async () => {
    server.answer = neverAnswer
    const reading = api.user('me').tags.get$().subscribe()
    await arrived()

    reading.unsubscribe()

    await vi.waitFor(() => expect(server.requests[0]?.wasAborted).toBe(true))
  })

  it('doesn’t abort a POST request', async () => {
    server.answer = (response) => void setTimeout(() => response.end('{}'), 50)
    const next = vi.fn()
    const buying = api.benefits.packages('me').post$({ id: 'leaves-100', count: 1 }).subscribe(next)
    await arrived()

    buying.unsubscribe()
    await new Promise((later) => setTimeout(later, 100))

    expect(server.requests[0]?.wasAborted).toBe(false)
    expect(next).not.toHaveBeenCalled()
  })
})

it('repeats a GET request if there is no response', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] })
  server.answer = neverAnswer
  const reading = api.user('me').tags.get()
  const writing = expect(api.user('me').tags.put(UserTagType.Hidden)).rejects.toThrow('no answer')
  await vi.waitFor(() => expect(server.requests).toHaveLength(2))

  server.answer = (response) => response.end('["hidden"]')
  await vi.advanceTimersByTimeAsync(8000)

  expect(await reading).toEqual(['hidden'])
  expect(server.requests.map(({ method }) => method).sort()).toEqual(['GET', 'GET', 'PUT'])
  await vi.advanceTimersByTimeAsync(60_000)
  await writing
})

describe('a response', () => {
  it('is fetched separately for each subscription to `get$`', async () => {
    const tags$ = api.user('me').tags.get$()
    tags$.subscribe()
    tags$.subscribe()
    api.user('me').tags.get()
    await vi.waitFor(() => expect(server.requests).toHaveLength(3))
  })

  it('is undefined if it has no body', async () => {
    server.answer = (response) => void response.end()
    expect(await api.user('me').roles.get()).toBeUndefined()
    expect(await api.user('me').tags.put(UserTagType.Hidden)).toMatchObject({ status: 200, response: undefined })
  })

  it('causes an error if required data is missing', async () => {
    const me = api.user('me')
    server.answer = (response) => void response.end()
    const chats = () => me.events(UserEventType.Contact).get(0, 50)
    for (const read of [me.totems.get, me.totems.outfits.get, me.private.get, me.photos.origin.get, chats]) {
      await expect(read()).rejects.toThrow('Unusable')
    }
    expect(await me.totems.known.get()).toEqual({ totemIds: [] })
    server.answer = (response) => void response.end('{}')
    expect(await me.totems.get()).toBeUndefined()
    await expect(me.private.get()).rejects.toThrow('Unusable')
  })

  it('causes an error if its JSON is invalid', async () => {
    server.answer = (response) => void response.end('{"tags":')
    await expect(api.user('me').tags.get()).rejects.toThrow()
  })

  it.each([200, 401, 404, 406])('counts as missing if it is an HTML page with status %i', async (status) => {
    const doubted = vi.fn()
    const doubting = unauthorizedResponse$.subscribe(doubted)
    const date = new Date(Date.now() + 86_400_000).toUTCString()
    server.answer = (response) => void response.writeHead(status, { date }).end('\n<html>Sign in to this network')

    const nothingSaid = { name: 'RestError', status: undefined }
    await expect(api.user('me').tags.get()).rejects.toMatchObject(nothingSaid)
    await expect(api.user('me').tags.put(UserTagType.Hidden)).rejects.toMatchObject(nothingSaid)
    await expect(api.groupmessages.post(aCall)).rejects.toMatchObject(nothingSaid)

    expect(doubted).not.toHaveBeenCalled()
    expect(Math.abs(getServerDate() - Date.now())).toBeLessThan(2000)
    doubting.unsubscribe()
  })

  it('may be XML if it comes from another host', async () => {
    initialLocalStorage[StorageKeys.ApiCPSHost] = `http://${server.host}`
    server.answer = (response) => void response.end('<done/>')
    expect(await api.deviceTokens('jwt').post(aCall)).toMatchObject({ status: 200 })
  })

  it('updates the server time', async () => {
    const tomorrow = new Date(Date.now() + 86_400_000)
    server.answer = (response) => void response.setHeader('Date', tomorrow.toUTCString()).end('{}')
    await api.user('me').tags.get()
    expect(Math.abs(getServerDate() - tomorrow.getTime())).toBeLessThan(2000)
  })

  it('contains the session token after a sign-in', async () => {
    server.answer = (response) => void response.setHeader('X-Token', 'fresh').end('{"id":"1"}')
    const answer = await api.identity('Basic abc').get()
    expect(answer.response.id).toBe('1')
    expect(getToken(answer)).toBe('fresh')
  })
})

describe('the error of a failed request', () => {
  it('contains the response, but no data from the request', async () => {
    server.answer = (response) => void response.writeHead(400).end('{"message":"refused","desc":"Too poor"}')

    const failure = await api.benefits
      .packages('me')
      .post({ id: 'a', count: 1 })
      .catch((error: unknown) => error)

    const response = { message: 'refused', desc: 'Too poor' }
    expect(failure).toMatchObject({ status: 400, message: 'refused', response })
    expect(errorForLog(failure)).toMatchObject({ status: 400, response })
    expect(JSON.stringify(Object.values(failure as object))).not.toContain('secret')
  })

  it('has no status if there was no response', async () => {
    server.answer = (response) => void response.destroy()
    const failure = await api
      .user('me')
      .tags.get()
      .catch((error: unknown) => error)
    expect(failure).toMatchObject({ name: 'RestError', status: undefined })
  })

  it('isn’t thrown for status 406 from the group-message endpoint', async () => {
    server.answer = (response) => void response.writeHead(406).end('{}')
    expect(await api.groupmessages.post(aCall)).toMatchObject({ status: 406, response: {} })
  })
})

describe('the time limit', () => {
  beforeEach(() => {
    server.answer = neverAnswer
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'] })
  })

  it('ends a request after 60 seconds', async () => {
    const fail = vi.fn()
    api.user('me').tags.put$(UserTagType.Hidden).subscribe({ error: fail })
    await arrived()

    vi.advanceTimersByTime(59_000)
    expect(fail).not.toHaveBeenCalled()
    vi.advanceTimersByTime(1000)

    expect(fail).toHaveBeenCalledOnce()
    await vi.waitFor(() => expect(server.requests[0]?.wasAborted).toBe(true))
  })

  it('doesn’t end an upload while it makes progress', async () => {
    const uploads: EventTarget[] = []
    const Phone = XMLHttpRequest
    vi.stubGlobal(
      'XMLHttpRequest',
      class extends Phone {
        constructor() {
          super()
          uploads.push(this.upload)
        }
      },
    )
    const fail = vi.fn()
    api.user('me').videos.post$({ body: aFile() }).subscribe({ error: fail })
    await arrived()

    for (const _ of [1, 2, 3]) {
      vi.advanceTimersByTime(50_000)
      uploads[0]?.dispatchEvent(new Event('progress'))
    }
    expect(fail).not.toHaveBeenCalled()

    vi.advanceTimersByTime(60_000)
    expect(fail).toHaveBeenCalledOnce()
  })
})

it('uploads a file as multipart form data', async () => {
  server.answer = (response) => void response.end('{"basename":"p1"}')
  const progress = vi.fn()

  const uploaded = new Promise((resolve, reject) => {
    const upload$ = api.dialogs.usermedia('me', 'ann').post$({ body: aFile(), progressSubscriber: { next: progress } })
    upload$.subscribe({ next: resolve, error: reject })
  })

  expect(await uploaded).toMatchObject({ status: 200, response: { basename: 'p1' } })
  const [request] = server.requests
  expect(request?.url).toBe('/dialogs/usermedia/ann/me')
  const boundary = request?.headers['content-type']?.match(/^multipart\/form-data; boundary=(.+)$/)?.[1]
  expect(request?.body).toContain(`--${boundary}`)
  expect(request?.body).toContain('name="cat.jpg"; filename="cat.jpg"')
  expect(progress.mock.lastCall?.[0]).toMatchObject({ loaded: request?.body.length, total: request?.body.length })
})

it('leaves out headers that browsers forbid', async () => {
  server.answer = (response) => void response.end('{"id":"me"}')
  await api.user('me').private.get()
  expect(server.requests[0]?.headers['user-agent']).not.toContain('Tovra')
  expect(server.requests[0]?.headers.date).toBeUndefined()
})

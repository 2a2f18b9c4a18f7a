import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { type BackEnd, startBackEnd } from './back-end'
import { ANNA_ID, callServer, signIn } from './testing/client'

let backEnd: BackEnd
beforeAll(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'web-'))
  const webRoot = join(folder, 'dist')
  writeFileSync(join(folder, 'secret.txt'), 'secret')
  mkdirSync(webRoot)
  writeFileSync(join(webRoot, 'index.html'), '<html><head><title>Tovra</title></head></html>')
  writeFileSync(join(webRoot, 'main.js'), 'run()')
  backEnd = await startBackEnd({ port: 0, webRoot })
})
afterAll(() => backEnd.close())
beforeEach(() => {
  backEnd.faults.clear()
  backEnd.requests.clear()
})

describe('simulated faults', () => {
  const pronouns = () => callServer(backEnd, 'GET', '/users/pronouns/config')

  it('can make two matching requests fail, and no others', async () => {
    backEnd.faults.fail({ method: 'GET', path: /pronouns/ }, 503, 2)

    const answers = [
      await pronouns(),
      await callServer(backEnd, 'GET', '/quiz/questions'),
      await pronouns(),
      await pronouns(),
    ]

    expect(answers.map(({ status }) => status)).toEqual([503, 200, 503, 200])
    expect(answers[0]?.headers.get('access-control-allow-origin')).toBe('*')
    expect(answers[0]?.headers.get('access-control-expose-headers')).toContain('Date')
    expect(Date.parse(answers[0]?.headers.get('date') ?? '')).not.toBeNaN()
    expect(backEnd.requests.find({ path: '/users/pronouns/config' }).map(({ status }) => status)).toEqual([
      503, 503, 200,
    ])
  })

  it('can delay or prevent responses', async () => {
    const endSilence = backEnd.faults.silence({ path: '/users/pronouns/config' })
    const impatient = fetch(`http://api.${backEnd.domain}/users/pronouns/config`, { signal: AbortSignal.timeout(80) })
    await expect(impatient).rejects.toThrow('timeout')
    endSilence()

    backEnd.faults.delay({ host: 'api' }, 60)
    const start = performance.now()
    expect((await pronouns()).status).toBe(200)
    expect(performance.now() - start).toBeGreaterThan(55)
  })
})

it('the request log contains the user and the body, but not the session token', async () => {
  const { call } = await signIn(backEnd, 'anna@example.org')
  await call('PATCH', `/users/${ANNA_ID}`, { about: 'Tea, for once' })

  const [logged] = backEnd.requests.find({ method: 'PATCH', path: /^\/users/ })
  expect(logged).toMatchObject({ host: 'api', user: ANNA_ID, body: { about: 'Tea, for once' }, status: 200 })
  expect(logged?.headers.authorization).toBe('Token')
})

/** Sends a request with exactly this path. `fetch` would normalize the path. */
const rawStatus = (host: string, path: string) =>
  new Promise<{ status?: number; text: string }>((resolve, reject) => {
    const sent = request({ port: backEnd.port, path, headers: { host: `${host}${backEnd.domain}` } }, (response) => {
      let text = ''
      response.on('data', (part) => (text += part))
      response.on('end', () => resolve({ status: response.statusCode, text }))
    })
    sent.on('error', reject).end()
  })

it.each(['/../secret.txt', '/%2e%2e%2fsecret.txt', '/..%5csecret.txt', '/%', '/chats/5'])(
  'the server responds to the path %s with index.html',
  async (path) => {
    const { status, text } = await rawStatus('', path)

    expect(status).toBe(200)
    expect(text).toContain(`<head><script>globalThis.tovraDomain="${backEnd.domain}"</script><title>`)
  },
)

it.each([
  `/users/private%2F${ANNA_ID}`,
  `/users/${ANNA_ID}%2Fprivate`,
  `/users/${ANNA_ID}%3Fx`,
  '/users/%E0%A4%A',
  '/users/__proto__',
])('the API responds to the invalid path %s with status 404', async (path) => {
  expect((await rawStatus('api.', path)).status).toBe(404)
})

it('an uploaded picture can be resized and deleted', async () => {
  const { call, authorization } = await signIn(backEnd, 'newcomer@example.org')
  const { json: me } = await call('GET', '/identity')
  const picture = await sharp({ create: { width: 800, height: 400, channels: 3, background: '#ff8800' } })
    .jpeg()
    .toBuffer()
  const body = new FormData()
  body.append('me.jpg', new Blob([new Uint8Array(picture)], { type: 'image/jpg' }), 'me.jpg')

  const uploaded = await callServer(backEnd, 'POST', `/users/${me.id}/photos`, { authorization, body })
  const { basename } = await uploaded.response.json()

  const sizeOf = async (path: string) => {
    const { response } = await callServer(backEnd, 'GET', path)
    const { width, height } = await sharp(Buffer.from(await response.arrayBuffer())).metadata()
    return [width, height]
  }
  const path = `/users/${me.id}/photos/${basename}`
  expect(await sizeOf(path)).toEqual([800, 400])
  expect(await sizeOf(`api7:${path}.159x235.32.thumb-fd`)).toEqual([159, 235])
  expect(await sizeOf(`${path}.200x200.gallery`)).toEqual([200, 100])
  expect((await call('GET', `/users/${me.id}/photos/origin`)).json.files).toMatchObject([
    { basename, mediatype: 'image/jpeg', tags: ['thumbnail'] },
  ])

  await call('PUT', `/users/${me.id}/photos`, [])
  expect((await callServer(backEnd, 'GET', path)).status).toBe(404)
})

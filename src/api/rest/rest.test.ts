import { firstValueFrom, type Observable } from 'rxjs'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { MessageReactionType, UserEventType, UserTagType, WinkType } from '@/core/enums'
import { type RecordedRequest, startRequestRecorder } from '../../../tests/request-recorder'
import { api } from '.'

// Allows all headers, as on a phone. Browsers forbid some of them.
vi.mock('@/platform/network/forbidden-headers', () => ({ forbiddenHeaders: [] }))

let server: Awaited<ReturnType<typeof startRequestRecorder>>

beforeAll(async () => {
  server = await startRequestRecorder()
})
afterAll(() => server.stop())

beforeEach(() => {
  server.requests.length = 0
  api.init(server.host, 'Tovra/1.0.0')
  api.setCredentials({ userId: 'me', token: 'secret' })
})

const session = 'Token token="secret"'
const json = 'application/json'
const filetags = 'application/vnd.qkm.filetags+json'
const me = api.user('me')

type Case = [call: () => Observable<unknown>, line: string, headers: Record<string, string | undefined>, body?: unknown]

const leaves: Record<string, Case> = {
  'a GET request': [() => me.experience.get$(), 'GET /users/me/experience', { authorization: session }],
  'a PUT request with a list': [
    () => me.photos.put$(['a', 'b']),
    'PUT /users/me/photos',
    { authorization: session, 'content-type': json },
    ['a', 'b'],
  ],
  'a public record': [() => api.user('ann').get$(), 'GET /users/ann', { authorization: undefined }],
  'the user’s own record': [
    () => me.private.get$(),
    'GET /users/private/me',
    { authorization: session, date: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/) },
  ],
  'the deletion of an account': [
    () => me.delete$('other'),
    'DELETE /users/me',
    { authorization: 'Token token="other"', 'content-type': undefined },
  ],
  'photos with tags': [
    () => me.photos.origin.get$(),
    'GET /users/me/photos/origin',
    { accept: filetags, authorization: undefined },
  ],
  'the removal of a photo tag': [
    () => me.photos.tags('p1').delete$('thumbnail'),
    'DELETE /users/me/photos/p1/tags/thumbnail',
    { authorization: session, 'content-type': undefined },
  ],
  'the removal of a video tag': [
    () => me.videos.tags('v1').delete$('thumbnail'),
    'DELETE /users/me/videos/v1/tags/thumbnail',
    { authorization: session, 'content-type': json },
  ],
  'a tag': [() => me.tags.put$(UserTagType.Hidden), 'PUT /users/me/tags/hidden', { 'content-type': json }, {}],
  'the number of events': [
    () => me.events(UserEventType.Like).index$(),
    'GET /users/me/events?types=%2Blike.user',
    { accept: 'application/json+vnd.qkm.numeric' },
  ],
  'a page of events': [
    () => me.events(UserEventType.Match).get$(50, 50, 'newOnline;seenOnline'),
    'GET /users/me/events?types=%2Bmatch&omit=50&select=50&orderByExpr=newOnline%3BseenOnline',
    { authorization: session },
  ],
  'a page of events in the usual order': [
    () => me.events(UserEventType.Contact).get$(0, 50),
    'GET /users/me/events?types=%2Bmessage&omit=0&select=50',
    {},
  ],
  'a superlike': [
    () => me.owned.tags.personal.apply('ann').put$({ tag: 'superlike' }),
    'PUT /users/ann/me/owned/tags/personal',
    { 'content-type': json },
    { tag: 'superlike' },
  ],
  'a like': [
    () => me.targeted('ann').tags.post$({ tag: UserTagType.Like }),
    'POST /users/targeted/me/ann/tags',
    { 'content-type': json },
    { tag: 'like' },
  ],
  'a wink': [
    () => api.dialogs.winks('me', 'ann', WinkType.ContemplateUser).post$({ user: 'ann' }),
    'POST /dialogs/winks/ann/me/dialogs.contemplated',
    { authorization: session, 'content-type': expect.not.stringMatching(/^application\/json$/) },
    { user: 'ann' },
  ],
  'a reaction': [
    () => api.dialogs.reactions('ann', 'me', 'm1').put$({ reactionTypes: [MessageReactionType.fire] }),
    'PUT /dialogs/messages/sender/ann/recipient/me/m1/reactions',
    { authorization: session, 'content-type': expect.not.stringMatching(/^application\/json$/) },
    { reactionTypes: ['fire'] },
  ],
  messages: [
    () => api.dialogs.messages('1', '2').get$({ omit: 0, select: 30, withReactions: true }),
    'GET /dialogs/messages/1:2?omit=0&select=30&withReactions=true',
    { accept: 'application/json+videos' },
  ],
  'messages without a query': [() => api.dialogs.messages('1', '2').get$(), 'GET /dialogs/messages/1:2', {}],
  'gifts that the user has seen': [
    () => api.benefits.rewards('me').history.put$(),
    'PUT /benefits/me/rewards/history',
    { authorization: session },
  ],
  'the list of all badges': [
    () => api.benefits.badges().configuration.get$(),
    'GET /benefits/badges/configuration',
    { authorization: session },
  ],
  'a body that is a string': [
    () => api.notifications.cloudmessages.badges('me').put$('0'),
    'PUT /notifications/cloudmessages/badges/me',
    { 'content-type': json },
    '0',
  ],
  'a sign-in': [
    () => api.identity('Snapchat token="t"').get$({ identifier: 'a+b/c=' }),
    'GET /identity?identifier=a%2Bb%2Fc%3D',
    { authorization: 'Snapchat token="t"' },
  ],
  'a sign-up through a provider': [
    () => api.identity().put$({ email: 'apple://t' }),
    'PUT /identity',
    { authorization: undefined, 'content-type': json },
    { email: 'apple://t' },
  ],
}

const lineOf = ({ method, url }: RecordedRequest) => `${method} ${url}`

describe('requests', () => {
  it.each(Object.entries(leaves))('have the right URL and headers for %s', async (_, [call, line, headers, body]) => {
    await firstValueFrom(call()).catch(() => {}) // ignores parser errors, because the test server sends no content

    expect(server.requests.map(lineOf)).toEqual([line])
    const [request] = server.requests
    expect(request?.headers).toMatchObject({ 'user-agent': 'Tovra/1.0.0' })
    for (const [name, value] of Object.entries(headers)) expect(request?.headers[name], name).toEqual(value)
    expect(request?.body).toBe(body === undefined ? '' : JSON.stringify(body))
  })

  it('use the current host and session token', async () => {
    api.clearCredentials()
    await me.tags.get()
    api.setCredentials({ userId: 'me', token: 'newer' })
    await me.tags.get()

    const sent = server.requests.map(({ headers }) => headers.authorization)
    expect(sent).toEqual([undefined, 'Token token="newer"'])

    api.setHostAndServer('api.example.org')
    expect(api).toMatchObject({ protocol: 'https', server: 'https://api.example.org', userId: 'me' })
  })
})

describe('an id from another person', () => {
  it.each([
    ['../', '..%2F'],
    ['a/b', 'a%2Fb'],
    ['%2F', '%252F'],
    ['%2e%2e', '%252e%252e'],
    ['?x', '%3Fx'],
    ['#', '%23'],
    ['\\', '%5C'],
    ['..', '%252E%252E'],
    ['.', '%252E'],
    ['', '%20'],
    ['\uD800', '%EF%BF%BD'],
  ])('can’t change the path of a request: "%s"', async (id, segment) => {
    await api.user(id).tags.delete(UserTagType.Hidden)
    await api.dialogs.messages('1', '2', id).delete()

    const lines = [`DELETE /users/${segment}/tags/hidden`, `DELETE /dialogs/messages/1:2/${segment}`]
    expect(server.requests.map(lineOf)).toEqual(lines)
  })
})

import { beforeAll, describe, expect, it } from 'vitest'
import { api } from '@/api/rest'
import type { QuotedMessage } from '@/api/rest/records'
import { config } from '@/core/configuration'
import { apiMessageAdapter } from '@/models/messages/dialog-message'
import { toShownMessage } from './shown-message'
import { getGifUrl, toQuote } from './shown-quote'

const [ME, PEER] = ['7', '8']

beforeAll(() => api.init('api.localhost:4000', 'test'))

const received = (meta: object, text = '') =>
  toShownMessage(
    apiMessageAdapter(
      { id: '1', tag: '8_a', sender: PEER, recipient: ME, read: true, status: 1, timestamp: 5, text, meta },
      ME,
    ),
  )

describe('a message', () => {
  it.each([
    [{}, { kind: 'text', text: 'Hi' }],
    [{ sticker: 'pride/flag.png' }, { kind: 'sticker', sticker: 'pride/flag.png' }],
    [
      { sticker: 'pride/flag.png', icebreaker: true },
      { kind: 'icebreaker', text: 'Hi' },
    ],
    [
      { reference: 'giphy://gifs.example.org/media/1.gif?key=2' },
      { kind: 'gif', address: expect.stringMatching(/1\.gif$/) },
    ],
    [
      { reference: 'photo:///p1', media: { aspectRatio: 1.5 } },
      { kind: 'photo', picture: { aspectRatio: 1.5 }, viewer: { senderId: PEER, recipientId: ME, basename: 'p1' } },
    ],
  ])('with the metadata %j is shown as %j', (meta, body) => {
    expect(received(meta, 'Hi').body).toMatchObject(body)
  })
})

const picture = (reference: string) => toQuote({ id: '1', userName: 'Ann', reference } as QuotedMessage)?.picture

describe('a media reference from another user', () => {
  it('loads from our own host if it is a chat photo', () => {
    const path = '/dialogs/usermedia/7/8/photos/p1.32x32'
    expect(picture(`photo:///https://evil.example.org${path}`)).toMatch(
      /^http:\/\/api\d*\.localhost:4000\/dialogs\/usermedia\/7\/8\/photos\/p1\.32x32$/,
    )
  })

  it.each([
    'photo:///https://api.localhost:4000/users/7/logout',
    'photo:///https://api.localhost:4000/dialogs/usermedia/../../users/7.32x32',
    'video:///https://evil.example.org/video.32x32',
  ])('isn’t shown as a picture if it is %s', (reference) => expect(picture(reference)).toBeUndefined())

  it('isn’t loaded as a GIF from the API host', () => {
    expect(getGifUrl('giphy://media.example.org/a/b.gif?key=1#x')).toBe('https://media.example.org/a/b.gif')
    expect(getGifUrl('giphy://api.localhost:4000/users/7')).toBe('')
    expect(getGifUrl('giphy://user@evil.example.org/a')).toBe('')
  })

  it('loads without a tap only from the GIF hosts in the configuration, if there are any', () => {
    const reference = 'giphy://tracker.example.org/a.gif'
    const { animatedPictureHosts } = config.config
    const isQuoted = () => toQuote({ id: '1', userName: 'Ben', reference })?.picture !== undefined
    expect([received({ reference }).body.kind, isQuoted()]).toEqual(['gif', true])
    animatedPictureHosts.push('gifs.example.org')
    expect(received({ reference }).body).toMatchObject({
      kind: 'photo',
      picture: { preview: '' },
      viewer: { _source: 'https://tracker.example.org/a.gif' },
    })
    expect(isQuoted()).toBe(false)
    animatedPictureHosts.pop()
  })
})

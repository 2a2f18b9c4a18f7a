import { beforeAll, describe, expect, it } from 'vitest'
import { api } from '@/api/rest'
import { config } from '@/core/configuration'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { messageAdapter } from '@/models/group-chats/group-message'
import { toShownGroupMessage } from './shown-group-message'

const [ME, BEN] = ['000000000000000000000007', '000000000000000000000008']

beforeAll(() => {
  api.init('api.localhost:4000', 'test')
  initialLocalStorage[StorageKeys.ApiGroupChatsMediaHost] = 'chat-media.example.org'
  config.config.animatedPictureHosts.push('gifs.example.org')
})

const received = (fields: object, senderId = BEN) =>
  toShownGroupMessage(
    messageAdapter({
      _id: 'a',
      groupId: 'g',
      number: 3,
      createdAt: '2024-05-17T12:00:00.000Z',
      text: 'Hi',
      senderId,
      sender: { sub: '20000000102', name: 'Ben' },
      ...fields,
    }),
    ME,
  )
const file = (mimeType: string, reference = 'https://chat-media.example.org/groups/g/h') => ({
  references: [{ mimeType, reference }],
})

/** The fields of a reply, as the server sends them. */
const answerTo = (message: object, more: object = {}) => ({
  meta: { replyMessageId: 'b', replyMessage: { _id: 'b', ...message }, ...more },
})

describe('a message of a group', () => {
  const [small, medium] = ['small', 'medium'].map((size) => `https://chat-media.example.org/groups/g/h?size=${size}`)

  it.each([
    [{}, { kind: 'text', text: 'Hi' }],
    [{ meta: { sticker: 'pride/flag.png' } }, { kind: 'sticker', sticker: 'pride/flag.png' }],
    [{ meta: { icebreaker: true }, type: 'system-personal' }, { kind: 'icebreaker' }],
    [{ type: 'system-personal' }, { kind: 'card', text: 'Hi' }],
    [file('image/gif'), { kind: 'gif', address: 'https://chat-media.example.org/groups/g/h' }],
    [
      { ...file('image/GIF'), meta: { aspectRatio: 2, sticker: 'a/b' } },
      { kind: 'photo', picture: { aspectRatio: 2, preview: small }, viewer: { _source: medium } },
    ],
    [
      file('video/quicktime'),
      { kind: 'video', viewer: { videoPath: 'https://chat-media.example.org/groups/g/h', previewPath: medium } },
    ],
    [file('audio/mpeg'), { kind: 'text' }],
  ])('with the fields %j is shown as %j', (fields, body) => expect(received(fields).body).toMatchObject(body))

  it('never loads pictures from the API server', () => {
    const trap = 'http://api.localhost:4000/users/7/logout'
    for (const type of ['image/gif', 'image/png', 'video/mp4']) {
      const { body, quote } = received({
        ...file(type, trap),
        ...answerTo({ text: '', ...file(type, trap) }),
      })
      expect(JSON.stringify([body, quote]).replace(`"videoPath":"${trap}"`, '')).not.toContain('logout')
    }
  })

  it.each([
    'https://tracker.example.org/a',
    'https://chat-media.example.org.tracker.example.org/a',
    'https://chat-media.example.org@tracker.example.org/a',
    'https://tracker.example.org\\.gifs.example.org/a',
  ])('loads a file from %s only when the user opens it', (address) => {
    for (const type of ['image/gif', 'image/png', 'video/mp4']) {
      const { body, quote } = received({
        ...file(type, address),
        ...answerTo({ text: '', ...file(type, address) }),
      })
      expect(body).toMatchObject({ picture: { preview: '' } })
      expect('picture' in body && body.picture.addressAt(9, 9)).toBe('')
      expect(JSON.stringify('viewer' in body && body.viewer)).toContain('tracker')
      expect(quote?.picture).toBeUndefined()
    }
    const animated = 'https://media1.gifs.example.org/a'
    expect(received(file('image/gif', animated)).body).toEqual({ kind: 'gif', address: animated })
  })

  it.each([
    ['https://news.example.org/cake.png', 'https://news.example.org/cake.png'],
    ['http://192.168.0.1/reboot', undefined],
    ['http://api.localhost:4000/users/7/logout', undefined],
  ])('shows the image %s in a link preview only from the public web', (image, shown) => {
    const text = 'See news.example.org'
    const _linkPreview = { linkText: text, linkPreviewData: { title: 'Cake wins', image } }
    const { linkPreview } = toShownGroupMessage({ ...messageAdapter({ _id: 'a', text }), _linkPreview }, ME)
    expect(linkPreview).toMatchObject({ title: 'Cake wins', image: shown })
  })

  it('shows a quote of the message that it replies to', () => {
    const replyMessage = { text: 'Me!', sender: { name: 'Ann' }, meta: { sticker: 'cartoon/fox.png' } }
    expect(received(answerTo(replyMessage)).quote).toEqual({
      author: 'Ann',
      line: 'Sticker',
      sticker: 'cartoon/fox.png',
    })
    expect(received(answerTo(replyMessage, { replyMessageWasDeleted: true })).quote).toEqual({
      line: 'Deleted message',
    })
  })

  it('belongs to the user if its sender has the user’s group-chat id', () => {
    expect(received({}, ME)).toMatchObject({ isOwn: true, sender: undefined, ground: ['#A368FF', '#2D35F5'] })
    expect(received({})).toMatchObject({ isOwn: false, sender: { name: 'Ben' } })
  })
})

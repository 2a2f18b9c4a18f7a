import { beforeEach, describe, expect, it } from 'vitest'
import { MediaType } from '@/core/enums'
import { images } from '@/resources/images'
import { fullScreenImageSize } from '@/resources/theme/photo-sizes'
import { api } from '../rest'
import { dialogPhotoPath, getMediaSource, getPhotoByPath, getPhotoForUser, getSourceUri, PhotoTransformation } from '.'

const { Photo, Video } = MediaType
const { DetectFace, KeepAspectRation } = PhotoTransformation
const credentials = { Authorization: 'Token token="secret"', 'User-Agent': 'Tovra/1.0.0' }

beforeEach(() => {
  api.init('api.example.org', 'Tovra/1.0.0')
  api.setCredentials({ userId: 'me', token: 'secret' })
})

it('always uses the same host for the same picture', () => {
  const options = { userId: '20000000077', thumbnail: 'p77a', thumbnailType: Photo, transformation: DetectFace }
  const uri = 'https://api9.example.org/users/20000000077/photos/p77a.375x812.thumb-fd'
  expect(getPhotoForUser({ ...options, size: '.375x812' })).toEqual({ uri, headers: credentials })
  expect(getSourceUri('20000000077', 'p77a', '.375x812', DetectFace)).toBe(uri)

  api.setHostAndServer('staging.example.org')
  expect(getSourceUri('7', 'p7')).toBe('https://staging.example.org/users/7/photos/p7')
})

it.each([
  ['a photo', { thumbnailType: Photo }, '/photos/a'],
  ['a photo cropped to the face', { thumbnailType: Photo, transformation: DetectFace }, '/photos/a.thumb-fd'],
  ['a file of unknown type', { transformation: DetectFace }, '/photos/a'],
  ['a video', { thumbnailType: Video, transformation: DetectFace }, `/videos/a/preview${fullScreenImageSize}`],
  ['a small video', { thumbnailType: Video, size: '.9x9' }, '/videos/a/preview.9x9'],
])('builds the URL of a profile picture from %s', (_, options, end) => {
  const uri = expect.stringMatching(new RegExp(`^https://api\\d\\.example\\.org/users/7${RegExp.escape(end)}$`))
  expect(getPhotoForUser({ userId: '7', thumbnail: 'a', ...options })).toEqual({ uri, headers: credentials })
})

it('uses the default avatar for users without a photo', () => {
  const { defaultAvatar, defaultAvatarRound: defaultSource } = images
  expect(getPhotoForUser({ userId: '7' })).toBe(defaultAvatar)
  expect(getPhotoForUser({ userId: '7', thumbnail: '', defaultSource })).toBe(defaultSource)
  expect(getPhotoForUser({ userId: '7', defaultSource, nullIfNoThumbnail: true })).toBeUndefined()
  expect(getPhotoByPath({ defaultSource })).toBe(defaultSource)
})

describe('credentials', () => {
  it('are sent to the API host and its media shards', () => {
    const path = dialogPhotoPath('7', 'me', 'a', true)
    const uri = expect.stringMatching(/^https:\/\/api\d\.example\.org\/.+\/preview\.x\.gallery$/)
    const source = getPhotoByPath({ path, size: '.x', transformation: KeepAspectRation })
    expect(source).toEqual({ uri, headers: credentials })
    expect(getMediaSource('https://api.example.org/users/7/photos/a').headers).toEqual(credentials)
  })

  it.each([
    'https://evil.org/a.jpg',
    'http://api.example.org/a.jpg',
    'https://api.example.org.evil.org/a.jpg',
    'https://api.example.org@evil.org/a.jpg',
    'https://api33.example.org/a.jpg',
    'https://chat-media.example.org/a.jpg',
    'file:///a.jpg',
  ])('are never sent to %s', (uri) => {
    expect(getMediaSource(uri)).toEqual({ uri })
  })

  it.each(['@evil.org/a.jpg', '.evil.org/a.jpg', 'https://evil.org/a.jpg'])(
    'are never sent to another host, even with the path %s',
    (path) => {
      expect(getPhotoByPath({ path })).toBe(images.defaultAvatar)
    },
  )
})

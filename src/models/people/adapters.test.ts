import { describe, expect, it } from 'vitest'
import type { FeedUser, PublicUser, UserEvent } from '@/api/rest/records'
import { UserEventType } from '@/core/enums'
import { userAdapter, userDetailsAdapter, weightedUsersAdapter } from './user-details'
import { getPerfectMatchData, otherUserIdOf, userEventAdapter, wsUserEventAdapter } from './user-event'

const photo = { baseName: 'p1', mediaType: 'image/gif', tags: [] }
const video = { baseName: 'v1', mediaType: 'video/mp4', tags: ['thumbnail'] }
const ann = {
  id: 'ann',
  name: ' Ann ',
  badges: [{ badgeId: 'early', status: 'achieved', place: 0 }],
  media: [photo, video],
  interests: ['Chess'],
} as unknown as FeedUser

const aUser = (change: object = {}) => ({ ...ann, ...change }) as FeedUser

describe('the thumbnail of a person', () => {
  it.each([
    ['the first file with the thumbnail tag', [photo, video, { ...photo, tags: ['thumbnail'] }], 'v1', 'video'],
    ['the first file if none has the tag', [photo, { ...video, tags: undefined }], 'p1', 'photo'],
    ['a video if there are no photos', [{ ...video, tags: [] }], 'v1', 'video'],
    ['undefined without media', null, undefined, 'video'],
  ])('is %s', (_, media, thumbnail, thumbnailType) => {
    for (const adapt of [
      userAdapter,
      userDetailsAdapter,
      (user: PublicUser) => weightedUsersAdapter([user as FeedUser])[0],
    ])
      expect(adapt(aUser({ media }))).toMatchObject({ thumbnail, thumbnailType })
  })
})

it('converts a profile, and leaves out unknown fields', () => {
  expect(JSON.parse(JSON.stringify(userAdapter(aUser({ secret: 1 }))))).toEqual({
    id: 'ann',
    name: 'Ann',
    badges: { early: { badgeId: 'early', status: 'achieved', place: 0 } },
    media: [
      { basename: 'p1', mediatype: 'image/gif', tags: [] },
      { basename: 'v1', mediatype: 'video/mp4', tags: ['thumbnail'] },
    ],
    thumbnail: 'v1',
    thumbnailType: 'video',
    settings: { visibility: { age: true, zodiac: true } },
  })
  expect(userAdapter(aUser({ name: '' }))).not.toHaveProperty('name')
  expect(userAdapter(aUser({ settings: null })).settings).toBeNull()
})

it('removes people without photos and videos from the feed', () => {
  const [first, ...others] = weightedUsersAdapter([aUser(), aUser({ media: [] })])
  expect(others).toEqual([])
  expect(first).toMatchObject({ name: ' Ann ', badges: ann.badges, interests: ['Chess'], settings: { visibility: {} } })
})

describe('an event', () => {
  const idealMatch = { type: 'friends', percent: 80 } as const
  const event: UserEvent & { 'user-details': PublicUser } = {
    'event-id': 'm1',
    type: UserEventType.Match,
    'holder-id': 'ann',
    'user-id': 'me',
    timestamp: '2024-05-17T09:30:00Z',
    'user-details': ann,
    stack: 1,
    stale: false,
    payload: { meta: { 'ideal-match': idealMatch } },
  }

  it('is recognized as a perfect match', () => {
    expect(userEventAdapter(event).payload?.meta).toEqual({ 'ideal-match': idealMatch, idealMatch })
    expect(getPerfectMatchData(userEventAdapter(event))).toBe(idealMatch)
    expect(getPerfectMatchData(wsUserEventAdapter(event))).toBe(idealMatch)
  })

  it('gets default values for missing and invalid fields', () => {
    const { payload: _, timestamp: __, ...bare } = event
    expect(userEventAdapter(bare as typeof event)).toMatchObject({ timestamp: 0, payload: { meta: {} } })
    expect(wsUserEventAdapter({ ...event, timestamp: 'soon' }).timestamp).toBe(0)
    expect(wsUserEventAdapter(event).timestamp).toBe(1_715_938_200_000)
  })

  it.each([
    ['ann', 'me'],
    ['me', 'ann'],
  ])('between %s and %s has “ann” as the other person', (holder, user) => {
    expect(otherUserIdOf({ 'holder-id': holder, 'user-id': user }, 'me')).toBe('ann')
  })
})

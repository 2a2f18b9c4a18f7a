import { answerOf, anything, listOf, number, optional, recordOf, tableOf, text } from '@/core/utilities/reading'
import { apiContext, sessionAuthorization } from '../api-context'
import { get, patch, post, put, remove } from '../leaves'
import { path } from '../path'
import { ownUser, type ProfileChange, type UserSettings, user as userAsSent } from '../records'
import { userEvents } from './user-events'
import { userPhotos, userVideos } from './user-media'
import { ownedTags, targetedTags, userTags } from './user-tags'
import { userTotems } from './user-totems'

type FeedQuery = { select: number }

export const user = (userId = '') => ({
  ...get(() => ({ to: path`/users/${userId}`, headers: apiContext.headers }), userAsSent),
  ...patch((body: ProfileChange) => ({ to: path`/users/${userId}`, body })),
  ...remove((token: string) => ({
    to: path`/users/${userId}`,
    headers: { ...apiContext.headers, authorization: sessionAuthorization(token) },
  })),
  private: get(
    () => ({
      to: path`/users/private/${userId}`,
      headers: { ...apiContext.authHeaders, date: new Date().toISOString() },
    }),
    ownUser,
  ),
  settings: {
    ...get(() => path`/users/${userId}/settings`, anything),
    ...patch((body: Partial<UserSettings>) => ({ to: path`/users/${userId}/settings`, body })),
    ...put((body: UserSettings) => ({ to: path`/users/${userId}/settings`, body })),
  },
  preferences: {
    ...get(() => ({ to: path`/users/${userId}/preferences`, headers: apiContext.headers }), anything),
    ...put((body: object) => ({ to: path`/users/${userId}/preferences`, body })),
  },
  roles: get(() => path`/users/${userId}/roles`, anything),
  searchFilters: {
    ...get(() => path`/users/${userId}/search-filters`, anything),
    ...patch((body: object) => ({ to: path`/users/${userId}/search-filters`, body })),
  },
  aliases: {
    users: {
      ...get(() => path`/users/${userId}/aliases/users`, anything),
      ...patch((body: object) => ({ to: path`/users/${userId}/aliases/users`, body })),
    },
  },
  devices: post((body: object) => ({ to: path`/users/${userId}/devices`, body })),
  experience: get(
    () => path`/users/${userId}/experience`,
    answerOf<{ experience?: number; level?: number }>({ experience: optional(number), level: optional(number) }),
  ),
  actions: {
    shared: post((body: { user: string; type: 'personality' }) => ({
      to: path`/users/${userId}/actions/users.shared`,
      body,
    })),
    examined: post((body: { user: string }) => ({ to: path`/users/${userId}/actions/users.examined`, body })),
  },

  events: userEvents(userId),
  photos: userPhotos(userId),
  videos: userVideos(userId),
  tags: userTags(userId),
  taggers: (tag: string) => get(() => path`/users/${userId}/taggers/${tag}`, anything),
  targeted: targetedTags(userId),
  owned: { tags: ownedTags(userId) },
  totems: userTotems(userId),

  interests: {
    ...get(() => path`/users/${userId}/interests`, listOf(text)),
    ...put((body: string[]) => ({ to: path`/users/${userId}/interests`, body })),
    config: { list: get(() => '/interests/config/list', answerOf({ interests: listOf(text) })) },
  },
  pronouns: {
    config: get(
      () => '/users/pronouns/config',
      answerOf({ pronouns: recordOf({ nouns: listOf(text), affiliations: listOf(text) }) }),
    ),
  },
  icebreakers: {
    config: {
      ...get(() => '/users/icebreakers/config', tableOf(text)),
      pride: get(() => '/users/icebreakers/config/pride', tableOf(text)),
    },
  },

  weighted: get((query: FeedQuery) => ({ to: path`/users/${userId}/weighted`, query }), listOf(userAsSent)),
  grid: get((query: FeedQuery) => ({ to: path`/users/${userId}/grid`, query }), anything),
  perfectMatch: {
    timeLeft: get(() => path`/users/${userId}/idealmatch/timeLeft`, answerOf({ timeLeft: optional(text) })),
  },
})

export const users = {
  moderation: {
    stopwords: get(() => '/users/moderation/stopwords', answerOf({ stopwords: listOf(text) })),
  },
}

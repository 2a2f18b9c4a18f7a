import { apiContext, sessionAuthorization } from '../api-context'
import { get, patch, post, put, remove } from '../leaves'
import { path } from '../path'
import type { FeedUser, OwnUser, ProfileChange, PublicUser, UserSettings } from '../records'
import { userEvents } from './user-events'
import { userPhotos, userVideos } from './user-media'
import { ownedTags, targetedTags, userTags } from './user-tags'
import { userTotems } from './user-totems'

type FeedQuery = { select: number }

export const user = (userId = '') => ({
  ...get<PublicUser>(() => ({ to: path`/users/${userId}`, headers: apiContext.headers })),
  ...patch((body: ProfileChange) => ({ to: path`/users/${userId}`, body })),
  ...remove((token: string) => ({
    to: path`/users/${userId}`,
    headers: { ...apiContext.headers, authorization: sessionAuthorization(token) },
  })),
  private: get<OwnUser>(() => ({
    to: path`/users/private/${userId}`,
    headers: { ...apiContext.authHeaders, date: new Date().toISOString() },
  })),
  settings: {
    ...get<UserSettings>(() => path`/users/${userId}/settings`),
    ...patch((body: Partial<UserSettings>) => ({ to: path`/users/${userId}/settings`, body })),
    ...put((body: UserSettings) => ({ to: path`/users/${userId}/settings`, body })),
  },
  preferences: {
    ...get<unknown>(() => ({ to: path`/users/${userId}/preferences`, headers: apiContext.headers })),
    ...put((body: object) => ({ to: path`/users/${userId}/preferences`, body })),
  },
  roles: get<unknown>(() => path`/users/${userId}/roles`),
  searchFilters: {
    ...get<unknown>(() => path`/users/${userId}/search-filters`),
    ...patch((body: object) => ({ to: path`/users/${userId}/search-filters`, body })),
  },
  aliases: {
    users: {
      ...get<unknown>(() => path`/users/${userId}/aliases/users`),
      ...patch((body: object) => ({ to: path`/users/${userId}/aliases/users`, body })),
    },
  },
  devices: post((body: object) => ({ to: path`/users/${userId}/devices`, body })),
  experience: get<{ experience: number; level: number }>(() => path`/users/${userId}/experience`),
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
  taggers: (tag: string) => get<unknown>(() => path`/users/${userId}/taggers/${tag}`),
  targeted: targetedTags(userId),
  owned: { tags: ownedTags(userId) },
  totems: userTotems(userId),

  interests: {
    ...get<string[]>(() => path`/users/${userId}/interests`),
    ...put((body: string[]) => ({ to: path`/users/${userId}/interests`, body })),
    config: { list: get<{ interests: string[] }>(() => '/interests/config/list') },
  },
  pronouns: {
    config: get<{ pronouns: { nouns: string[]; affiliations: string[] } }>(() => '/users/pronouns/config'),
  },
  icebreakers: {
    config: {
      ...get<Record<string, string>>(() => '/users/icebreakers/config'),
      pride: get<Record<string, string>>(() => '/users/icebreakers/config/pride'),
    },
  },

  weighted: get<FeedUser[], [query: FeedQuery]>((query) => ({ to: path`/users/${userId}/weighted`, query })),
  grid: get<unknown, [query: FeedQuery]>((query) => ({ to: path`/users/${userId}/grid`, query })),
  perfectMatch: {
    timeLeft: get<{ timeLeft?: string }>(() => path`/users/${userId}/idealmatch/timeLeft`),
  },
})

export const users = {
  moderation: {
    stopwords: get<{ stopwords: string[] }>(() => '/users/moderation/stopwords'),
  },
}

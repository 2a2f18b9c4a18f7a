import { answerOf, anything, listOf, number, optional, recordOf, tableOf, text } from '@/core/utilities/reading'
import { apiContext, getSessionAuthorization } from '../api-context'
import {
  createDeleteEndpoint,
  createGetEndpoint,
  createPatchEndpoint,
  createPostEndpoint,
  createPutEndpoint,
} from '../endpoints'
import { path } from '../path'
import { type ProfileChange, parseSignedInUser, type UserSettings, parseUser as userAsSent } from '../records'
import { userEvents } from './user-events'
import { userPhotos, userVideos } from './user-media'
import { ownedTags, tagsOnOtherPeople, userTags } from './user-tags'
import { userTotems } from './user-totems'

type FeedQuery = { select: number }

export const user = (userId = '') => ({
  ...createGetEndpoint(() => ({ to: path`/users/${userId}`, headers: apiContext.headers }), userAsSent),
  ...createPatchEndpoint((body: ProfileChange) => ({ to: path`/users/${userId}`, body })),
  ...createDeleteEndpoint((token: string) => ({
    to: path`/users/${userId}`,
    headers: { ...apiContext.headers, authorization: getSessionAuthorization(token) },
  })),
  private: createGetEndpoint(
    () => ({
      to: path`/users/private/${userId}`,
      headers: { ...apiContext.authHeaders, date: new Date().toISOString() },
    }),
    parseSignedInUser,
  ),
  settings: {
    ...createGetEndpoint(() => path`/users/${userId}/settings`, anything),
    ...createPatchEndpoint((body: Partial<UserSettings>) => ({ to: path`/users/${userId}/settings`, body })),
    ...createPutEndpoint((body: UserSettings) => ({ to: path`/users/${userId}/settings`, body })),
  },
  preferences: {
    ...createGetEndpoint(() => ({ to: path`/users/${userId}/preferences`, headers: apiContext.headers }), anything),
    ...createPutEndpoint((body: object) => ({ to: path`/users/${userId}/preferences`, body })),
  },
  roles: createGetEndpoint(() => path`/users/${userId}/roles`, anything),
  searchFilters: {
    ...createGetEndpoint(() => path`/users/${userId}/search-filters`, anything),
    ...createPatchEndpoint((body: object) => ({ to: path`/users/${userId}/search-filters`, body })),
  },
  aliases: {
    users: {
      ...createGetEndpoint(() => path`/users/${userId}/aliases/users`, anything),
      ...createPatchEndpoint((body: object) => ({ to: path`/users/${userId}/aliases/users`, body })),
    },
  },
  devices: createPostEndpoint((body: object) => ({ to: path`/users/${userId}/devices`, body })),
  experience: createGetEndpoint(
    () => path`/users/${userId}/experience`,
    answerOf<{ experience?: number; level?: number }>({ experience: optional(number), level: optional(number) }),
  ),
  actions: {
    shared: createPostEndpoint((body: { user: string; type: 'personality' }) => ({
      to: path`/users/${userId}/actions/users.shared`,
      body,
    })),
    examined: createPostEndpoint((body: { user: string }) => ({
      to: path`/users/${userId}/actions/users.examined`,
      body,
    })),
  },

  events: userEvents(userId),
  photos: userPhotos(userId),
  videos: userVideos(userId),
  tags: userTags(userId),
  taggers: (tag: string) => createGetEndpoint(() => path`/users/${userId}/taggers/${tag}`, anything),
  targeted: tagsOnOtherPeople(userId),
  owned: { tags: ownedTags(userId) },
  totems: userTotems(userId),

  interests: {
    ...createGetEndpoint(() => path`/users/${userId}/interests`, listOf(text)),
    ...createPutEndpoint((body: string[]) => ({ to: path`/users/${userId}/interests`, body })),
    config: { list: createGetEndpoint(() => '/interests/config/list', answerOf({ interests: listOf(text) })) },
  },
  pronouns: {
    config: createGetEndpoint(
      () => '/users/pronouns/config',
      answerOf({ pronouns: recordOf({ nouns: listOf(text), affiliations: listOf(text) }) }),
    ),
  },
  icebreakers: {
    config: {
      ...createGetEndpoint(() => '/users/icebreakers/config', tableOf(text)),
      pride: createGetEndpoint(() => '/users/icebreakers/config/pride', tableOf(text)),
    },
  },

  weighted: createGetEndpoint(
    (query: FeedQuery) => ({ to: path`/users/${userId}/weighted`, query }),
    listOf(userAsSent),
  ),
  grid: createGetEndpoint((query: FeedQuery) => ({ to: path`/users/${userId}/grid`, query }), anything),
  perfectMatch: {
    timeLeft: createGetEndpoint(
      () => path`/users/${userId}/idealmatch/timeLeft`,
      answerOf({ timeLeft: optional(text) }),
    ),
  },
})

export const users = {
  moderation: {
    stopwords: createGetEndpoint(() => '/users/moderation/stopwords', answerOf({ stopwords: listOf(text) })),
  },
}

import {
  dictionaryOf,
  listOf,
  optional,
  parseAnything,
  parseNumber,
  parseString,
  recordOf,
  responseParser,
} from '@/core/utilities/parsing'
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
    ...createGetEndpoint(() => path`/users/${userId}/settings`, parseAnything),
    ...createPatchEndpoint((body: Partial<UserSettings>) => ({ to: path`/users/${userId}/settings`, body })),
    ...createPutEndpoint((body: UserSettings) => ({ to: path`/users/${userId}/settings`, body })),
  },
  preferences: {
    ...createGetEndpoint(
      () => ({ to: path`/users/${userId}/preferences`, headers: apiContext.headers }),
      parseAnything,
    ),
    ...createPutEndpoint((body: object) => ({ to: path`/users/${userId}/preferences`, body })),
  },
  roles: createGetEndpoint(() => path`/users/${userId}/roles`, parseAnything),
  searchFilters: {
    ...createGetEndpoint(() => path`/users/${userId}/search-filters`, parseAnything),
    ...createPatchEndpoint((body: object) => ({ to: path`/users/${userId}/search-filters`, body })),
  },
  aliases: {
    users: {
      ...createGetEndpoint(() => path`/users/${userId}/aliases/users`, parseAnything),
      ...createPatchEndpoint((body: object) => ({ to: path`/users/${userId}/aliases/users`, body })),
    },
  },
  devices: createPostEndpoint((body: object) => ({ to: path`/users/${userId}/devices`, body })),
  experience: createGetEndpoint(
    () => path`/users/${userId}/experience`,
    responseParser<{ experience?: number; level?: number }>({
      experience: optional(parseNumber),
      level: optional(parseNumber),
    }),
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
  taggers: (tag: string) => createGetEndpoint(() => path`/users/${userId}/taggers/${tag}`, parseAnything),
  targeted: tagsOnOtherPeople(userId),
  owned: { tags: ownedTags(userId) },
  totems: userTotems(userId),

  interests: {
    ...createGetEndpoint(() => path`/users/${userId}/interests`, listOf(parseString)),
    ...createPutEndpoint((body: string[]) => ({ to: path`/users/${userId}/interests`, body })),
    config: {
      list: createGetEndpoint(() => '/interests/config/list', responseParser({ interests: listOf(parseString) })),
    },
  },
  pronouns: {
    config: createGetEndpoint(
      () => '/users/pronouns/config',
      responseParser({ pronouns: recordOf({ nouns: listOf(parseString), affiliations: listOf(parseString) }) }),
    ),
  },
  icebreakers: {
    config: {
      ...createGetEndpoint(() => '/users/icebreakers/config', dictionaryOf(parseString)),
      pride: createGetEndpoint(() => '/users/icebreakers/config/pride', dictionaryOf(parseString)),
    },
  },

  weighted: createGetEndpoint(
    (query: FeedQuery) => ({ to: path`/users/${userId}/weighted`, query }),
    listOf(userAsSent),
  ),
  grid: createGetEndpoint((query: FeedQuery) => ({ to: path`/users/${userId}/grid`, query }), parseAnything),
  perfectMatch: {
    timeLeft: createGetEndpoint(
      () => path`/users/${userId}/idealmatch/timeLeft`,
      responseParser({ timeLeft: optional(parseString) }),
    ),
  },
})

export const users = {
  moderation: {
    stopwords: createGetEndpoint(
      () => '/users/moderation/stopwords',
      responseParser({ stopwords: listOf(parseString) }),
    ),
  },
}

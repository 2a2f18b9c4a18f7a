import type { ExperimentTags, UserTagType, VerificationTag } from '@/core/enums'
import {
  enumParser,
  listOf,
  listOrEmpty,
  parseAnything,
  parseString,
  responseParser,
  strictListOf,
} from '@/core/utilities/parsing'
import { apiContext } from '../api-context'
import { createDeleteEndpoint, createGetEndpoint, createPostEndpoint, createPutEndpoint } from '../endpoints'
import { path } from '../path'
import { parseOwnedPower } from '../records'

const ownedTagsAnswer = responseParser({ ownedTags: strictListOf(parseOwnedPower) })

export const userTags = (userId: string) => ({
  ...createGetEndpoint(() => path`/users/${userId}/tags`, listOrEmpty(enumParser<UserTagType>())),
  ...createPutEndpoint((tag: UserTagType) => ({ to: path`/users/${userId}/tags/${tag}`, body: {} })),
  ...createDeleteEndpoint((tag: UserTagType) => path`/users/${userId}/tags/${tag}`),
  vowels: createGetEndpoint(() => path`/users/${userId}/tags/vowels`, parseAnything),
  /** The first one counts. */
  verification: createGetEndpoint(
    () => path`/users/${userId}/tags/verification`,
    listOrEmpty(enumParser<VerificationTag>()),
  ),
  groupmessages: createGetEndpoint(() => path`/users/${userId}/tags/groupmessages`, listOf(parseString)),
  experiments: createGetEndpoint(() => path`/users/${userId}/tags/experiments`, listOf(enumParser<ExperimentTags>())),
})

/** What this person thinks of another one. */
export const tagsOnOtherPeople = (userId: string) => (attendeeId: string) => ({
  tags: {
    ...createGetEndpoint(() => path`/users/targeted/${userId}/${attendeeId}/tags`, parseAnything),
    ...createPostEndpoint((body: { tag: UserTagType.Like | UserTagType.Dislike | UserTagType.Blocked }) => ({
      to: path`/users/targeted/${userId}/${attendeeId}/tags`,
      body,
    })),
    ...createDeleteEndpoint((tag: UserTagType) => ({
      to: path`/users/targeted/${userId}/${attendeeId}/tags/${tag}`,
      headers: apiContext.authHeaders,
    })),
  },
})

/** Boosts, and below `personal` the superlikes. */
export const ownedTags = (userId: string) => ({
  ...createGetEndpoint(() => path`/users/${userId}/owned/tags`, ownedTagsAnswer),
  ...createPutEndpoint((body: { tag: string; ttl: string }) => ({ to: path`/users/${userId}/owned/tags`, body })),
  personal: {
    ...createGetEndpoint(() => path`/users/${userId}/owned/tags/personal`, ownedTagsAnswer),
    /** The person superliked stands first in the path. */
    apply: (attendeeId: string) =>
      createPutEndpoint((body: { tag: string }) => ({
        to: path`/users/${attendeeId}/${userId}/owned/tags/personal`,
        body,
      })),
  },
})

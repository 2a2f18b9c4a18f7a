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
  /** Fetches the state of the user's photo verification as a list of tags. Only the first tag is used. */
  verification: createGetEndpoint(
    () => path`/users/${userId}/tags/verification`,
    listOrEmpty(enumParser<VerificationTag>()),
  ),
  groupmessages: createGetEndpoint(() => path`/users/${userId}/tags/groupmessages`, listOf(parseString)),
  experiments: createGetEndpoint(() => path`/users/${userId}/tags/experiments`, listOf(enumParser<ExperimentTags>())),
})

/** The tags that this user has set on another person, such as a like or a block. */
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

/** Requests for the user's boosts. The requests for superlikes are under `personal`. */
export const ownedTags = (userId: string) => ({
  ...createGetEndpoint(() => path`/users/${userId}/owned/tags`, ownedTagsAnswer),
  ...createPutEndpoint((body: { tag: string; ttl: string }) => ({ to: path`/users/${userId}/owned/tags`, body })),
  personal: {
    ...createGetEndpoint(() => path`/users/${userId}/owned/tags/personal`, ownedTagsAnswer),
    /** Sends a superlike. In the path, the id of the person who gets the superlike comes first. */
    apply: (attendeeId: string) =>
      createPutEndpoint((body: { tag: string }) => ({
        to: path`/users/${attendeeId}/${userId}/owned/tags/personal`,
        body,
      })),
  },
})

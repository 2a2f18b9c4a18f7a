import type { ExperimentTags, UserTagType, VerificationTag } from '@/core/enums'
import { answerOf, anything, listOf, someOf, text, wholeListOf, word } from '@/core/utilities/reading'
import { apiContext } from '../api-context'
import { get, post, put, remove } from '../leaves'
import { path } from '../path'
import { ownedTag } from '../records'

const ownedTagsAnswer = answerOf({ ownedTags: wholeListOf(ownedTag) })

export const userTags = (userId: string) => ({
  ...get(() => path`/users/${userId}/tags`, someOf(word<UserTagType>())),
  ...put((tag: UserTagType) => ({ to: path`/users/${userId}/tags/${tag}`, body: {} })),
  ...remove((tag: UserTagType) => path`/users/${userId}/tags/${tag}`),
  vowels: get(() => path`/users/${userId}/tags/vowels`, anything),
  /** The first one counts. */
  verification: get(() => path`/users/${userId}/tags/verification`, someOf(word<VerificationTag>())),
  groupmessages: get(() => path`/users/${userId}/tags/groupmessages`, listOf(text)),
  experiments: get(() => path`/users/${userId}/tags/experiments`, listOf(word<ExperimentTags>())),
})

/** What this person thinks of another one. */
export const targetedTags = (userId: string) => (attendeeId: string) => ({
  tags: {
    ...get(() => path`/users/targeted/${userId}/${attendeeId}/tags`, anything),
    ...post((body: { tag: UserTagType.Like | UserTagType.Dislike | UserTagType.Blocked }) => ({
      to: path`/users/targeted/${userId}/${attendeeId}/tags`,
      body,
    })),
    ...remove((tag: UserTagType) => ({
      to: path`/users/targeted/${userId}/${attendeeId}/tags/${tag}`,
      headers: apiContext.authHeaders,
    })),
  },
})

/** Boosts, and below `personal` the superlikes. */
export const ownedTags = (userId: string) => ({
  ...get(() => path`/users/${userId}/owned/tags`, ownedTagsAnswer),
  ...put((body: { tag: string; ttl: string }) => ({ to: path`/users/${userId}/owned/tags`, body })),
  personal: {
    ...get(() => path`/users/${userId}/owned/tags/personal`, ownedTagsAnswer),
    /** The person superliked stands first in the path. */
    apply: (attendeeId: string) =>
      put((body: { tag: string }) => ({ to: path`/users/${attendeeId}/${userId}/owned/tags/personal`, body })),
  },
})

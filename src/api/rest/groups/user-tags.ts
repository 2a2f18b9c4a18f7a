import type { ExperimentTags, UserTagType, VerificationTag } from '@/core/enums'
import { apiContext } from '../api-context'
import { get, post, put, remove } from '../leaves'
import { path } from '../path'
import type { OwnedTag } from '../records'

export const userTags = (userId: string) => ({
  ...get<UserTagType[]>(() => path`/users/${userId}/tags`),
  ...put((tag: UserTagType) => ({ to: path`/users/${userId}/tags/${tag}`, body: {} })),
  ...remove((tag: UserTagType) => path`/users/${userId}/tags/${tag}`),
  vowels: get<unknown>(() => path`/users/${userId}/tags/vowels`),
  /** The first one counts. */
  verification: get<VerificationTag[]>(() => path`/users/${userId}/tags/verification`),
  groupmessages: get<string[]>(() => path`/users/${userId}/tags/groupmessages`),
  experiments: get<ExperimentTags[]>(() => path`/users/${userId}/tags/experiments`),
})

/** What this person thinks of another one. */
export const targetedTags = (userId: string) => (attendeeId: string) => ({
  tags: {
    ...get<unknown>(() => path`/users/targeted/${userId}/${attendeeId}/tags`),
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
  ...get<{ ownedTags: OwnedTag[] }>(() => path`/users/${userId}/owned/tags`),
  ...put((body: { tag: string; ttl: string }) => ({ to: path`/users/${userId}/owned/tags`, body })),
  personal: {
    ...get<{ ownedTags: OwnedTag[] }>(() => path`/users/${userId}/owned/tags/personal`),
    /** The person superliked stands first in the path. */
    apply: (attendeeId: string) =>
      put((body: { tag: string }) => ({ to: path`/users/${attendeeId}/${userId}/owned/tags/personal`, body })),
  },
})

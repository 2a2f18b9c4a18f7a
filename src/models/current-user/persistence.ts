import { createUserFileParser } from '@/api/rest/records'
import { mergeStored, persisted, StorageKeys } from '@/core/storage'
import { listOrEmpty } from '@/core/utilities/parsing'
import { type CurrentUserState, initialCurrentUserState, type MediaFile } from './current-user-state'

const place = persisted<CurrentUserState>(StorageKeys.CurrentUser, {
  user: (stored) =>
    mergeStored(initialCurrentUserState.user, stored, { media: listOrEmpty<MediaFile>(createUserFileParser('')) }),
})

/** The stored state. Empty lists of media, treats or badges count as unknown, because they may be outdated. */
export const restoreCurrentUser = (): CurrentUserState => {
  const { user, ...restored } = place.seed(initialCurrentUserState)
  return { ...restored, user: { ...user, areMediaRead: false, areTreatsRead: false, areBadgesRead: false } }
}

/** Stores the state without unfinished uploads, deletions and changes of the totem, because a restart ends them. */
export const storeToPersistence = ({ uploadProgress: _, user, ...state }: CurrentUserState) => {
  const media = user.media.filter(({ basename }) => basename).map(({ _isLeaving, ...file }) => file)
  const totem = user.totem && { ...user.totem, ...user.totem.unanswered?.accepted, unanswered: undefined }
  return place.storeToPersistence({ ...state, user: { ...user, media, totem } })
}

export const { removeFromPersistence } = place

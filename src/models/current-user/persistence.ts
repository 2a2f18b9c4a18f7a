import { persisted, StorageKeys } from '@/core/storage'
import { type CurrentUserState, initialCurrentUser } from './current-user-state'

const place = persisted<CurrentUserState>(StorageKeys.CurrentUser)

/** An earlier version may have stored fewer fields. */
export const restoredCurrentUser = (): CurrentUserState => {
  const restored = place.seed(initialCurrentUser)
  return { ...restored, user: { ...initialCurrentUser.user, ...restored.user } }
}

/** Uploads, deletions and new looks of the totem that are on their way don't outlive the application, so they aren't stored. */
export const storeToPersistence = ({ uploadProgress: _, user, ...state }: CurrentUserState) => {
  const media = user.media.filter(({ basename }) => basename).map(({ _isLeaving, ...file }) => file)
  const totem = user.totem && { ...user.totem, ...user.totem.accepted, accepted: undefined }
  return place.storeToPersistence({ ...state, user: { ...user, media, totem } })
}

export const { removeFromPersistence } = place

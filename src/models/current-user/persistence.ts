import { persisted, StorageKeys } from '@/core/storage'
import { type CurrentUserState, initialCurrentUser } from './current-user-state'

const place = persisted<CurrentUserState>(StorageKeys.CurrentUser)

export const restoredCurrentUser = () => place.seed(initialCurrentUser)

/** An upload doesn't outlive the application, so nothing of it is stored. */
export const storeToPersistence = ({ uploadProgress: _, user, ...state }: CurrentUserState) =>
  place.storeToPersistence({ ...state, user: { ...user, media: user.media.filter(({ basename }) => basename) } })

export const { removeFromPersistence } = place

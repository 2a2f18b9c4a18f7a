import type { FeedUser, UserBadge, UserFile } from '@/api/rest/records'
import type { MediaType } from '@/core/enums'

export type UserMedium = Pick<UserFile, 'basename' | 'mediatype' | 'tags'>

/** Another person's profile. Only the feed's records have `interests` and `totemInfo` from the start. */
export interface UserDetails extends Partial<Omit<FeedUser, 'id' | 'badges' | 'media'>> {
  id: string
  badges?: Record<string, UserBadge>
  media?: UserMedium[]
  /** The base name of the medium that stands for the person. */
  thumbnail?: string
  thumbnailType?: MediaType
}

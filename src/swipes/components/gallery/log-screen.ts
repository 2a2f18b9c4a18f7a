import { api } from '@/api/rest'
import { context } from '@/context'
import type { UserMediaFile } from '@/models/people/user-details'

/** Tells the back end which photo or video of somebody was looked at. */
export const logScreen = (userId: string, medium?: UserMediaFile) => {
  if (!medium) return
  const views = [{ userId, baseName: medium.basename, mediaType: medium.mediatype }]
  api.media
    .views(context.auth.selectors.userId)
    .post({ views })
    .catch(() => {}) // nobody waits for it
}

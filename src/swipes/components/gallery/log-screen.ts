import { api } from '@/api/rest'
import { context } from '@/context'
import type { UserMediaFile } from '@/models/people/user-details'

/** Reports to the server which photo or video of a person the user has seen. */
export const logScreen = (userId: string, medium?: UserMediaFile) => {
  if (!medium) return
  const views = [{ userId, baseName: medium.basename, mediaType: medium.mediatype }]
  api.media
    .views(context.auth.selectors.userId)
    .post({ views })
    .catch(() => {}) // ignores a failure, because it has no effect for the user
}

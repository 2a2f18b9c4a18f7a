import { context } from '@/core/context'
import { useStream } from './use-stream'

/** Who likes the user, the newest first. A row follows its own person with `useLike`. */
export const useLikes = () => ({
  likesIds: useStream(context.likes.selectors.likesIds$),
  error: useStream(context.likes.selectors.error$),
})
export const useLike = (userId: string) => useStream(context.likes.selectors.likeById$(userId))
export const useUnreadLikes = () => useStream(context.likes.selectors.unreadMessages$)

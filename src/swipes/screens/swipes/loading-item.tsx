import { context } from '@/core/context'
import { useStream } from '@/hooks'
import { SwipesErrors } from '@/models/swipes/swipes-state'
import { FeedEnd } from './feed-end'
import { FeedLoading } from './feed-loading'

/** What comes after the last card: more people, or thanks. */
export const LoadingItem = () => {
  const isLoading = useStream(context.swipes.selectors.isLoading$)
  const error = useStream(context.swipes.selectors.error$)

  return !isLoading && error === SwipesErrors.NoUsers ? <FeedEnd /> : <FeedLoading />
}

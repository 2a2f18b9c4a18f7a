import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { SwipesErrors } from '@/models/swipes/swipes-state'
import { FeedEnd } from './feed-end'
import { FeedPlaceholder } from './feed-placeholder'

/** The page after the last card. It shows a placeholder while more cards are being fetched. */
export const LoadingItem = () => {
  const isLoading = useStream(context.swipes.selectors.isLoading$)
  const error = useStream(context.swipes.selectors.error$)

  if (error !== SwipesErrors.NoUsers) return <FeedPlaceholder />
  return (
    <>
      <FeedEnd />
      {isLoading && (
        <DelayedRender>
          <FeedPlaceholder />
        </DelayedRender>
      )}
    </>
  )
}

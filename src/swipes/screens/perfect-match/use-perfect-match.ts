import { context } from '@/context'
import { useMatch, useStream } from '@/hooks'

/** A push may open the match before it has been read. One that is over isn't listed any more, either. */
export const usePerfectMatch = (userId: string) => {
  const { isAwaited$, isUnknown$ } = context.matches.selectors
  const match = useMatch(userId)
  const areUnread = [useStream(isAwaited$), useStream(isUnknown$)].includes(true)
  return { match, isUnread: areUnread && match === undefined }
}

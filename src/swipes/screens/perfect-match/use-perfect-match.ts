import { useEffect, useState } from 'react'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { useIsContact, useMatch } from '@/hooks'

const newest = { page: 0, maxPage: 0, fetchLatest: false }

/** Returns the match with a person. `isLoading` is true while the match isn't loaded and has to be fetched. */
export const usePerfectMatch = (userId: string) => {
  const match = useMatch(userId)
  const hasChat = useIsContact(userId)
  const [isKnown, setIsKnown] = useState(match !== undefined)

  useEffect(() => {
    if (isKnown) return
    const reading = repeatUntilDone(context.matches.actions.fetchMatchesByPage, newest).subscribe(
      (outcome) => outcome === 'done' && setIsKnown(true),
    )
    return () => reading.unsubscribe()
  }, [isKnown])

  return { match, isLoading: !isKnown && match === undefined, hasChat }
}

import { useEffect, useState } from 'react'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { useIsContact, useMatch } from '@/hooks'

const newest = { page: 0, maxPage: 0, fetchLatest: false }

/** A push may open a match before it has come here. One that is over isn't listed any more, so the server has to tell. */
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

  return { match, isAwaited: !isKnown && match === undefined, hasChat }
}

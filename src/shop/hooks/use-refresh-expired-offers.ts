import { useEffect } from 'react'
import { last, switchMap } from 'rxjs'
import { context } from '@/context'
import { countdownTo$ } from '@/core/countdown'
import { repeatUntilDone } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import { getOfferEnd } from '@/core/utilities/prices'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { useStream } from '@/hooks/use-stream'

/** Fetches the offers when a sale ends. If another screen is focused, the request waits until the user returns. */
export const useRefreshExpiredOffers = () => {
  const packages = useStream(context.benefits.selectors.packages$)
  const isFocused = useIsScreenFocused()

  useEffect(() => {
    const ends = Object.values(packages)
      .flatMap((offer) => (offer ? getOfferEnd(offer) : []))
      .filter(Number.isFinite)
    if (!isFocused || ends.length === 0) return
    const reading = countdownTo$(Math.min(...ends) + SECOND) // a second later, because `countdownTo$` may end early
      .pipe(
        last(),
        switchMap(() => repeatUntilDone(context.benefits.actions.fetchBenefits, undefined, { isInBackground: true })),
      )
      .subscribe()
    return () => reading.unsubscribe()
  }, [packages, isFocused])
}

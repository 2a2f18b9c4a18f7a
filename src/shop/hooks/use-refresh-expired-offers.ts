import { useEffect } from 'react'
import { last, switchMap } from 'rxjs'
import { context } from '@/context'
import { countdownTo$ } from '@/core/countdown'
import { repeatUntilDone } from '@/core/retries'
import { SECOND } from '@/core/utilities/duration'
import { getOfferEnd } from '@/core/utilities/prices'
import { useIsScreenFocused } from '@/hooks/screen/use-is-screen-focused'
import { useStream } from '@/hooks/use-stream'

/** Reads what is on sale as soon as a sale has ended, also one that ended before the screen came to the front. */
export const useRefreshExpiredOffers = () => {
  const packages = useStream(context.benefits.selectors.packages$)
  const isInFront = useIsScreenFocused()

  useEffect(() => {
    const ends = Object.values(packages)
      .flatMap((offer) => (offer ? getOfferEnd(offer) : []))
      .filter(Number.isFinite)
    if (!isInFront || ends.length === 0) return
    const reading = countdownTo$(Math.min(...ends) + SECOND) // it leaves out the last part of a second
      .pipe(
        last(),
        switchMap(() => repeatUntilDone(context.benefits.actions.fetchBenefits, undefined, { isInBackground: true })),
      )
      .subscribe()
    return () => reading.unsubscribe()
  }, [packages, isInFront])
}

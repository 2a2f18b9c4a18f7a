import { useEffect } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { BenefitType, type GrabCoinsType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** The number of free coins that are offered to a user who wants to hide or delete the account. */
export const GRAB_COINS_COUNT = 500

const useBenefitCodes = () => useStream(context.benefits.selectors.benefitCodes$)

/**
 * Returns a function that offers free coins to a user who wants to hide or delete the account. Skips the offer if the
 * user already has these coins, or if this isn't known yet.
 */
export const useFreeCoinsOffer = () => {
  const taken = useBenefitCodes()
  const isKnown = taken !== undefined

  useEffect(() => {
    if (!isKnown) context.benefits.actions.fetchBenefitCodes()
  }, [isKnown])

  return (grabCoinsType: GrabCoinsType, continueCallback: () => void) => {
    if (!taken || taken.includes(BenefitType.Free500Coins)) continueCallback()
    else Navigator.navigate(AccountRoutes.DeleteAccountGrabCoins, { grabCoinsType, continueCallback })
  }
}

export const showGrabCoinsCongratulationModal = () =>
  PopupProvider.showPopup(() => showScreenAsPopup(RootRoutes.GrabCoinsCongratulationModal))

/** Requests the free coins, and congratulates the user. If the user already had them, no error is shown. */
export const requestFreeCoins = async () => {
  const { actions, selectors } = context.benefits
  const outcome = await outcomeOf(actions.getBenefit, { benefitType: BenefitType.Free500Coins })
  if (outcome === 'done') {
    showGrabCoinsCongratulationModal()
    Annals.trackEvent(AnnalsEvents.Get500FreeCoins)
  } else if (outcome === 'failed' && !selectors.benefitCodes?.includes(BenefitType.Free500Coins)) {
    showAlert(strings.error, strings['try-again'])
  }
}

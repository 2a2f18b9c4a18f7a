import { memo, useEffect, useState } from 'react'
import { TotemCustomizationTabs } from '@/core/enums'
import { PurchaseFromCartMessages } from '@/core/logger'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import type { ShownPurchaseOutcome } from '@/shop/hooks/use-purchase'
import { BlurredOverlay } from '../blurred-overlay'
import { ErrorModalContent } from '../error-modal-content'
import { openTotemOutfits } from '../open-totem-outfits'
import { PurchasePicture } from '../purchase-picture'
import { SuccessModalContent } from '../success-modal-content'
import { getPurchaseState, logCartEvent } from './cart-log'

interface PurchaseStatusModalProps {
  outcome: ShownPurchaseOutcome
  /** Called when the closing animation has finished. */
  onClosed: () => void
}

export const PurchaseStatusModal = memo(({ outcome, onClosed }: PurchaseStatusModalProps) => {
  const [isOpen, setIsOpen] = useState(true)
  const [isGoingToTotem, setIsGoingToTotem] = useState(false)
  const isBought = outcome === PurchaseOutcome.Bought
  const purchaseState = getPurchaseState({ isOpen: false, outcome })

  useEffect(
    () => logCartEvent(PurchaseFromCartMessages.ShouldShowPurchaseStatusModal, { purchaseState }),
    [purchaseState],
  )

  const close = () => {
    logCartEvent(PurchaseFromCartMessages.ClosePurchaseStatusModal, { purchaseState })
    setIsOpen(false)
  }
  const goToTotem = () => {
    setIsGoingToTotem(true)
    close()
  }
  const end = () => {
    onClosed()
    if (!isGoingToTotem) return
    logCartEvent(PurchaseFromCartMessages.NavigateToTotemCustomization)
    openTotemOutfits(TotemCustomizationTabs.SkinTones)
  }

  return (
    <BlurredOverlay
      label={isBought ? strings['new-customizations-congrats-title'] : strings['something-went-wrong']}
      stage={outcome}
      isOpen={isOpen}
      onBackdropPress={close}
      onHidden={end}
    >
      {isBought ? (
        <>
          <PurchasePicture
            source={images.tovraSuccessPurchase}
            width={scaleSize(240)}
            height={scaleSize(170)}
            top={-scaleSize(85)}
            glow={110}
          />
          <SuccessModalContent
            title={strings['new-customizations-congrats-title']}
            buttonTitle={strings.nice}
            onButtonPress={goToTotem}
          />
        </>
      ) : (
        <ErrorModalContent onButtonPress={close} />
      )}
    </BlurredOverlay>
  )
})

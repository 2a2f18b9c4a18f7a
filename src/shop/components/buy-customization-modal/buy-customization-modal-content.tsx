import { useState } from 'react'
import { PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import type { BuyCustomizationModalParams } from '@/models/shop/shop-state'
import { strings } from '@/resources/strings'
import { BlurredOverlay } from '../blurred-overlay'
import { ErrorModalContent } from '../error-modal-content'
import { ModalTitle } from '../modal-texts'
import { PurchaseButton } from '../purchase-button'
import { SuccessModalContent } from '../success-modal-content'
import { CustomizationPreviewImage } from './customization-preview-image'
import { TotemDescription } from './totem-description'
import { TotemWithCustomizationsImage } from './totem-with-customizations-image'
import { useBuyCustomizationActions } from './use-buy-customization-actions'

interface BuyCustomizationModalContentProps extends BuyCustomizationModalParams {
  onClosed: () => void
}

/** The dialog that sells an item of an outfit, or a whole look. */
export const BuyCustomizationModalContent = ({
  customization,
  onModalHide,
  onClosed,
}: BuyCustomizationModalContentProps) => {
  const [isShown, setIsShown] = useState(true)
  const { price, isOpen, outcome, buyItem, navigateToCustomizationScreen } = useBuyCustomizationActions(customization)
  const isBought = outcome === PurchaseOutcome.Bought
  const close = () => setIsShown(false)
  const end = () => {
    onModalHide?.()
    onClosed()
  }

  return (
    <BlurredOverlay
      label={customization.name}
      stage={outcome}
      payment="coins"
      isOpen={isShown}
      onBackdropPress={close}
      onHidden={end}
    >
      {outcome === PurchaseOutcome.Failed ? (
        <ErrorModalContent onButtonPress={close} />
      ) : (
        <>
          <TotemWithCustomizationsImage customization={customization} isNew={isBought} />
          <CustomizationPreviewImage customization={customization} isNew={isBought} />
          {isBought ? (
            <SuccessModalContent
              title={strings['new-skin-congrats-title']}
              buttonTitle={strings['try-it-now']}
              onButtonPress={navigateToCustomizationScreen}
            />
          ) : (
            <>
              <ModalTitle>{customization.name}</ModalTitle>
              <TotemDescription description={customization.description} />
              <PurchaseButton
                type={PurchaseButtonType.Coins}
                size={PurchaseButtonSize.Large}
                title={price}
                goods={customization.name}
                loading={isOpen}
                onPress={buyItem}
              />
            </>
          )}
        </>
      )}
    </BlurredOverlay>
  )
}

import { useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import { useSkins } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { checkIfCharitySkin } from '@/models/totems/outfits'
import { useCloseEmptyScreen } from '@/navigation/use-close-empty-screen'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, scaleSize } from '@/resources/theme'
import { useIsCharityOn } from '@/shop/hooks/charity'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { BlurredModal } from '../../components/blurred-modal'
import { TotemDescription } from '../../components/buy-customization-modal/totem-description'
import { TotemImage } from '../../components/buy-customization-modal/totem-image'
import { ErrorModalContent } from '../../components/error-modal-content'
import { ModalTitle } from '../../components/modal-texts'
import { openTotemOutfits } from '../../components/open-totem-outfits'
import { PurchaseButton } from '../../components/purchase-button'
import { SuccessModalContent } from '../../components/success-modal-content'

/**
 * A dialog that sells a skin, a complete look for the user's totem. `isAvailable` means that the totem can already wear
 * it.
 */
export const BuySkinScreen = () => {
  const close = useCloseScreen()
  const { skinId } = useParams<'BuySkin'>()
  const onSale = useSkins().find(({ id }) => id === skinId)
  const [skinAtFirst] = useState(onSale)
  const skin = onSale ?? skinAtFirst // keeps the skin visible if its sale ends while the screen is open
  useCloseEmptyScreen(skin)
  const { name = '', description, image } = skin ?? {}
  const price = onSale?.price
  const { isOpen, outcome, buy } = usePurchase([skinId])
  const isBought = skin?.isAvailable ?? false
  const isForCharity = useIsCharityOn() && checkIfCharitySkin(skinId)

  const buySkin = async () => {
    const purchase = await buy([{ id: skinId, count: 1 }], price)
    if (purchase?.outcome === PurchaseOutcome.Bought) context.unity.actions.preloadSkin({ skinId })
  }
  const tryOn = () => {
    close()
    openTotemOutfits()
  }

  return (
    <BlurredModal
      label={name}
      stage={isBought ? PurchaseOutcome.Bought : outcome}
      payment="coins"
      onBackdropPress={close}
    >
      {outcome === PurchaseOutcome.Failed && !isBought ? (
        <ErrorModalContent onButtonPress={close} />
      ) : (
        <>
          {image && <TotemImage imageUri={image} isNew={isBought} />}
          {isForCharity && (
            <Image
              source={isBought ? images.prideThanks : images.prideSupport}
              resizeMode="contain"
              style={[styles.badge, isBought ? styles.thanks : styles.support]}
            />
          )}
          {isBought ? (
            <SuccessModalContent
              title={strings['new-skin-congrats-title']}
              buttonTitle={strings['try-it-now']}
              onButtonPress={tryOn}
            />
          ) : (
            <>
              <ModalTitle>{name}</ModalTitle>
              <TotemDescription description={description} />
              <PurchaseButton
                type={PurchaseButtonType.Coins}
                size={PurchaseButtonSize.Large}
                title={price}
                goods={name}
                loading={isOpen}
                onPress={buySkin}
              />
            </>
          )}
          {isForCharity && (
            <Text style={styles.note}>
              {strings[isBought ? 'thank-for-pride-activity' : 'item-for-pride-activity']}
            </Text>
          )}
        </>
      )}
    </BlurredModal>
  )
}

const styles = StyleSheet.create({
  badge: { pointerEvents: 'none', position: 'absolute', top: -scaleSize(20) },
  support: { height: scaleSize(112), left: scaleSize(10), width: scaleSize(141) },
  thanks: { height: scaleSize(70), left: scaleSize(50), width: scaleSize(115) },
  note: {
    color: colors.onColor,
    fontSize: scaleSize(14),
    lineHeight: scaleSize(18),
    marginTop: scaleSize(14),
    paddingHorizontal: scaleSize(10),
    textAlign: 'center',
  },
})

import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { context } from '@/context'
import { CategoryToType, PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import { type TreatForSale, useIsScreenFocused, useShopConsumables, useTotemProgressBarsConfigs } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { getTreatPackageId } from '@/models/benefits/goods'
import { useCloseEmptyScreen } from '@/navigation/use-close-empty-screen'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { BlurredModal } from '../../components/blurred-modal'
import { ErrorModalContent } from '../../components/error-modal-content'
import { ModalDescription, ModalSubtitle, ModalTitle } from '../../components/modal-texts'
import { NumericInput } from '../../components/numeric-input'
import { PurchaseButton } from '../../components/purchase-button'
import { SuccessModalContent } from '../../components/success-modal-content'
import { TooFewLeaves } from './too-few-leaves'
import { TreatImage } from './treat-image'

const { Bought, TooFewCoins, Failed } = PurchaseOutcome

/** A dialog that sells a treat for the totem. The user pays with leaves, and chooses how many treats to buy. */
export const BuyTreatScreen = () => {
  const { treat } = useParams<'BuyTreat'>()
  useCloseEmptyScreen(treat)
  return treat && <TreatModal treat={treat} />
}

const TreatModal = ({ treat }: { treat: TreatForSale }) => {
  const close = useCloseScreen()
  const { id, name, description, image, category, benefits } = treat
  const onSale = useShopConsumables()[category]?.find((other) => other.id === id)
  const needBar = CategoryToType[category]
  const { max } = useTotemProgressBarsConfigs()[needBar] ?? {}
  const gain = max ? `+${Math.round(((benefits[needBar] ?? 0) / max) * 100)}% ${category}` : undefined
  const { isOpen, outcome, buy, forget } = usePurchase()
  const isFocused = useIsScreenFocused()
  const [count, setCount] = useState(1)
  const total = onSale && onSale.price * count
  const buyTreats = async () => {
    const purchase = await buy([{ id: getTreatPackageId(id), count }], total)
    if (purchase?.outcome === Bought) context.unity.actions.preloadItem({ treatId: id })
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the user returns, perhaps with more leaves
  useEffect(() => {
    if (isFocused && outcome === TooFewCoins) forget()
  }, [isFocused])

  return (
    <BlurredModal label={name} stage={outcome} payment="leaves" onBackdropPress={close}>
      {outcome === Failed && <ErrorModalContent onButtonPress={close} />}
      {outcome === TooFewCoins && <TooFewLeaves />}
      {outcome === Bought && (
        <>
          <TreatImage imageUri={image} isNew />
          <SuccessModalContent
            title={strings[count === 1 ? 'new-treat-congrats-title' : 'new-treats-congrats-title']}
            buttonTitle={strings.nice}
            onButtonPress={close}
          />
        </>
      )}
      {!outcome && (
        <>
          <TreatImage imageUri={image} />
          <ModalTitle>{name}</ModalTitle>
          {gain && <ModalSubtitle color={palette.teal}>{gain}</ModalSubtitle>}
          <ModalDescription>{description}</ModalDescription>
          <NumericInput currentValue={count} onChange={setCount} disabled={isOpen} />
          <PurchaseButton
            buttonContainerStyle={styles.buy}
            type={PurchaseButtonType.Leaves}
            size={PurchaseButtonSize.Large}
            title={total}
            loading={isOpen}
            onPress={buyTreats}
          />
        </>
      )}
    </BlurredModal>
  )
}

const styles = StyleSheet.create({
  buy: { marginTop: scaleSize(12) },
})

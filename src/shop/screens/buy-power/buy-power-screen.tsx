import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { PurchaseButtonSize, PurchaseButtonType, PurchaseType } from '@/core/enums'
import { useStream } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useParams } from '@/navigation/use-params'
import { formatString, strings } from '@/resources/strings'
import { scaleSize } from '@/resources/theme'
import { useShopPackage } from '@/shop/hooks/offers'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { BlurredModal } from '../../components/blurred-modal'
import { ErrorModalContent } from '../../components/error-modal-content'
import { ModalDescription, ModalSubtitle, ModalTitle } from '../../components/modal-texts'
import { NumericInput } from '../../components/numeric-input'
import { type PurchasablePower, purchasablePowers } from '../../components/powers'
import { PurchaseButton } from '../../components/purchase-button'
import { SuccessModalContent } from '../../components/success-modal-content'
import { BoosterButton } from './booster-button'
import { PowerImage } from './power-image'

const { Bought, Failed } = PurchaseOutcome

const isPower = (type: string): type is PurchasablePower => Object.hasOwn(purchasablePowers, type)

/** A dialog that sells boosts, superlikes or invites. It opens above the current screen. */
export const BuyPowerScreen = () => {
  const { type = PurchaseType.Boost } = useParams<'BuyPower'>() ?? {}
  return isPower(type) ? <PowerModal key={type} type={type} /> : null
}

/** Calls a callback from the route's parameters. A link can only pass a text instead, which is ignored. */
const call = (callback: unknown) => typeof callback === 'function' && callback()

const PowerModal = ({ type }: { type: PurchasablePower }) => {
  const close = useCloseScreen()
  const { onSuccess, onFail } = useParams<'BuyPower'>() ?? {}
  const { kind, balance$, sale } = purchasablePowers[type]
  const balance = useStream(balance$())
  const offer = useShopPackage(kind)
  const { isOpen, outcome, buy, forget } = usePurchase()
  const [count, setCount] = useState(1)
  const { title, description, buttonTitle } = sale
  const total = count * (offer?.price ?? 0)

  const changeCount = (next: number) => {
    setCount(next)
    forget()
  }
  const buyPowers = async () => {
    if (!offer) return
    const purchase = await buy([{ id: offer.id, count }], total)
    if (purchase) call(purchase.outcome === Bought && !purchase.isLate ? onSuccess : onFail)
  }

  return (
    <BlurredModal label={title} stage={outcome} payment="coins" onBackdropPress={close}>
      {outcome === Failed ? (
        <ErrorModalContent onButtonPress={close} />
      ) : (
        <>
          <PowerImage powerType={type} isNew={outcome === Bought} />
          {outcome === Bought ? (
            <SuccessModalContent
              title={strings['superpowers-added']}
              buttonTitle={strings.nice}
              onButtonPress={close}
            />
          ) : (
            <>
              <ModalTitle>{title}</ModalTitle>
              <ModalSubtitle>{formatString(strings['you-have-count'], balance ?? '–')}</ModalSubtitle>
              <ModalDescription>{description}</ModalDescription>
              <NumericInput currentValue={count} onChange={changeCount} disabled={isOpen} />
              <PurchaseButton
                buttonContainerStyle={styles.buy}
                type={PurchaseButtonType.Coins}
                size={PurchaseButtonSize.Large}
                title={total || buttonTitle}
                disabled={!total}
                loading={isOpen}
                onPress={buyPowers}
              />
              {type === PurchaseType.Boost && <BoosterButton boostsBalance={balance ?? 0} />}
            </>
          )}
        </>
      )}
    </BlurredModal>
  )
}

const styles = StyleSheet.create({
  buy: { marginTop: scaleSize(12) },
})

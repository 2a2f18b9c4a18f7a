import { useState } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { PurchaseFromCartMessages } from '@/core/logger'
import { useCustomizationsDiscount } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { customizationPackageIdTransformer } from '@/models/totems/outfits'
import { usePurchase } from '@/shop/hooks/use-purchase'
import { type CartItem, getCartBill, getCartItems, useCartItems } from './cart-items'
import { logCartEvent } from './cart-log'

const { Bought, TooFewCoins, Failed } = PurchaseOutcome

const messages = {
  [Bought]: PurchaseFromCartMessages.PurchaseSuccess,
  [TooFewCoins]: PurchaseFromCartMessages.PurchasePaymentRequired,
  [Failed]: PurchaseFromCartMessages.PurchaseFailure,
}

/** The cart's items and total price, and a function that buys all these items together. */
export const usePurchaseItems = () => {
  const goods = useCartItems()
  const discount = useCustomizationsDiscount()
  const { isOpen, outcome, buy, forget } = usePurchase()
  const [ordered, setOrdered] = useState<CartItem[]>([])
  // Keeps the ordered items visible during the purchase and after its success.
  const items = isOpen || outcome === Bought ? ordered : goods
  const bill = getCartBill(items, discount)

  const buyItems = async () => {
    const wanted = getCartItems()
    if (wanted.length === 0) return
    const { appliedCustomizationItems: triedOn } = context.shop.selectors
    setOrdered(wanted)
    logCartEvent(PurchaseFromCartMessages.PurchaseProcessing)
    const orders = wanted.map(({ id }) => ({ id: customizationPackageIdTransformer(id), count: 1 }))
    const purchase = await buy(orders, bill.finalPrice)
    if (!purchase) return

    logCartEvent(messages[purchase.outcome])
    if (purchase.outcome !== Bought) return
    context.shop.actions.keepBoughtCustomizationItems({ itemIds: triedOn.map(({ id }) => id) })
    logCartEvent(PurchaseFromCartMessages.PurchasedOutfitsShoppingBag)
    Annals.trackEvent(AnnalsEvents.PurchasedOutfitsShoppingBag, getCartBill(wanted, discount))
  }

  return { items, bill, isOpen, outcome, buyItems, forget }
}

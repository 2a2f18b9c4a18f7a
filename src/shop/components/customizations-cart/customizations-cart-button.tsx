import { type ComponentProps, memo, useEffect, useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { FloatingControls } from '@/components/layers/floating-controls'
import { PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS } from '@/components/layers/open-layers'
import type { SheetMethods } from '@/components/sheet/sheet'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { PurchaseFromCartMessages } from '@/core/logger'
import { useIsComponentVisible } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'
import { type CartItem, formatItemCount, getCartBill, getCartItems } from './cart-items'
import { getPurchaseState, logCartEvent } from './cart-log'
import { CustomizationsCart } from './customizations-cart'
import { PurchaseStatusModal } from './purchase-status-modal'
import { usePurchaseItems } from './use-purchase-items'

/** The cart button appears when the cart contains at least this many items. */
const SMALLEST_BUNDLE = 2

const tellOpening = (items: readonly CartItem[]) => {
  const bill = getCartBill(items, context.benefits.selectors.customizationsDiscount)
  logCartEvent(PurchaseFromCartMessages.OpenCart)
  logCartEvent(PurchaseFromCartMessages.ViewOutfitsShoppingBag)
  Annals.trackEvent(AnnalsEvents.ViewOutfitsShoppingBag, bill)
}

/** The button that opens the cart. This component also renders the cart, and the dialog with the purchase's outcome. */
export const CustomizationsCartButton = memo(({ style }: { style?: ComponentProps<typeof Animated.View>['style'] }) => {
  const cart = usePurchaseItems()
  const isRunning = useIsComponentVisible()
  const sheet = useRef<SheetMethods>(null)
  const pressedItem = useRef<CartItem>(undefined)
  const [isCartPresent, setIsCartPresent] = useState(false)
  const { items, outcome, forget } = cart
  const isOver = outcome === PurchaseOutcome.Bought || outcome === PurchaseOutcome.Failed
  const isDone = isOver || items.length === 0

  const openCart = () => {
    const contents = cart.isOpen ? items : getCartItems()
    if (contents.length === 0) return
    tellOpening(contents)
    setIsCartPresent(true)
    sheet.current?.present()
  }
  const showItem = (item: CartItem) => {
    pressedItem.current = item
    sheet.current?.dismiss()
  }
  const goOn = () => {
    const customization = pressedItem.current
    pressedItem.current = undefined
    setIsCartPresent(false)
    logCartEvent(PurchaseFromCartMessages.CloseCart, { purchaseState: getPurchaseState(cart) })
    if (!customization) return
    logCartEvent(PurchaseFromCartMessages.ShouldShowBuyCustomizationModal)
    context.shop.actions.setBuyCustomizationModalParams({ customization, onModalHide: openCart })
  }

  useEffect(() => {
    if (isDone) sheet.current?.dismiss()
  }, [isDone])
  useEffect(() => () => setIsCartPresent(false), []) // marks the cart as closed when the user leaves the tab

  return (
    <>
      {items.length >= SMALLEST_BUNDLE && !isOver && (
        <FloatingControls layer={PORTAL_HOST_SHOP_OUTFITS_TOTEM_CUSTOMIZATION_TABS}>
          <Animated.View style={style}>
            <Pressable
              role="button"
              aria-label={`${strings['bundle-maker']}, ${formatItemCount(items.length)}`}
              hitSlop={8}
              onPress={openCart}
              style={({ pressed }) => pressed && styles.pressed}
            >
              <Image source={images.customizationsCart} style={styles.cart} />
              <View style={styles.badge}>
                <Text style={styles.count}>{items.length}</Text>
              </View>
            </Pressable>
          </Animated.View>
        </FloatingControls>
      )}
      {isRunning && <CustomizationsCart ref={sheet} cart={cart} onItemPress={showItem} onDismiss={goOn} />}
      {isRunning && isOver && !isCartPresent && <PurchaseStatusModal outcome={outcome} onClosed={forget} />}
    </>
  )
})

const styles = StyleSheet.create({
  pressed: { transform: [{ scale: 0.92 }] },
  cart: { height: scaleSize(37), width: scaleSize(43) },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.action,
    borderRadius: scaleSize(9),
    height: scaleSize(18),
    justifyContent: 'center',
    position: 'absolute',
    right: -scaleSize(7),
    top: -scaleSize(7),
    width: scaleSize(18),
  },
  count: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(12), lineHeight: scaleSize(15) },
})

import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { Sheet, type SheetMethods } from '@/components/sheet/sheet'
import { Text } from '@/components/text/text'
import { EarlyPressGuard } from '@/components/touch/early-press-guard'
import { PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import { numberFormatter } from '@/core/utilities/numbers'
import { useAnnounceText } from '@/hooks'
import { PurchaseOutcome } from '@/models/benefits/benefits-state'
import { formatString, strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  brandFontFamilyMedium,
  brandFontFamilySemibold,
  colors,
  scaleSize,
  smallCapitalsStyle,
} from '@/resources/theme'
import { useIsTooExpensive } from '@/shop/hooks/balances'
import { CoinsCounter } from '../coins-and-leaves-counter'
import { PurchaseButton } from '../purchase-button'
import { TooExpensiveAnimation } from '../too-expensive-animation'
import { type CartItem, formatItemCount } from './cart-items'
import { CustomizationsCartItem } from './customizations-cart-item'
import { DiscountBanner } from './discount-banner'
import type { usePurchaseItems } from './use-purchase-items'

interface CustomizationsCartProps {
  ref: Ref<SheetMethods>
  cart: ReturnType<typeof usePurchaseItems>
  onItemPress: (item: CartItem) => void
  onDismiss: () => void
}

/**
 * The shopping cart, which users see as "bundle maker". It sells tried-on items together, and may give a discount.
 */
export const CustomizationsCart = ({ ref, cart, onItemPress, onDismiss }: CustomizationsCartProps) => {
  const { items, bill, isOpen, outcome, buyItems } = cart
  const { discount, finalPrice } = bill
  const isTooDear = useIsTooExpensive(finalPrice) && !isOpen && outcome !== PurchaseOutcome.Bought
  const isRefused = outcome === PurchaseOutcome.TooFewCoins
  useAnnounceText(isRefused ? strings['need-purchase-coins'] : '')

  return (
    <Sheet ref={ref} label={strings['bundle-maker']} onDismiss={onDismiss}>
      <Text role="heading" style={styles.title}>
        {strings['bundle-maker']}
      </Text>
      <Text style={styles.count}>{formatItemCount(items.length)}</Text>
      <DiscountBanner itemsCount={items.length} />
      <View style={styles.items}>
        {items.map((item) => (
          <CustomizationsCartItem key={item.id} item={item} disabled={isOpen} onPress={onItemPress} />
        ))}
      </View>
      <View style={styles.footer}>
        <View style={styles.total}>
          <Text style={[styles.totalText, isTooDear && styles.tight]}>{strings['total-to-pay']}</Text>
          {isTooDear && <CoinsCounter />}
        </View>
        <EarlyPressGuard>
          {discount > 0 && (
            <Text style={styles.discount}>{formatString(strings['discount-was-applied'], discount)}</Text>
          )}
          <TooExpensiveAnimation isRefused={isRefused}>
            <PurchaseButton
              type={PurchaseButtonType.Coins}
              size={PurchaseButtonSize.Medium}
              title={finalPrice > 999 ? numberFormatter(finalPrice) : finalPrice}
              goods={formatItemCount(items.length)}
              loading={isOpen}
              hideText={isOpen}
              isTooDear={isTooDear}
              onPress={buyItems}
              buttonContainerStyle={styles.buy}
              titleContainerStyle={styles.price}
            />
          </TooExpensiveAnimation>
        </EarlyPressGuard>
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  title: {
    ...smallCapitalsStyle(scaleSize(30)),
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(32),
    textAlign: 'center',
  },
  count: {
    color: colors.secondaryText,
    fontFamily: brandFontFamilyMedium,
    fontSize: scaleSize(13),
    lineHeight: scaleSize(17),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  items: { marginVertical: scaleSize(10) },
  footer: { alignItems: 'flex-end', flexDirection: 'row', gap: scaleSize(8) },
  total: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    gap: scaleSize(8),
    height: scaleSize(39),
    justifyContent: 'space-between',
  },
  totalText: { flexShrink: 1, fontFamily: brandFontFamilySemibold, fontSize: scaleSize(18), lineHeight: scaleSize(20) },
  tight: { fontSize: scaleSize(16) },
  discount: {
    color: colors.link,
    fontFamily: brandFontFamilySemibold,
    fontSize: scaleSize(12),
    lineHeight: scaleSize(18),
    textAlign: 'center',
  },
  buy: { width: scaleSize(103) },
  price: { left: scaleSize(33) },
})

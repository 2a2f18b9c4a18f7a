import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { PurchaseButtonSize } from '@/core/enums'
import { useIsTooExpensive } from '@/shop/hooks/balances'
import { getPriceBadgeHeight, getPriceLabel, PriceBadge, type PriceBadgeProps } from './price-badge'

interface PurchaseButtonProps extends PriceBadgeProps {
  /** The name of what the button buys, for screen readers: "3 items". */
  goods?: string
  buttonContainerStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  onPress?: () => void
}

/** A button that shows a price, or that the user owns the item. Disabled during a purchase, or if there is no price. */
export const PurchaseButton = memo(
  ({ goods, buttonContainerStyle, disabled, onPress, ...pill }: PurchaseButtonProps) => {
    const { title, type, size = PurchaseButtonSize.Small, loading = false } = pill
    const isTooDear = useIsTooExpensive(title, type)
    const isDisabled = disabled || loading || title === undefined

    return (
      <SpringyPressable
        role="button"
        aria-label={getPriceLabel({ title, type, goods })}
        aria-busy={loading}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={onPress}
        hitSlop={(44 - getPriceBadgeHeight(size)) / 2}
        style={[{ width: '100%' }, buttonContainerStyle]}
      >
        <PriceBadge isTooDear={isTooDear && !loading} {...pill} />
      </SpringyPressable>
    )
  },
)

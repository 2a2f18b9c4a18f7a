import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { PurchaseButtonSize } from '@/core/enums'
import { useIsTooExpensive } from '@/shop/hooks/balances'
import { getPriceBadgeHeight, getPriceLabel, PriceBadge, type PriceBadgeProps } from './price-badge'

interface PurchaseButtonProps extends PriceBadgeProps {
  /** What it buys, for screen readers: "500 leaves". */
  goods?: string
  buttonContainerStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  onPress?: () => void
}

/** A price to press on. It takes no presses while a purchase is under way, and without a price. */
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

import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { PurchaseButtonSize } from '@/core/enums'
import { useIsTooDear } from '@/shop/hooks/balances'
import { heightOf, labelOf, PurchasePill, type PurchasePillProps } from './purchase-pill'

interface PurchaseButtonProps extends PurchasePillProps {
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
    const isTooDear = useIsTooDear(title, type)
    const isDisabled = disabled || loading || title === undefined

    return (
      <SpringyPressable
        role="button"
        aria-label={labelOf({ title, type, goods })}
        aria-busy={loading}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={onPress}
        hitSlop={(44 - heightOf(size)) / 2}
        style={[{ width: '100%' }, buttonContainerStyle]}
      >
        <PurchasePill isTooDear={isTooDear && !loading} {...pill} />
      </SpringyPressable>
    )
  },
)

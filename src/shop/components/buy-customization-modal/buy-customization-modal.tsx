import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { context } from '@/core/context'
import { useStream } from '@/hooks'
import { BuyCustomizationModalContent } from './buy-customization-modal-content'

const close = () => context.shop.actions.setBuyCustomizationModalParams(null)

/** Sells what the shop model's parameters name, for as long as the shop is in front. */
export const BuyCustomizationModal = () => {
  const params = useStream(context.shop.selectors.buyCustomizationModalParams$)
  useFocusEffect(useCallback(() => close, []))

  return params && <BuyCustomizationModalContent key={params.customization.id} {...params} onClosed={close} />
}

import { useCallback } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { type PurchasablePower, purchasablePowers } from './powers'
import { PurchaseItemCard } from './purchase-item-card'

/** The shop's card for boosts, superlikes or invites. A press opens the dialog that sells them. */
export const PowerCard = ({ type, style }: { type: PurchasablePower; style?: StyleProp<ViewStyle> }) => {
  const count = useStream(purchasablePowers[type].balance$())
  const buy = useCallback(() => Navigator.navigate(RootRoutes.BuyPower, { type }), [type])
  return <PurchaseItemCard type={type} count={count} onPress={buy} style={style} />
}

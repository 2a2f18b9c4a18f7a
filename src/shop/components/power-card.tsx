import type { StyleProp, ViewStyle } from 'react-native'
import { PurchaseType } from '@/core/enums'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { balanceOf, type Power } from './powers'
import { PurchaseItemCard } from './purchase-item-card'

/** One press handler for each, so that cards aren't drawn again. */
const buy = {
  [PurchaseType.Boost]: () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Boost }),
  [PurchaseType.SuperLike]: () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.SuperLike }),
  [PurchaseType.Invite]: () => Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Invite }),
}

/** A power on sale, with how many the user has. */
export const PowerCard = ({ type, style }: { type: Power; style?: StyleProp<ViewStyle> }) => (
  <PurchaseItemCard type={type} count={useStream(balanceOf(type))} onPress={buy[type]} style={style} />
)

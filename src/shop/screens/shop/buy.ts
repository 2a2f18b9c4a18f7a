import { context } from '@/context'
import type { TreatForSale } from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import type { Outfit } from '../../components/outfit-item-card'

export const purchaseTreat = (treat: TreatForSale) => Navigator.navigate(RootRoutes.BuyTreat, { treat })

export const purchaseSkin = ({ id: skinId }: Pick<Outfit, 'id'>) => Navigator.navigate(RootRoutes.BuySkin, { skinId })

/** Opens the dialog that sells an item of an outfit, or a whole look. */
export const purchaseCustomizationItem = (customization: PricedCustomization | PricedNewSkin) =>
  context.shop.actions.setBuyCustomizationModalParams({ customization })

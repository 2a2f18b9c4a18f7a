import { Activity } from 'react'
import { context } from '@/context'
import { TabTitle } from '@/core/enums'
import { useIsTotemCustomizationEnabled, useStream } from '@/hooks'
import { ShopTotemCustomization } from '../../components/shop-totem-customization/shop-totem-customization'
import { purchaseCustomizationItem } from './buy'
import { OutfitsList } from './outfits-list'

/** The fitting room, whose controls lie above the screen as long as it is shown; skins for those who can't combine. */
export const OutfitsTab = () => {
  const isShown = useStream(context.shop.selectors.activeTab$) === TabTitle.Outfits
  if (!useIsTotemCustomizationEnabled()) return <OutfitsList />

  return (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      <ShopTotemCustomization purchaseCustomizationItem={purchaseCustomizationItem} />
    </Activity>
  )
}

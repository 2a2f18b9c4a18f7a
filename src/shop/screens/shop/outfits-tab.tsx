import { Activity } from 'react'
import { context } from '@/context'
import { TabTitle } from '@/core/enums'
import { useIsTotemCustomizationEnabled, useStream } from '@/hooks'
import { ShopTotemCustomization } from '../../components/shop-totem-customization/shop-totem-customization'
import { purchaseCustomizationItem } from './buy'
import { OutfitsList } from './outfits-list'

/**
 * The shop's tab for outfits, or for skins if the user can't combine items. `Activity` also hides the controls that
 * float above the screen.
 */
export const OutfitsTab = () => {
  const isShown = useStream(context.shop.selectors.activeTab$) === TabTitle.Outfits
  if (!useIsTotemCustomizationEnabled()) return <OutfitsList />

  return (
    <Activity mode={isShown ? 'visible' : 'hidden'}>
      <ShopTotemCustomization purchaseCustomizationItem={purchaseCustomizationItem} />
    </Activity>
  )
}

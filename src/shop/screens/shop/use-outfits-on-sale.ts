import { useMemo } from 'react'
import { TotemCustomizationCategory } from '@/core/enums'
import { useCustomizations, useIsTotemCustomizationEnabled, useNewSkinsToPurchase, useSkins } from '@/hooks'
import type { Outfit } from '../../components/outfit-item-card'
import { purchaseCustomizationItem, purchaseSkin } from './buy'

const { SkinTones, Accessories, Rooms, Eyes } = TotemCustomizationCategory

interface OutfitsOnSale {
  outfits: Outfit[]
  purchaseOutfit(outfit: Outfit): void
}

/** The outfits on sale: ready-made looks and single items. If the user can't combine items, these are skins instead. */
export const useOutfitsOnSale = (): OutfitsOnSale => {
  const isCustomizationEnabled = useIsTotemCustomizationEnabled()
  const skins = useSkins()
  const newSkins = useNewSkinsToPurchase()
  const { customizationsToBuy } = useCustomizations()
  const items = useMemo(
    () => [...newSkins, ...[SkinTones, Accessories, Rooms, Eyes].flatMap((kind) => customizationsToBuy[kind] ?? [])],
    [newSkins, customizationsToBuy],
  )
  return isCustomizationEnabled
    ? { outfits: items, purchaseOutfit: purchaseCustomizationItem }
    : { outfits: skins, purchaseOutfit: purchaseSkin }
}

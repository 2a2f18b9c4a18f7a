import { TotemCustomizationCategory } from '@/core/enums'
import { useTotemId } from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { getCustomizationImageUriByItem } from '@/models/totems/customization-images'
import { TotemImage } from './totem-image'

interface TotemWithCustomizationsImageProps {
  customization: PricedCustomization | PricedNewSkin
  isNew: boolean
}

/** The user's totem with the item on. A room can't be worn. */
export const TotemWithCustomizationsImage = ({ customization, isNew }: TotemWithCustomizationsImageProps) => {
  const totemId = useTotemId()
  const isRoom = 'category' in customization && customization.category === TotemCustomizationCategory.Rooms
  if (isRoom || !totemId) return null
  return <TotemImage imageUri={getCustomizationImageUriByItem({ totemId, item: customization })} isNew={isNew} />
}

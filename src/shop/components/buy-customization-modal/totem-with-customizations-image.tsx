import { TotemCustomizationCategory } from '@/core/enums'
import { useTotemId } from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { getCustomizationImageUriByItem } from '@/models/totems/customization-images'
import { TotemImage } from './totem-image'

interface TotemWithCustomizationsImageProps {
  customization: PricedCustomization | PricedNewSkin
  isNew: boolean
}

/** A picture of the user's totem wearing the item on sale. Null for a room, or while the user's totem is unknown. */
export const TotemWithCustomizationsImage = ({ customization, isNew }: TotemWithCustomizationsImageProps) => {
  const totemId = useTotemId()
  const isRoom = 'category' in customization && customization.category === TotemCustomizationCategory.Rooms
  if (isRoom || !totemId) return null
  return <TotemImage imageUri={getCustomizationImageUriByItem({ totemId, item: customization })} isNew={isNew} />
}

import { StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { TotemCustomizationCategory } from '@/core/enums'
import { useTotemId } from '@/hooks'
import type { PricedCustomization, PricedNewSkin } from '@/models/benefits/prices'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { palette, scaleSize } from '@/resources/theme'
import { PurchasePicture } from '../purchase-picture'

interface CustomizationPreviewImageProps {
  customization: PricedCustomization | PricedNewSkin
  isNew: boolean
}

/** The picture of an item on sale. Rooms have a large picture, other items a small one. Null for a whole look. */
export const CustomizationPreviewImage = ({ customization, isNew }: CustomizationPreviewImageProps) => {
  const totemId = useTotemId()
  if ('customizations' in customization) return null
  const source = getCustomizationPreviewImageUri({ customization, totemId })

  if (customization.category === TotemCustomizationCategory.Rooms) {
    return (
      <PurchasePicture source={source} width={scaleSize(140)} top={-scaleSize(70)} glow={95} isNew={isNew} isRound />
    )
  }
  return (
    <View style={styles.badge}>
      <RetryingImage source={source} contentFit="cover" style={styles.picture} />
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: palette.white7,
    borderRadius: scaleSize(33),
    height: scaleSize(66),
    justifyContent: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(69),
    top: -scaleSize(10),
    width: scaleSize(66),
  },
  picture: { borderRadius: scaleSize(23), height: scaleSize(46), width: scaleSize(46) },
})

import { StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { getCarouselDistance, useCarousel } from '@/components/gallery/use-carousel'
import { RetryingImage } from '@/components/photo/retrying-image'
import { PurchaseButtonSize, PurchaseButtonType } from '@/core/enums'
import type { useSkins } from '@/hooks'
import { bump } from '@/platform/touch/haptics'
import { strings } from '@/resources/strings'
import { deviceWidth, scaleSize } from '@/resources/theme'
import { openTotemOutfits } from '../../components/open-totem-outfits'
import { PurchaseButton } from '../../components/purchase-button'
import { purchaseSkin } from './buy'

const outfitImageWidth = scaleSize(250)
const outfitImageHeight = scaleSize(189)
/** In points. The distance from the skin in the middle to the next one. A swipe of this length shows the next skin. */
const step = deviceWidth - 1.1 * outfitImageWidth
/** How many skins are rendered on each side of the skin in the middle. */
const reach = 3

type Skin = ReturnType<typeof useSkins>[number]

/** A carousel that shows one large skin with its price, and smaller skins beside it. */
export const OutfitsCarousel = ({ outfits }: { outfits: Skin[] }) => {
  const count = outfits.length
  const { pan, offset, front, distanceOf } = useCarousel({
    count,
    pageWidth: step,
    isMoving: count > 1,
    onTurn: bump,
  })
  const activeOutfit = outfits[((front % count) + count) % count]

  return (
    <View style={styles.area}>
      <GestureDetector gesture={pan}>
        <View style={styles.strip}>
          {outfits.map(
            (outfit, index) =>
              distanceOf(index) <= reach && (
                <CarouselItem key={outfit.id} image={outfit.image} {...{ index, count, offset }} />
              ),
          )}
        </View>
      </GestureDetector>
      {activeOutfit && (
        <PurchaseButton
          {...(activeOutfit.isAvailable
            ? { type: PurchaseButtonType.Owned, title: strings.owned, onPress: () => openTotemOutfits() }
            : {
                type: PurchaseButtonType.Coins,
                title: activeOutfit.price ?? '',
                disabled: !activeOutfit.price,
                onPress: () => purchaseSkin(activeOutfit),
              })}
          goods={activeOutfit.name}
          size={PurchaseButtonSize.Medium}
          buttonContainerStyle={styles.button}
        />
      )}
    </View>
  )
}

interface CarouselItemProps {
  image: string
  index: number
  count: number
  /** The carousel's position. At 2, the skin with the index 2 is in the middle. */
  offset: SharedValue<number>
}

const CarouselItem = ({ image, index, count, offset }: CarouselItemProps) => {
  const moving = useAnimatedStyle(() => {
    const place = getCarouselDistance(offset.value, index, count)
    const distance = Math.abs(place)
    const shift = interpolate(distance, [0, 1, 2], [0, step, deviceWidth - 0.9 * outfitImageWidth], 'clamp')
    return {
      opacity: interpolate(distance, [0, 1, 2], [1, 0.3, 0.1], 'clamp'),
      transform: [
        { translateX: Math.sign(place) * shift },
        { scale: interpolate(distance, [0, 1, 2, 3], [1, 0.75, 0.6, 0], 'clamp') },
      ],
      zIndex: Math.max(0, 2 - Math.round(distance)),
    }
  })

  return (
    <Animated.View style={[styles.item, moving]}>
      <RetryingImage source={image} contentFit="contain" style={styles.image} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', paddingBottom: scaleSize(20) },
  strip: { alignItems: 'center', height: outfitImageHeight, width: deviceWidth },
  item: { position: 'absolute' },
  image: { height: outfitImageHeight, width: outfitImageWidth },
  button: { width: scaleSize(157) },
})

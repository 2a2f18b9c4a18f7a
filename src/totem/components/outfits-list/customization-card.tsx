import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { getFittingFontSize } from '@/components/text/fitting-text'
import { Text } from '@/components/text/text'
import { useTotemId } from '@/hooks'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { brandFontFamilyBold, colors, deviceWidth, scaleSize } from '@/resources/theme'
import { useIsSkinLoading } from '@/totem/hooks/unity-loading'
import { FadeWhileLoading } from '../fade-while-loading'

interface CustomizationCardProps<Item> {
  item: Item
  isWorn?: boolean
  onItemPress: (item: Item) => void
}

interface CardItem {
  id: string
  name: string
  image: string
  images?: Partial<Record<string, string>>
}

const Card = <Item extends CardItem>({ item, isWorn = false, onItemPress }: CustomizationCardProps<Item>) => {
  const totemId = useTotemId()
  const isLoading = useIsSkinLoading(item.name)

  return (
    <FadeWhileLoading isLoading={isLoading}>
      <Pressable
        role="button"
        aria-label={item.name}
        aria-pressed={isWorn}
        accessibilityState={{ selected: isWorn }} // describes the state on phones, where `aria-pressed` has no effect
        onPress={() => onItemPress(item)}
        style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
      >
        <View style={[styles.card, isWorn && styles.worn]}>
          <Text
            numberOfLines={1}
            style={[styles.name, { fontSize: getFittingFontSize(item.name, NAME_SIZE, NAME_WIDTH) }]}
          >
            {item.name}
          </Text>
        </View>
        <RetryingImage
          source={getCustomizationPreviewImageUri({ customization: item, totemId })}
          contentFit="contain"
          style={styles.picture}
        />
      </Pressable>
    </FadeWhileLoading>
  )
}

/** The card of a look. A press dresses the totem in this look. */
export const CustomizationCard = memo(Card) as typeof Card

const CELL_WIDTH = (deviceWidth - 2 * scaleSize(15)) / 3
const NAME_SIZE = scaleSize(12)
const NAME_WIDTH = CELL_WIDTH - 2 * (scaleSize(5) + 2 + scaleSize(8))

const styles = StyleSheet.create({
  cell: {
    height: scaleSize(160),
    justifyContent: 'flex-end',
    padding: scaleSize(5),
    width: CELL_WIDTH,
  },
  pressed: { transform: [{ scale: 0.95 }] },
  card: {
    backgroundColor: colors.surface,
    borderColor: colors.surface,
    borderRadius: 20,
    borderWidth: 2,
    height: scaleSize(120),
    justifyContent: 'flex-end',
    padding: scaleSize(8),
  },
  worn: { borderColor: colors.brandGround },
  name: {
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(15),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  picture: {
    height: scaleSize(118),
    left: 0,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: scaleSize(8),
  },
})

import { Pressable, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { context } from '@/context'
import { TabTitle, TotemCustomizationTabs } from '@/core/enums'
import { useTotemId } from '@/hooks'
import { getCustomizationPreviewImageUri } from '@/models/totems/outfits'
import { goToShop } from '@/navigation/navigator'
import { strings } from '@/resources/strings'
import { palette, scaleSize } from '@/resources/theme'
import type { Outfit } from './outfit-change'
import { PricePill } from './price-pill'
import { tabsCarouselHeight } from './strip-layout'

interface NoItemsPlaceholderProps {
  activeTab: TotemCustomizationTabs
  /** Items of this category that the user can buy in the shop. */
  items: readonly Outfit[]
}

const SHOWN = 3
const { Skins, Accessories } = TotemCustomizationTabs
const growth: Partial<Record<TotemCustomizationTabs, number>> = { [Accessories]: 1.4, [Skins]: 1.6 }

/** Shown if the user owns no item of a category. It contains a few items from the shop. A press opens the shop. */
export const NoItemsPlaceholder = ({ activeTab, items }: NoItemsPlaceholderProps) => {
  const openShop = () => {
    context.shop.actions.setActiveTab(TabTitle.Outfits)
    context.shop.actions.setActiveOutfitsTab({ tabName: activeTab, tabItemIndex: 0 })
    goToShop()
  }

  return (
    <Pressable
      role="button"
      aria-label={strings.shop}
      onPress={openShop}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {items.slice(0, SHOWN).map((item) => (
        <PlaceholderItem key={item.id} activeTab={activeTab} item={item} />
      ))}
    </Pressable>
  )
}

const PlaceholderItem = ({ activeTab, item }: { activeTab: TotemCustomizationTabs; item: Outfit }) => {
  const totemId = useTotemId()
  const size = PICTURE * (growth[activeTab] ?? 1)

  return (
    <View style={styles.item}>
      <PricePill price={item.price} coinSize={scaleSize(24)} fontSize={scaleSize(15)} style={styles.pill} />
      <View style={styles.picture}>
        {activeTab in growth && <View style={styles.disc} />}
        <RetryingImage
          source={getCustomizationPreviewImageUri({ customization: item, totemId })}
          contentFit="contain"
          style={[{ height: size, width: size }, !(activeTab in growth) && styles.round]}
        />
      </View>
    </View>
  )
}

const PICTURE = scaleSize(48)

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    height: tabsCarouselHeight,
    justifyContent: 'space-evenly',
    paddingHorizontal: scaleSize(8),
  },
  pressed: { opacity: 0.7 },
  item: { justifyContent: 'center', width: scaleSize(115) },
  pill: { height: scaleSize(40), marginLeft: PICTURE / 2, paddingLeft: PICTURE / 2 + scaleSize(2) },
  picture: {
    alignItems: 'center',
    height: PICTURE,
    justifyContent: 'center',
    position: 'absolute',
    width: PICTURE,
  },
  disc: { ...StyleSheet.absoluteFill, backgroundColor: palette.lightPurple, borderRadius: PICTURE / 2 },
  round: { borderRadius: PICTURE / 2 },
})

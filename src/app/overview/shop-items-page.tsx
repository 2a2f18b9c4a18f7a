import { StyleSheet, View } from 'react-native'
import { CategoryTitle } from '@/components/category-title/category-title'
import { context } from '@/context'
import { PurchaseButtonSize, PurchaseButtonType, PurchaseType } from '@/core/enums'
import { useShopConsumables } from '@/hooks'
import { palette } from '@/resources/theme'
import { OutfitItemCard } from '@/shop/components/outfit-item-card'
import { PurchaseButton } from '@/shop/components/purchase-button'
import { PurchaseItemCard } from '@/shop/components/purchase-item-card'
import { TreatItemCard } from '@/shop/components/treat-item-card'
import { DesignOverviewSection } from './design-overview-section'

const { Coins, Leaves, Owned } = PurchaseButtonType
const nothing = () => {}

export const ShopItemsPage = () => {
  const treats = Object.values(useShopConsumables()).flatMap((ofCategory) => ofCategory.slice(0, 1))
  const items = Object.values(context.totems.selectors.customizations).flatMap((ofCategory) => ofCategory.slice(-1))
  const forSale = items.map((item) => ({ ...item, isAvailable: false, price: 150 }))

  return (
    <>
      <DesignOverviewSection title="Prices">
        {[PurchaseButtonSize.Small, PurchaseButtonSize.Medium, PurchaseButtonSize.Large].map((size) => (
          <View key={size} style={styles.row}>
            <PurchaseButton type={Coins} title={150} size={size} buttonContainerStyle={styles.button} />
            <PurchaseButton type={Leaves} title={20} size={size} buttonContainerStyle={styles.button} loading />
            <PurchaseButton type={Owned} title="owned" size={size} buttonContainerStyle={styles.button} disabled />
          </View>
        ))}
      </DesignOverviewSection>
      <DesignOverviewSection title="Powers">
        {Object.values(PurchaseType).map((type, index) => (
          <PurchaseItemCard key={type} type={type} count={[1, 99, 100, 0][index]} onPress={nothing} />
        ))}
      </DesignOverviewSection>
      <View>
        <CategoryTitle title="food" color={palette.orange} />
        <DesignOverviewSection title="Treats">
          {treats.map((treat) => (
            <TreatItemCard key={treat.id} treat={treat} onPress={nothing} />
          ))}
        </DesignOverviewSection>
      </View>
      <DesignOverviewSection title="Outfits">
        {forSale.map((item) => (
          <OutfitItemCard key={item.id} outfit={item} onPress={nothing} />
        ))}
        {forSale.map((item, index) => (
          <OutfitItemCard key={item.id} outfit={{ ...item, isAvailable: index === 0 }} onPress={nothing} large />
        ))}
      </DesignOverviewSection>
    </>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 }, button: { width: 110 } })

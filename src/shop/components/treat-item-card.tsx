import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { CategoryToType, PurchaseButtonType } from '@/core/enums'
import { type TreatForSale, useTotemProgressBarsConfigs } from '@/hooks'
import { scaleSize, smallTreatSize } from '@/resources/theme'
import { grounds, largeCard, smallTreatCard } from './card-styles'
import { GoodsCard } from './goods-card'
import { labelOf, PurchasePill } from './purchase-pill'

interface TreatItemCardProps {
  treat: TreatForSale
  onPress: (treat: TreatForSale) => void
  isLarge?: boolean
}

/** A treat with what it does for the totem. */
export const TreatItemCard = memo(({ treat, onPress, isLarge = false }: TreatItemCardProps) => {
  const { name, category, benefits, image, price } = treat
  const needBar = CategoryToType[category]
  const { max } = useTotemProgressBarsConfigs()[needBar] ?? {}
  const pill = { type: PurchaseButtonType.Leaves, title: price }

  return (
    <GoodsCard
      name={name}
      label={labelOf({ ...pill, goods: name })}
      look={isLarge ? largeCard : smallTreatCard}
      ground={grounds[category]}
      picture={isLarge ? image : image + smallTreatSize}
      pictureStyle={isLarge && styles.largePicture}
      note={max ? `+${Math.round(((benefits[needBar] ?? 0) / max) * 100)}% ${category}` : undefined}
      price={<PurchasePill {...pill} />}
      onPress={() => onPress(treat)}
    />
  )
})

const styles = StyleSheet.create({
  largePicture: { height: scaleSize(125 * 1.3), left: 0, top: scaleSize(10) },
})

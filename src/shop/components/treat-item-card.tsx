import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { CategoryToType, PurchaseButtonType } from '@/core/enums'
import { type TreatForSale, useTotemProgressBarsConfigs } from '@/hooks'
import { scaleSize, smallTreatSize } from '@/resources/theme'
import { cardGradients, largeCardStyles, smallTreatCardStyles } from './card-styles'
import { GoodsCard } from './goods-card'
import { getPriceLabel, PriceBadge } from './price-badge'

interface TreatItemCardProps {
  treat: TreatForSale
  onPress: (treat: TreatForSale) => void
  isLarge?: boolean
}

/** The shop's card for a treat, with the treat's effect on the totem's needs. */
export const TreatItemCard = memo(({ treat, onPress, isLarge = false }: TreatItemCardProps) => {
  const { name, category, benefits, image, price } = treat
  const needBar = CategoryToType[category]
  const { max } = useTotemProgressBarsConfigs()[needBar] ?? {}
  const pill = { type: PurchaseButtonType.Leaves, title: price }

  return (
    <GoodsCard
      name={name}
      label={getPriceLabel({ ...pill, goods: name })}
      look={isLarge ? largeCardStyles : smallTreatCardStyles}
      ground={cardGradients[category]}
      picture={isLarge ? image : image + smallTreatSize}
      pictureStyle={isLarge && styles.largePicture}
      note={max ? `+${Math.round(((benefits[needBar] ?? 0) / max) * 100)}% ${category}` : undefined}
      price={<PriceBadge {...pill} />}
      onPress={() => onPress(treat)}
    />
  )
})

const styles = StyleSheet.create({
  largePicture: { height: scaleSize(125 * 1.3), left: 0, top: scaleSize(10) },
})

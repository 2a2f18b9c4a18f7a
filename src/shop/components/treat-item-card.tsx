import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { PersistentImage } from '@/components/photo/persistent-image'
import { Text } from '@/components/text/text'
import { CategoryToType, PurchaseButtonType } from '@/core/enums'
import { type TreatOnSale, useTotemProgressBarsConfigs } from '@/hooks'
import { scaleSize, smallCapitals, smallTreatSize } from '@/resources/theme'
import { largeCard, smallCard } from './card-styles'
import { PurchaseButton } from './purchase-button'

interface TreatItemCardProps {
  treat: TreatOnSale
  onPress: (treat: TreatOnSale) => void
  isLarge?: boolean
}

/** A treat with what it does for the totem. */
export const TreatItemCard = memo(({ treat, onPress, isLarge = false }: TreatItemCardProps) => {
  const { name, category, benefits, image, price } = treat
  const needBar = CategoryToType[category]
  const { max } = useTotemProgressBarsConfigs()[needBar] ?? {}
  const styles = isLarge ? largeCard : smallCard
  const buy = () => onPress(treat)

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={buy} style={[styles.cell, !isLarge && ownStyles.cell]}>
      <View style={[styles.card, !isLarge && ownStyles.card]}>
        <Text numberOfLines={1} style={[styles.title, max ? ownStyles.name : undefined]}>
          {name}
        </Text>
        {max ? (
          <Text style={ownStyles.gain}>
            +{Math.round(((benefits[needBar] ?? 0) / max) * 100)}% {category}
          </Text>
        ) : null}
        <PurchaseButton type={PurchaseButtonType.Leaves} title={price} goods={name} onPress={buy} />
      </View>
      <View pointerEvents="none" style={[ownStyles.picture, isLarge && ownStyles.largePicture]}>
        <PersistentImage
          source={isLarge ? image : image + smallTreatSize}
          contentFit="contain"
          style={ownStyles.fill}
        />
      </View>
    </Pressable>
  )
})

const ownStyles = StyleSheet.create({
  cell: { height: scaleSize(218), marginHorizontal: 0, marginRight: scaleSize(13), width: scaleSize(130) },
  card: { height: scaleSize(166) },
  name: { marginBottom: 0 },
  gain: { ...smallCapitals(scaleSize(15)), marginBottom: scaleSize(6), textAlign: 'center' },
  picture: { alignSelf: 'center', height: scaleSize(125), position: 'absolute', top: 0, width: scaleSize(150) },
  largePicture: { height: scaleSize(125 * 1.3), top: scaleSize(10), width: scaleSize(150 * 1.3) },
  fill: { flex: 1 },
})

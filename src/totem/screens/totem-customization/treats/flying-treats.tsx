import { memo, useRef, useState } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { FlyingTreat } from './flying-treat'
import type { TreatBeingFed } from './use-totem-feeding'

interface FlyingTreatsProps {
  offers: TreatBeingFed[]
  endOffer: (key: number) => void
  totemCustomizationScrollYOffset: SharedValue<number>
}

/** A layer for the treats that fly from their cards to the totem. */
export const FlyingTreats = memo(({ offers, ...props }: FlyingTreatsProps) => {
  const area = useRef<ViewInstance>(null)
  const [corner, setCorner] = useState({ x: 0, y: 0 })

  return (
    <View
      ref={area}
      aria-hidden
      onLayout={() => area.current?.measureInWindow((x, y) => setCorner({ x, y }))}
      style={styles.area}
    >
      {offers.map((offer) => (
        <FlyingTreat key={offer.key} offer={offer} corner={corner} {...props} />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 2 } })

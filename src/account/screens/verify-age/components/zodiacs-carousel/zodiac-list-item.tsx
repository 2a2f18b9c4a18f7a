import { Image, type ImageSourcePropType, StyleSheet } from 'react-native'
import Animated, { type SharedValue } from 'react-native-reanimated'
import { GradientText } from '@/account/components/gradient-text'
import { ITEM_HEIGHT, ITEM_WIDTH } from '@/account/components/item-size'
import type { Zodiac } from '@/core/utilities/zodiac'
import { scaleSizeByHeight } from '@/resources/theme'
import { useAnimatedStyles } from './use-animated-styles'
import { ZodiacColors } from './zodiac-colors'

interface ZodiacListItemProps {
  index: number
  item: { name: Zodiac; image: ImageSourcePropType }
  /** The scroll position of the carousel, in points. */
  offsetX: SharedValue<number>
}

export const ZodiacListItem = ({ index, item: { name, image }, offsetX }: ZodiacListItemProps) => {
  const animatedStyles = useAnimatedStyles(offsetX, index)

  return (
    <Animated.View style={[styles.item, animatedStyles.item]}>
      <Image source={image} resizeMode="contain" style={styles.picture} />
      <Animated.View style={animatedStyles.name}>
        <GradientText text={name} colors={ZodiacColors[name]} />
      </Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', height: ITEM_HEIGHT, justifyContent: 'center', width: ITEM_WIDTH },
  picture: { height: ITEM_WIDTH, marginBottom: scaleSizeByHeight(25), width: ITEM_WIDTH },
})

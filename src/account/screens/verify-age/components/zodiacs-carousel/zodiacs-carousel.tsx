import { memo, useEffect, useRef } from 'react'
import { type ScrollViewInstance, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { ITEM_WIDTH } from '@/account/components/item-size'
import { getZodiacForBirthday, type Zodiac, ZodiacSigns } from '@/core/utilities/zodiac'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { images } from '@/resources/images'
import { deviceWidth } from '@/resources/theme'
import { ZodiacListItem } from './zodiac-list-item'

const signs = Object.keys(ZodiacSigns) as Zodiac[]
const items = signs.map((name) => ({ name, image: images.ZodiacImages[name] }))

/** Shows the zodiac signs, and scrolls to the sign of the birthday. The user can't scroll the signs. */
export const ZodiacsCarousel = memo(({ birthday }: { birthday?: string }) => {
  const sign = getZodiacForBirthday(birthday)
  const list = useRef<ScrollViewInstance>(null)
  const animated = !useReducedMotion()
  const offsetX = useSharedValue(0)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    offsetX.value = contentOffset.x
  })

  useEffect(() => {
    if (sign) list.current?.scrollTo({ x: signs.indexOf(sign) * ITEM_WIDTH, animated })
  }, [sign, animated])

  return (
    <View role="img" aria-label={sign && ZodiacSigns[sign]}>
      <Animated.ScrollView
        ref={list as never}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        aria-hidden
        contentContainerStyle={styles.strip}
      >
        {items.map((item, index) => (
          <ZodiacListItem key={item.name} index={index} item={item} offsetX={offsetX} />
        ))}
      </Animated.ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  strip: { paddingHorizontal: (deviceWidth - ITEM_WIDTH) / 2 },
})

import { memo, useRef } from 'react'
import { StyleSheet, View, type ViewInstance } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { Text } from '@/components/text/text'
import { PressableInScrollView } from '@/components/touch/pressable-in-scroll-view'
import { CategoryToType } from '@/core/enums'
import { useTotemProgressBarsConfigs } from '@/hooks'
import type { Consumable } from '@/models/benefits/benefits-state'
import { brandFontFamilyBold, colors, palette, scaleSize, smallCapitalsStyle, smallTreatSize } from '@/resources/theme'
import { useIsItemLoading } from '@/totem/hooks/unity-loading'
import { FadeWhileLoading } from '../../../components/fade-while-loading'
import { treatCardStyle } from './treat-card-style'
import type { PicturePosition } from './use-totem-feeding'

interface ElementCardProps {
  item: Consumable
  count: number
  onPress: (treat: Consumable & { count: number }, picture: PicturePosition) => void
}

/** In ms. Two presses within this time count as one. */
const QUIET_TIME = 500

/** The card of a treat that the user has. A press feeds one of these treats to the totem. */
export const ElementCard = memo(({ item, count, onPress }: ElementCardProps) => {
  const { name, category, benefits, image } = item
  const needBar = CategoryToType[category]
  const isLoading = useIsItemLoading(item.id)
  const { max } = useTotemProgressBarsConfigs()[needBar] ?? {}
  const gain = max ? `+${Math.round(((benefits[needBar] ?? 0) / max) * 100)}% ${category}` : ''
  const picture = useRef<ViewInstance>(null)
  const lastPress = useRef(0)

  const press = () => {
    const isAgain = Date.now() - lastPress.current < QUIET_TIME
    lastPress.current = Date.now()
    if (!isAgain) picture.current?.measureInWindow((x, y, size) => onPress({ ...item, count }, { x, y, size }))
  }

  return (
    <FadeWhileLoading isLoading={isLoading}>
      <PressableInScrollView
        role="button"
        aria-label={`${name}, ${count}. ${gain}`}
        disabled={count <= 0}
        onPress={press}
        style={({ pressed }) => [treatCardStyle, pressed && styles.pressed, count <= 0 && styles.empty]}
      >
        <View ref={picture} style={styles.picture}>
          <RetryingImage source={image + smallTreatSize} contentFit="contain" style={styles.fill} />
        </View>
        <Text numberOfLines={1} style={styles.gain}>
          {gain}
        </Text>
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      </PressableInScrollView>
    </FadeWhileLoading>
  )
})

const PICTURE = scaleSize(84)
const BADGE = scaleSize(24)

const styles = StyleSheet.create({
  pressed: { transform: [{ scale: 0.93 }] },
  empty: { opacity: 0.4 },
  picture: { height: PICTURE, marginTop: -scaleSize(14), width: PICTURE },
  fill: { flex: 1 },
  gain: { ...smallCapitalsStyle(scaleSize(16)), fontFamily: brandFontFamilyBold, marginTop: scaleSize(4) },
  badge: {
    alignItems: 'center',
    backgroundColor: palette.electricViolet,
    borderRadius: BADGE / 2,
    height: BADGE,
    justifyContent: 'center',
    left: -scaleSize(4),
    minWidth: BADGE,
    paddingHorizontal: scaleSize(6),
    position: 'absolute',
    top: -scaleSize(8),
  },
  count: { color: colors.onColor, fontFamily: brandFontFamilyBold, fontSize: scaleSize(13) },
})

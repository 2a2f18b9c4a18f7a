import { memo } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { interpolate, interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  colors,
  hitSlop,
  palette,
  scaleSize,
  scaleSizeByHeight,
  smallCapitalsStyle,
} from '@/resources/theme'

export const ICEBREAKER_WIDTH = scaleSize(305)
/** The height of an icebreaker's card, including the space for the arrow below it. */
export const ICEBREAKER_HEIGHT = scaleSizeByHeight(244 + 32)
const ARROW = scaleSizeByHeight(22)
const SIDES = [-1, 0, 1]
const BUTTON_COLORS = [palette.black3, palette.springGreen, palette.black3]

interface IcebreakerCardProps {
  text: string
  index: number
  /** The scroll position of the list of icebreakers, in points. */
  offset: SharedValue<number>
  onSend: (text: string) => void
  onEdit: (text: string) => void
}

export const getFontSize = (length: number) => scaleSizeByHeight(length < 40 ? 28 : length < 65 ? 24 : 20)

/** A card with an icebreaker. The user can send the question at once, or edit it first. */
export const IcebreakerCard = memo(({ text, index, offset, onSend, onEdit }: IcebreakerCardProps) => {
  const fontSize = getFontSize(text.length)
  const dimmed = useAnimatedStyle(() => {
    const place = offset.value / ICEBREAKER_WIDTH - index
    return { opacity: interpolate(place, SIDES, [0.1, 0, 0.1], 'clamp') }
  })
  const lit = useAnimatedStyle(() => {
    const place = offset.value / ICEBREAKER_WIDTH - index
    return { backgroundColor: interpolateColor(place, SIDES, BUTTON_COLORS) }
  })
  const pointing = useAnimatedStyle(() => {
    const place = offset.value / ICEBREAKER_WIDTH - index
    return {
      borderTopColor: interpolateColor(place, SIDES, BUTTON_COLORS),
      opacity: interpolate(place, [-0.2, 0, 0.2], [0, 1, 0], 'clamp'),
      transform: [{ translateY: interpolate(place, [-0.2, 0, 0.2], [-ARROW, 0, -ARROW], 'clamp') }],
    }
  })

  return (
    <View style={styles.card}>
      <Animated.View style={[styles.arrow, pointing]} />
      <View style={styles.body}>
        <Text style={styles.title}>{strings['ask-a-question']}</Text>
        <View style={styles.question}>
          <Text adjustsFontSizeToFit style={[styles.text, { fontSize, lineHeight: fontSize * 1.1 }]}>
            {text}
          </Text>
        </View>
        <Pressable role="button" onPress={() => onSend(text)} style={styles.send}>
          <Animated.View style={[StyleSheet.absoluteFill, lit]} />
          <Text style={styles.sendText}>{strings.send}</Text>
        </Pressable>
        <Animated.View style={[StyleSheet.absoluteFill, styles.dimming, dimmed]} />
        <Pressable
          role="button"
          aria-label={strings['edit-icebreaker']}
          hitSlop={hitSlop}
          onPress={() => onEdit(text)}
          style={styles.edit}
        >
          <Image source={images.editIcon} resizeMode="contain" style={styles.editIcon} />
        </Pressable>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  card: { height: scaleSizeByHeight(244), paddingHorizontal: scaleSize(7) },
  body: {
    backgroundColor: colors.background,
    borderRadius: 10,
    boxShadow: [{ blurRadius: 12, color: colors.shadow, offsetX: 0, offsetY: 2 }],
    flex: 1,
    overflow: 'hidden',
  },
  title: {
    ...smallCapitalsStyle(scaleSize(14)),
    lineHeight: scaleSize(17),
    marginTop: scaleSize(12),
    textAlign: 'center',
  },
  question: { flex: 1, justifyContent: 'center', paddingHorizontal: scaleSize(14) },
  text: {
    color: palette.electricViolet,
    fontFamily: brandFontFamilyBold,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  send: {
    alignItems: 'center',
    borderRadius: 10,
    height: scaleSizeByHeight(60),
    justifyContent: 'center',
    overflow: 'hidden',
  },
  sendText: { fontFamily: brandFontFamilyBold, fontSize: scaleSize(22) },
  dimming: { backgroundColor: palette.black, pointerEvents: 'none' },
  edit: {
    alignItems: 'center',
    backgroundColor: palette.electricViolet,
    borderRadius: scaleSize(27) / 2,
    height: scaleSize(27),
    justifyContent: 'center',
    position: 'absolute',
    right: scaleSize(10),
    top: scaleSize(10),
    width: scaleSize(27),
  },
  editIcon: { height: scaleSize(14), tintColor: colors.onColor, width: scaleSize(14) },
  arrow: {
    borderLeftColor: colors.transparent,
    borderLeftWidth: 12,
    borderRightColor: colors.transparent,
    borderRightWidth: 12,
    borderTopWidth: ARROW,
    bottom: -ARROW,
    height: 0,
    position: 'absolute',
    right: scaleSize(7 + 22),
    width: 0,
  },
})

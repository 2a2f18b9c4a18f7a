import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import type { DailyReward } from '@/api/rest/records'
import { GradientBackground } from '@/components/gradient-background/gradient-background'
import { RetryingImage } from '@/components/photo/retrying-image'
import { SpringyPressable } from '@/components/springy/springy-pressable'
import { GradientText } from '@/components/text/gradient-text'
import { Text } from '@/components/text/text'
import { DailyRewardStatus } from '@/core/enums'
import { useIsScreenFocused } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { strings } from '@/resources/strings'
import {
  brandFontFamilyBold,
  brandFontFamilyHeavy,
  brandFontFamilySemibold,
  colors,
  palette,
  scaleSize,
  screenColors,
  smallCapitalsStyle,
} from '@/resources/theme'
import {
  getDayInWeek,
  getGiftGradient,
  getGiftImageStyles,
  giftCardHeight,
  itemFullHeight,
  itemWidth,
} from './gift-layout'
import { useGiftImage } from './use-gift-image'

const { Grab, Mine, Missed, Surprise } = DailyRewardStatus
const statuses = Object.values(DailyRewardStatus)

export type Gift = DailyReward

interface GiftItemCardProps {
  gift?: Gift
  isBeingGrabbed: boolean
  onGrab: (gift: Gift) => void
}

/** The card for one day's gift. It shows whether the user can take the gift, has taken it or has missed it. */
export const GiftItemCard = memo(({ gift, isBeingGrabbed, onGrab }: GiftItemCardProps) => {
  const { giftImage, ...flags } = useGiftImage(gift)
  const isCalm = useReducedMotion()
  const isFocused = useIsScreenFocused()
  if (!gift || !statuses.includes(gift.status)) return <View style={styles.cell} />

  const { status, name, description, day, alwaysVisible } = gift
  const isMissed = status === Missed
  const isSecret = status === Surprise && !alwaysVisible
  const dayTitle = `${strings.day} ${getDayInWeek(day)}`
  const content = (
    <>
      <GradientBackground
        colors={isMissed ? grey : getGiftGradient(day)}
        locations={[0, 1]}
        angle={155}
        style={styles.ground}
      >
        {!isSecret && (
          <GradientText
            aria-hidden
            colors={lettering}
            locations={[0.2, 0.7]}
            angle={180}
            style={[styles.lettering, isMissed && styles.smallLettering]}
          >
            {(isMissed ? strings['missed-placeholder'] : description).replaceAll(' ', '\n')}
          </GradientText>
        )}
      </GradientBackground>
      {isSecret ? (
        <>
          <Text style={styles.surprise}>{strings.surprise}</Text>
          <Text style={styles.questionMark}>?</Text>
        </>
      ) : (
        <Animated.View
          style={[
            styles.picture,
            getGiftImageStyles(isMissed, flags),
            isMissed && styles.faded,
            status === Grab && !isCalm && motion.waving,
            !isFocused && motion.still,
          ]}
        >
          <RetryingImage source={giftImage} contentFit="contain" style={styles.fill} />
        </Animated.View>
      )}
      {!isMissed && !isSecret && (
        <View style={styles.tag}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        </View>
      )}
      {status === Surprise && <Text style={styles.day}>{dayTitle}</Text>}
      {status === Grab && (
        <GradientBackground style={styles.button}>
          {isBeingGrabbed ? (
            <ActivityIndicator color={colors.onColor} />
          ) : (
            <Text style={styles.buttonTitle}>{strings.grab}</Text>
          )}
        </GradientBackground>
      )}
      {status === Mine && (
        <View style={[styles.button, styles.mine]}>
          <Text style={[styles.buttonTitle, styles.dark]}>{strings.mine}</Text>
        </View>
      )}
    </>
  )

  return status === Grab ? (
    <SpringyPressable
      role="button"
      aria-label={`${strings.grab}, ${name}`}
      aria-busy={isBeingGrabbed}
      disabled={isBeingGrabbed}
      onPress={() => onGrab(gift)}
      style={styles.cell}
      contentStyle={styles.card}
    >
      {content}
    </SpringyPressable>
  ) : (
    <View accessible={!isMissed} style={styles.cell}>
      <View style={styles.card}>{content}</View>
    </View>
  )
})

const grey = [palette.iron, palette.silverSand] as const
const lettering = [screenColors.white9, screenColors.white1] as const

const styles = StyleSheet.create({
  cell: { height: itemFullHeight, justifyContent: 'flex-end', width: itemWidth },
  card: { height: giftCardHeight },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 10, overflow: 'hidden', paddingTop: 5 },
  lettering: {
    ...smallCapitalsStyle(scaleSize(44)),
    fontFamily: brandFontFamilyBold,
    letterSpacing: -1.5,
    lineHeight: scaleSize(34),
    textAlign: 'center',
  },
  smallLettering: { ...smallCapitalsStyle(scaleSize(36)), lineHeight: scaleSize(30) },
  picture: { pointerEvents: 'none', position: 'absolute' },
  fill: { flex: 1 },
  faded: { filter: 'grayscale(1)', opacity: 0.8 },
  tag: {
    alignSelf: 'center',
    backgroundColor: palette.white,
    borderRadius: 10,
    bottom: scaleSize(49),
    maxWidth: '94%',
    paddingHorizontal: scaleSize(7),
    paddingVertical: scaleSize(2),
    position: 'absolute',
  },
  name: { fontFamily: brandFontFamilySemibold, fontSize: scaleSize(12), lineHeight: scaleSize(14) },
  button: {
    alignItems: 'center',
    borderRadius: scaleSize(20),
    bottom: scaleSize(5),
    height: scaleSize(39),
    justifyContent: 'center',
    left: scaleSize(5),
    position: 'absolute',
    right: scaleSize(5),
  },
  mine: { backgroundColor: palette.orange },
  buttonTitle: { ...smallCapitalsStyle(scaleSize(24)), color: colors.onColor, fontFamily: brandFontFamilyBold },
  dark: { color: colors.text },
  day: {
    ...smallCapitalsStyle(scaleSize(24)),
    alignSelf: 'center',
    backgroundColor: palette.white,
    borderRadius: 10,
    bottom: scaleSize(12),
    fontFamily: brandFontFamilyBold,
    lineHeight: scaleSize(24),
    paddingHorizontal: scaleSize(10),
    position: 'absolute',
  },
  surprise: {
    ...smallCapitalsStyle(scaleSize(22)),
    fontFamily: brandFontFamilyBold,
    marginTop: scaleSize(10),
    textAlign: 'center',
  },
  questionMark: {
    fontFamily: brandFontFamilyHeavy,
    fontSize: scaleSize(72),
    lineHeight: scaleSize(80),
    textAlign: 'center',
  },
})

/** While the user can take a gift, its picture moves every few seconds. */
const motion = css.create({
  /** Pauses the animation while the screen isn't focused. Otherwise, browsers would render the hidden animation. */
  still: { animationPlayState: 'paused' },
  waving: {
    animationDuration: 3200,
    animationIterationCount: 'infinite',
    animationName: {
      '0%': { transform: [{ rotate: '0deg' }, { scale: 1 }] },
      '76%': { transform: [{ rotate: '0deg' }, { scale: 1 }] },
      '82%': { transform: [{ rotate: '-7deg' }, { scale: 1.08 }] },
      '88%': { transform: [{ rotate: '6deg' }, { scale: 1.08 }] },
      '94%': { transform: [{ rotate: '-3deg' }, { scale: 1.03 }] },
      '100%': { transform: [{ rotate: '0deg' }, { scale: 1 }] },
    },
    animationTimingFunction: 'ease-in-out',
  },
})

import { memo, useEffect, useRef } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'

/** The hints about friendship, in the order in which they are shown. */
export enum FriendshipHintType {
  ProgressBar = 0,
  Bonus = 1,
  Timer = 2,
}
const { ProgressBar, Bonus, Timer } = FriendshipHintType

const texts = {
  [ProgressBar]: [strings['friendship-hint-paws-main'], strings['friendship-hint-paws-next']],
  [Bonus]: [strings['friendship-hint-bonus-main'], strings['friendship-hint-bonus-next']],
  [Timer]: [strings['friendship-hint-timer-main'], strings['friendship-hint-timer-next']],
}

interface FriendshipHintProps {
  type: FriendshipHintType
  isVisible: boolean
}

/** A hint in a speech bubble. The bubble is below the element that it explains. */
export const FriendshipHint = memo(({ type, isVisible }: FriendshipHintProps) => {
  const scale = useRef(new Animated.Value(0)).current
  const [main, next] = texts[type]

  useEffect(() => {
    Animated.spring(scale, { toValue: isVisible ? 1 : 0, friction: 7, useNativeDriver: Platform.OS !== 'web' }).start()
  }, [isVisible, scale])

  return (
    <Animated.View aria-hidden={!isVisible} style={[styles.bubble, places[type], { transform: [{ scale }] }]}>
      <View style={[styles.arrow, arrows[type]]} />
      <Text style={styles.text}>
        {main} <Text style={styles.bold}>{next}</Text>
      </Text>
    </Animated.View>
  )
})

const ARROW = 10

const places = StyleSheet.create({
  [ProgressBar]: { left: -scaleSize(38), top: scaleSize(40), transformOrigin: `${scaleSize(57)}px 0px` },
  [Bonus]: { alignSelf: 'flex-end', marginRight: scaleSize(37), position: 'relative', transformOrigin: '90% 0px' },
  [Timer]: { right: scaleSize(8), top: scaleSize(36), transformOrigin: '90% 0px' },
})
const arrows = StyleSheet.create({
  [ProgressBar]: { left: scaleSize(47) },
  [Bonus]: { right: scaleSize(26) },
  [Timer]: { right: scaleSize(26) },
})

const styles = StyleSheet.create({
  bubble: {
    backgroundColor: colors.brandGround,
    borderRadius: 20,
    boxShadow: [{ blurRadius: 24, color: colors.shadow, offsetX: 0, offsetY: 4 }],
    minHeight: scaleSize(50),
    padding: scaleSize(16),
    pointerEvents: 'none',
    position: 'absolute',
    width: scaleSize(300),
    zIndex: 1,
  },
  arrow: {
    borderBottomColor: colors.brandGround,
    borderBottomWidth: ARROW,
    borderColor: colors.transparent,
    borderLeftWidth: ARROW,
    borderRightWidth: ARROW,
    position: 'absolute',
    top: -ARROW,
  },
  text: { color: colors.onColor, fontSize: 16, lineHeight: 22 },
  bold: { fontFamily: brandFontFamilyBold },
})
